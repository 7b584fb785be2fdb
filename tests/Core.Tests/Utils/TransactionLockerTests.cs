using Ironwake.Utils;

namespace Ironwake.Tests.Utils;

public sealed class TransactionLockerTests
{
    [Fact]
    public async Task ASecondPurchaseIsDroppedUntilTheFirstHasEnded()
    {
        TaskCompletionSource payment = new();
        int purchases = 0;
        Task first = TransactionLocker.ProcessTransaction(3, () => payment.Task);

        await TransactionLocker.ProcessTransaction(3, Buy);
        Assert.Equal(0, purchases);

        payment.SetException(new IOException("refused"));
        await Assert.ThrowsAsync<IOException>(() => first);

        await TransactionLocker.ProcessTransaction(3, Buy);
        Assert.Equal(1, purchases);

        Task Buy()
        {
            purchases++;
            return Task.CompletedTask;
        }
    }
}

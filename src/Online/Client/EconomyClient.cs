using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>The player's books on the server.</summary>
internal sealed class EconomyClient(AccountClient account) : IEconomy
{
    public IReadOnlyList<VirtualPurchase> Purchases { get; private set; } = [];

    public async Task Sync() => Purchases = await Ask(Routes.Purchases, Nothing.Value);

    public Task<List<Balance>> Balances() => Ask(Routes.Balances, Nothing.Value);

    public Task<List<OwnedItem>> Inventory() => Ask(Routes.Inventory, Nothing.Value);

    public Task SetBalance(string currency, long value) => Ask(Routes.SetBalance, new Balance(currency, value));

    public Task<PurchaseResult> Buy(string purchaseId) => Ask(Routes.Buy, new Named(purchaseId));

    private Task<TReply> Ask<TRequest, TReply>(Route<TRequest, TReply> route, TRequest request) => account.Ask(route, request,
        failure => new EconomyException(failure.ErrorCode, failure.Message, failure.InnerException) { RetryAfterSeconds = failure.RetryAfterSeconds });
}

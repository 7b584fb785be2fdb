using Ironwake.Data.Economy;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Utils.Orbis;

/// <summary>Reaches the server's books of balances and purchases.</summary>
public static class EconomyManager
{
    private static IEconomy Economy => OnlineServices.Current.Economy;

    public static Task<List<Balance>> GetEconomyBalances() => Economy.Balances();

    public static Task<List<OwnedItem>> GetEconomyInventories() => Economy.Inventory();

    /// <summary>Tells the server a balance. A failure is only logged.</summary>
    public static async Task SetEconomyBalance(string? currencyId, long balance)
    {
        if (!OnlineServices.IsSignedIn)
        {
            Log.Warning($"Orbis not ready. Skipping SetBalance for {currencyId}={balance}.");
            return;
        }

        if (string.IsNullOrEmpty(currencyId))
        {
            Log.Error("SetEconomyBalance: currencyId is null or empty.");
            return;
        }

        if (balance < 0)
        {
            Log.Warning($"SetEconomyBalance: clamping negative {currencyId} from {balance} to 0.");
            balance = 0;
        }

        try
        {
            await Economy.SetBalance(currencyId, balance);
        }
        catch (Exception exception)
        {
            string failed = exception is EconomyException { ErrorCode: >= ErrorCodes.Malformed } ? "validation failed" : "failed";
            Log.Error($"SetEconomyBalance {failed} for {currencyId}={balance}: {exception}");
        }
    }

    /// <summary>Has the server book a purchase, or tells why it wouldn't.</summary>
    public static async Task<PurchaseOutcome> MakeVirtualPurchaseAsync(string virtualPurchaseId)
    {
        try
        {
            await Economy.Buy(virtualPurchaseId);
            return PurchaseOutcome.Owned;
        }
        catch (EconomyException exception)
        {
            Log.Warning($"[Economy] Virtual purchase '{virtualPurchaseId}' rejected: reason={exception.ErrorCode} "
                + $"code={exception.ErrorCode} msg={exception.Message}");
            return new PurchaseOutcome(exception.ErrorCode, exception.Message);
        }
    }

    /// <summary>Asks for the balances, and once more if the server wants the player to wait.</summary>
    public static async Task RefreshCurrencyBalances()
    {
        try
        {
            await GetEconomyBalances();
        }
        catch (EconomyException exception) when (exception.ErrorCode == ErrorCodes.RateLimited)
        {
            await EconomyRetry.RetryEconomyFunction(GetEconomyBalances, exception.RetryAfterSeconds);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Problem getting Economy currency balances");
        }
    }
}

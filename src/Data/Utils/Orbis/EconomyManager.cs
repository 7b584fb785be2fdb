/*
 * Wraps the online economy service for balances, inventory and purchases. Setting a balance logs
 * its failures and goes on, whereas a rejected purchase returns null and leaves its reason and
 * message in static state. That state holds only the latest attempt, so the methods that interpret
 * it have to be called before the next purchase starts.
 */
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.Utils.Localisation;

namespace Ironwake.Utils.Orbis;

/// <summary>Reaches the server's books of balances and purchases, and remembers why the last purchase failed.</summary>
public static class EconomyManager
{
    /// <summary>
    /// Looked for in the server's message, in any case of letters.
    /// </summary>
    private static readonly string[] WordsForAlreadyOwned = ["already", "owned", "maximum amount"];

    /// <summary>One of <see cref="ErrorCodes"/>.</summary>
    public static int? LastPurchaseFailureReason { get; private set; }

    public static string? LastPurchaseFailureMessage { get; private set; }

    /// <summary>
    /// Fetched anew at each use, so a change of OnlineServices.Current takes effect at once.
    /// </summary>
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

        // A negative balance is sent as 0 and not refused: -50 is booked as 0.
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
            // Only the wording of the log depends on this: economy errors with a code from
            // Malformed upwards count as failed validation.
            string failed = exception is EconomyException { ErrorCode: >= ErrorCodes.Malformed } ? "validation failed" : "failed";
            Log.Error($"SetEconomyBalance {failed} for {currencyId}={balance}: {exception}");
        }
    }

    /// <summary>What the server booked, or nothing if it wouldn't; the last failure then tells why.</summary>
    public static async Task<PurchaseResult?> MakeVirtualPurchaseAsync(string virtualPurchaseId)
    {
        (LastPurchaseFailureReason, LastPurchaseFailureMessage) = (null, null);
        try
        {
            return await Economy.Buy(virtualPurchaseId);
        }
        catch (EconomyException exception)
        {
            // Only an EconomyException is recorded and turned into null. Any other exception goes
            // to the caller, and the reason stays null as it was set at the start.
            RecordLocalPurchaseFailure(exception.ErrorCode, exception.Message);
            Log.Warning($"[Economy] Virtual purchase '{virtualPurchaseId}' rejected: reason={exception.ErrorCode} "
                + $"code={exception.ErrorCode} msg={exception.Message}");
            return null;
        }
    }

    /// <summary>
    /// Also lets other code note a failure that never reached the server, so that the player's
    /// message is chosen in the same way.
    /// </summary>
    public static void RecordLocalPurchaseFailure(int reason, string message) =>
        (LastPurchaseFailureReason, LastPurchaseFailureMessage) = (reason, message);

    /// <summary>
    /// The code Unprocessable covers more than one cause, so the message decides: "Item already
    /// owned" gives true, "Not enough coins" gives false, and so does a missing message.
    /// </summary>
    public static bool IsAlreadyOwnedFailure() =>
        LastPurchaseFailureReason == ErrorCodes.Unprocessable
        && WordsForAlreadyOwned.Any(word => LastPurchaseFailureMessage?.Contains(word, StringComparison.OrdinalIgnoreCase) == true);

    /// <summary>What the player is told of the last failure.</summary>
    public static string GetUserFacingPurchaseFailureMessage()
    {
        LocTable screens = LocTableCache.ScreensSceneTable;
        // Being signed out outweighs any recorded reason. With no recorded failure the reason is
        // null and falls through to "TryAgain".
        return (OnlineServices.IsSignedIn ? LastPurchaseFailureReason : ErrorCodes.Unauthorised) switch
        {
            ErrorCodes.Unauthorised => screens.GetString("OfflineOnlySubtitle"),
            ErrorCodes.NotFound => LocTableCache.CommonTable.GetString("NetworkError"),
            ErrorCodes.Unprocessable => screens.GetString(IsAlreadyOwnedFailure() ? "Owned" : "InsufficientCoins"),
            _ => screens.GetString("TryAgain"),
        };
    }

    /// <summary>Asks for the balances, and once more if the server wants the player to wait.</summary>
    public static async Task RefreshCurrencyBalances()
    {
        try
        {
            // The list itself isn't used here; the call is made for its effect.
            await GetEconomyBalances();
        }
        catch (EconomyException exception) when (exception.ErrorCode == ErrorCodes.RateLimited)
        {
            // An exception from this second attempt isn't caught by the clause below, which guards
            // only the try block; it reaches the caller.
            await EconomyRetry.RetryEconomyFunction(GetEconomyBalances, exception.RetryAfterSeconds);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Problem getting Economy currency balances");
        }
    }
}

using Ironwake.Online;
using Ironwake.Utils.Localisation;

namespace Ironwake.Data.Economy;

/// <summary>How a purchase ended: the player owns the item, or there is a reason why not.</summary>
/// <param name="FailureReason">One of <see cref="ErrorCodes"/>.</param>
public readonly record struct PurchaseOutcome(int? FailureReason, string? FailureMessage)
{
    public static PurchaseOutcome Owned { get; } = default;

    public bool IsOwned => FailureReason is null;

    /// <summary>Whether the server refused because it has sold the item to the player before.</summary>
    public bool WasOwnedBefore => FailureReason == ErrorCodes.AlreadyOwned;

    /// <summary>What the player is told of a failure.</summary>
    public string GetUserFacingPurchaseFailureMessage()
    {
        LocTable screens = LocTableCache.ScreensSceneTable;
        return (OnlineServices.IsSignedIn ? FailureReason : ErrorCodes.Unauthorised) switch
        {
            ErrorCodes.Unauthorised => screens.GetString("OfflineOnlySubtitle"),
            ErrorCodes.NotFound => LocTableCache.CommonTable.GetString("NetworkError"),
            ErrorCodes.AlreadyOwned => screens.GetString("Owned"),
            ErrorCodes.Unprocessable => screens.GetString("InsufficientCoins"),
            _ => screens.GetString("TryAgain"),
        };
    }
}

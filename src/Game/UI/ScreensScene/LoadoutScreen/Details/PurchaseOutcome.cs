namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>What became of a tap on a buy button.</summary>
public enum PurchaseOutcome
{
    /// <summary>The item is being bought already, or has been.</summary>
    Ignored,
    InsufficientFunds,
    Failed,
    CompletedOffline,
    CompletedOnline,
}

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Comparisons;

/// <summary>How far a comparison of two items has come.</summary>
public enum ComparisonState
{
    NotComparing = 0,
    ReadyToCompare = 1,
    Comparing = 2,
}

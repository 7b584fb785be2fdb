namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>For costs.</summary>
public static class LowerIsBetterComparer
{
    public static ComparisonResult CompareStats(float shown, float other) => HigherIsBetterComparer.CompareStats(other, shown);
}

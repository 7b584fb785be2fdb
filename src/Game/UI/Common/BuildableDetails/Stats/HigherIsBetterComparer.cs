namespace Ironwake.UI.Common.BuildableDetails.Stats;

/// <summary>For health, damage and the like.</summary>
public static class HigherIsBetterComparer
{
    public static ComparisonResult CompareStats(float shown, float other)
    {
        if (shown == other)
            return new NeutralResult();

        return shown > other ? new BetterResult() : new WorseResult();
    }
}

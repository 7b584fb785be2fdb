namespace Ironwake.AI.ThreatMonitors;

/// <summary>Turns a measure of a threat into its level.</summary>
public sealed class ThreatEvaluator(float valueRequiredForHighThreatLevel)
{
    public ThreatLevel FindThreatLevel(float value)
    {
        if (value <= 0)
            return ThreatLevel.None;

        return value < valueRequiredForHighThreatLevel ? ThreatLevel.Low : ThreatLevel.High;
    }
}

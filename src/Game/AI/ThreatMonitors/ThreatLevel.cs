namespace Ironwake.AI.ThreatMonitors;

/// <summary>How much the opponent has to fear of one kind of attack.</summary>
public enum ThreatLevel
{
    None = 0,
    Low = 1,
    High = 2,
}

namespace Ironwake.Cruisers.Damage;

/// <summary>Reports when health crosses a line.</summary>
public interface IHealthThresholdMonitor
{
    event EventHandler? DroppedBelowThreshold;

    event EventHandler? RoseAboveThreshold;
}

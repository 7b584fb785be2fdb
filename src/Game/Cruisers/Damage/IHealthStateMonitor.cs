namespace Ironwake.Cruisers.Damage;

/// <summary>Sorts health into a few states.</summary>
public interface IHealthStateMonitor
{
    event EventHandler? HealthStateChanged;

    HealthState HealthState { get; }
}

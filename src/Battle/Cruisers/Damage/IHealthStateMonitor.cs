using Ironwake.Utils;

namespace Ironwake.Cruisers.Damage;

/// <summary>Sorts health into a few states. It ends by itself only with a destruction.</summary>
public interface IHealthStateMonitor : IManagedDisposable
{
    event EventHandler? HealthStateChanged;

    HealthState HealthState { get; }
}

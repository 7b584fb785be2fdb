using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Construction;

/// <summary>Knows whether a cruiser has as many units as it may.</summary>
public interface IPopulationLimitMonitor
{
    IBroadcastingProperty<bool> IsPopulationLimitReached { get; }
}

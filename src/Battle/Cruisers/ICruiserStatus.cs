using Ironwake.Buildables;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers;

/// <summary>What screens show of a cruiser's crew. It is true on every device, also on one that doesn't simulate.</summary>
public interface ICruiserStatus
{
    /// <summary>All drones of the cruiser, at work or not.</summary>
    IBroadcastingProperty<int> NumOfDrones { get; }

    /// <summary>Turns true a moment after the last work has lost its drones.</summary>
    IBroadcastingProperty<bool> AreDronesIdle { get; }

    IBroadcastingProperty<bool> IsPopulationLimitReached { get; }

    /// <summary>The drones that repair the hull or one of its buildings. Always 0 for anything else.</summary>
    IBroadcastingProperty<int> GetRepairDrones(IRepairable repairable);
}

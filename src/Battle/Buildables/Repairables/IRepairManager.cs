using Ironwake.Cruisers.Drones;

namespace Ironwake.Buildables.Repairables;

/// <summary>Lets a cruiser's drones repair the cruiser and its buildings.</summary>
public interface IRepairManager
{
    void Repair(float deltaTimeInS);

    IDroneConsumer GetDroneConsumer(IRepairable repairable);

    /// <summary>Nothing for what isn't repaired here.</summary>
    IDroneConsumer? FindDroneConsumer(IRepairable repairable);
}

using Ironwake.Buildables.Buildings;
using Ironwake.Buildables;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Slots;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Cruisers;

/// <summary>What whoever commands a cruiser needs of it.</summary>
public interface ICruiserController
{
    event EventHandler<BuildingStartedEventArgs>? BuildingStarted;

    bool IsAlive { get; }

    SlotAccessor SlotAccessor { get; }

    SlotHighlighter SlotHighlighter { get; }

    ISlotNumProvider SlotNumProvider { get; }

    DroneManager DroneManager { get; }

    IDroneFocuser DroneFocuser { get; }

    ICruiserBuildingMonitor BuildingMonitor { get; }

    ICruiserUnitMonitor UnitMonitor { get; }

    IPopulationLimitMonitor PopulationLimitMonitor { get; }

    IUnitTargets UnitTargets { get; }

    /// <summary>Enemy ships that lie at the bow.</summary>
    TargetTracker BlockedShipsTracker { get; }

    IBuilding ConstructBuilding(
        IBuildableWrapper<IBuilding> buildingPrefab, Slot slot, bool ignoreBuildTime = false, bool ignoreDroneRequirement = false);
}

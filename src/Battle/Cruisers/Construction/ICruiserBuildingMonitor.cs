using Ironwake.Buildables.Buildings;

namespace Ironwake.Cruisers.Construction;

/// <summary>Knows a cruiser's buildings, also those still under construction.</summary>
public interface ICruiserBuildingMonitor
{
    event EventHandler<BuildingStartedEventArgs>? BuildingStarted;

    event EventHandler<BuildingCompletedEventArgs>? BuildingCompleted;

    event EventHandler<BuildingDestroyedEventArgs>? BuildingDestroyed;

    IReadOnlyList<IBuilding> AliveBuildings { get; }
}

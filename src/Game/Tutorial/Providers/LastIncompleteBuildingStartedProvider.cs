using Ironwake.Buildables;
using Ironwake.Cruisers.Construction;

namespace Ironwake.Tutorial.Providers;

/// <summary>The newest of a cruiser's buildings that are still under construction.</summary>
public sealed class LastIncompleteBuildingStartedProvider(ICruiserBuildingMonitor buildingMonitor) : IItemProvider<IBuildable>
{
    public IBuildable? FindItem() => buildingMonitor.AliveBuildings.LastOrDefault(building => building.BuildableState != BuildableState.Completed);
}

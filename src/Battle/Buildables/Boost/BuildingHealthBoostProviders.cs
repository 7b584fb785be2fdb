using System.Collections.ObjectModel;

namespace Ironwake.Buildables.Boost;

/// <summary>What makes a cruiser's buildings tougher.</summary>
public sealed class BuildingHealthBoostProviders
{
    public ObservableCollection<IBoostProvider> AllBuildingsProviders { get; } = [];
}

using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;

namespace Ironwake.Buildables.Buildings.Tactical;

/// <summary>Makes all aircraft of its side fly faster.</summary>
public sealed class ControlTowerController(BuildingSettings settings) : Booster(settings)
{
    protected override IEnumerable<ObservableCollection<IBoostProvider>> FindBoosted() =>
        [CruiserSpecificFactories.GlobalBoostProviders.AircraftBoostProviders];
}

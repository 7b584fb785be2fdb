using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;

namespace Ironwake.Buildables.Buildings.Tactical;

/// <summary>Boosts the slots before and behind its own.</summary>
public sealed class LocalBoosterController(BuildingSettings settings) : Booster(settings)
{
    public override bool IsBoostable => true;

    protected override IEnumerable<ObservableCollection<IBoostProvider>> FindBoosted() =>
        ParentSlot?.NeighbouringSlots.Select(slot => slot.BoostProviders) ?? [];
}

using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;

namespace Ironwake.Buildables.Buildings.Tactical;

/// <summary>Boosts every slot of its cruiser.</summary>
public sealed class GlobalBoosterController(BuildingSettings settings) : Booster(settings)
{
    public override bool IsBoostable => true;

    protected override IEnumerable<ObservableCollection<IBoostProvider>> FindBoosted() =>
        ParentCruiser?.SlotAccessor?.GetEverySlot().Select(slot => slot.BoostProviders) ?? [];
}

using Ironwake.Cruisers.Slots;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Cruisers;

/// <summary>A cruiser as it looks late in a battle: a different building on every slot.</summary>
internal sealed class BuiltUpCruiserTestGod : TestGodBase
{
    // These would do more than stand there: launch, hide the cruiser, or cover it.
    private static readonly BuildingKey[] Restless =
        [Buildings.NukeLauncher, Buildings.OrbitalLaser, Buildings.SpySatelliteLauncher, Buildings.StealthGenerator, Buildings.GlobeShield];

    public required Cruiser Cruiser { get; init; }

    /// <summary>Where in the list of each slot type's buildings to begin, so that the hulls show all of them between them.</summary>
    public int FirstChoice { get; init; }

    protected override void Setup(Helper helper)
    {
        helper.SetupCruiser(Cruiser);
        foreach (IGrouping<SlotType, IBuildableWrapper<IBuilding>> choices in Buildings.AllKeys.Except(Restless)
            .Select(PrefabFactory.GetBuildingWrapperPrefab)
            .GroupBy(prefab => prefab.Buildable.SlotSpecification.SlotType))
        {
            foreach ((int i, Slot slot) in Cruiser.SlotAccessor.GetFreeSlots(choices.Key).Index())
                Cruiser.ConstructBuilding(choices.ElementAt((FirstChoice + i) % choices.Count()), slot);
        }
    }
}

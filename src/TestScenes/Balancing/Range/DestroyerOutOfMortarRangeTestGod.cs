using Ironwake.Cruisers.Slots;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Balancing.Range;

/// <summary>Destroyers sail against a cruiser with a mortar at its stern, just out of their reach, and stay out of its own.</summary>
internal sealed class DestroyerOutOfMortarRangeTestGod : TestGodBase
{
    public required Cruiser Home { get; init; }

    public required Cruiser Enemy { get; init; }

    public required List<IUnit> Destroyers { get; init; }

    protected override void Setup(Helper helper)
    {
        BuildableInitialisationArgs left = helper.SetupCruisers(Home, Enemy).Left;
        Slot stern = Enemy.SlotAccessor.GetFreeSlots(SlotType.Deck).MaxBy(slot => slot.Position.X)!;
        Enemy.ConstructBuilding(PrefabFactory.GetBuildingWrapperPrefab(Buildings.Mortar), stern).FinishConstruction();
        foreach (IUnit destroyer in Destroyers)
            helper.Begin(destroyer, left);
    }
}

/*
 * Builds boosters and other buildings into chosen slots of one cruiser. Setup prepares the cruiser
 * first and then calls Construct, which puts a building of one kind into each slot it is given.
 * The slots come as indices, and FindSlot turns them into slots.
 */
using Ironwake.Cruisers.Slots;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Tactical;

/// <summary>Boosters on a real cruiser that share their neighbours. Slots are named by their index, from the bow.</summary>
internal sealed class MultipleLocalBoostersTestGod : TestGodBase
{
    public required Cruiser Cruiser { get; init; }

    public required int[] BoosterSlots { get; init; }

    public required int[] AaSlots { get; init; }

    public required int DroneStationSlot { get; init; }

    public required int ControlTowerSlot { get; init; }

    /// <summary>
    /// Single throws if no slot has the index, or more than one.
    /// </summary>
    public Slot FindSlot(int index) => Cruiser.SlotAccessor.GetEverySlot().Single(slot => slot.Index == index);

    protected override void Setup(Helper helper)
    {
        helper.SetupCruiser(Cruiser);
        Construct(Buildings.LocalBooster, BoosterSlots);
        Construct(Buildings.AirTurret, AaSlots);
        // Only the naval factory is built without a slot index.
        Helper.Construct(Cruiser, Buildings.NavalFactory);
        Construct(Buildings.DroneStation, DroneStationSlot);
        Construct(Buildings.ControlTower, ControlTowerSlot);
    }

    private void Construct(BuildingKey key, params int[] slots)
    {
        foreach (int slot in slots)
            Cruiser.ConstructBuilding(PrefabFactory.GetBuildingWrapperPrefab(key), FindSlot(slot));
    }
}

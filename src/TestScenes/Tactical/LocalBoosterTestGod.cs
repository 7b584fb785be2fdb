/*
 * Sets a turret with a booster beside it against a target and measures the change in its rate of
 * fire. Setup initialises both slots before the buildings that stand in them. Boost compares the
 * turret with its template, so 1 means no boost and 1.5 would mean half as fast again.
 */
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Cruisers.Slots;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Tactical;

/// <summary>A turret shoots at a building, faster for the booster on the next slot.</summary>
internal sealed class LocalBoosterTestGod : TestGodBase
{
    public required IBuilding Target { get; init; }

    public required IBuilding Turret { get; init; }

    public required LocalBoosterController Booster { get; init; }

    public required Slot TurretSlot { get; init; }

    public required Slot BoosterSlot { get; init; }

    /// <summary>The artillery's rate of fire beside that of its template.</summary>
    public float Boost => FindFireRate(Turret) / FindFireRate(PrefabFactory.GetBuildingWrapperPrefab(Buildings.Artillery).Buildable);

    public void DestroyBooster() => Booster.Destroy();

    protected override void Setup(Helper helper)
    {
        Begin(Target, Faction.Reds);
        ICruiser cruiser = helper.CreateCruiser(Direction.Right, Faction.Blues);
        TurretSlot.Initialise(cruiser, number: 0, []);
        // The turret's slot is listed as the neighbour of the booster's, which lets the boost
        // reach the turret.
        BoosterSlot.Initialise(cruiser, number: 1, [TurretSlot]);

        helper.InitialiseBuilding(Turret, targetFactories: helper.CreateTargetFactories(Target.StageObject), parentSlot: TurretSlot);
        Turret.StartConstruction();
        helper.InitialiseBuilding(Booster, parentCruiser: cruiser, parentSlot: BoosterSlot);
        Booster.StartConstruction();
    }

    private static float FindFireRate(IBuilding turret) =>
        turret.StageObject.GetRequiredComponentInChildren<BarrelController>().TurretStats.FireRatePerS;
}

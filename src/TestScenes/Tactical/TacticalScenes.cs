/*
 * Describes three scenes for fog and boosters: each places its objects on the stage, hands them to
 * the returned object as properties, and checks the effect before and after something changes.
 */
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers.Slots;
using Ironwake.Effects;

namespace Ironwake.Scenes.Test.Tactical;

internal sealed class TacticalScenes() : SceneFamily("Tactical")
{
    /// <summary>
    /// Fog cover goes from 0 when weak to 1 when strong. A boost of exactly 1 after the booster's
    /// end shows that the turret's rate is back at its template's. With boosters in slots 2 and 4,
    /// slot 3 has two providers; the one in slot 2 is then destroyed, and only explosions still
    /// running are counted.
    /// </summary>
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("FogOfWar", stage => new FogOfWarTestGod
            {
                Fog = stage.PlaceScenery(Hulls.Trident, x: 0).SceneObject.GetRequiredComponentInChildren<FogOfWar>(),
                InitialFogStrength = FogStrength.Weak,
            })
            .After(2, "its owner sees through it", god => god.Fog is { IsVisible: true, Cover: 0 })
            .Then(god => god.Strong())
            .Within(2, "the enemy does not", god => god.Fog.Cover == 1),
        Scene("LocalBooster", stage => new LocalBoosterTestGod
            {
                Target = stage.Place(Buildings.AirFactory, x: 12),
                Turret = stage.Place(Buildings.Artillery, x: -8, y: 0.2f),
                Booster = stage.Place<LocalBoosterController>(Buildings.LocalBooster, x: -11),
                TurretSlot = PlaceSlot(stage, x: -8),
                BoosterSlot = PlaceSlot(stage, x: -11),
            })
            .Within(2, "the turret is boosted", god => god.Boost > 1)
            .Within(20, "it hits", god => god.Target.LastDamagedSource is not null)
            .Then(god => god.DestroyBooster())
            .Within(1, "it fires as usual", god => god.Boost == 1),
        Scene("MultipleLocalBoosters", stage => new MultipleLocalBoostersTestGod
            {
                Cruiser = stage.Place(Hulls.Trident, x: 0),
                BoosterSlots = [2, 4],
                AaSlots = [5, 7],
                DroneStationSlot = 28,
                ControlTowerSlot = 6,
            })
            .Within(2, "the slot between the boosters has both", god => god.FindSlot(3).BoostProviders.Count == 2)
            .Then(god => god.FindSlot(2).Building.Value!.Destroy())
            .After(0.1f, "a lost building goes up in one explosion", god =>
                god.All<ExplosionController>().Count(explosion => explosion.IsRunning) == 1),
    ];

    /// <summary>
    /// The x has to match that of the building meant for the slot, -8 for the turret and -11 for
    /// the booster.
    /// </summary>
    private static Slot PlaceSlot(Stage stage, float x) => stage.Place<Slot>(SlotRecipe.Build(new SlotSettings(), Vector2.Zero), x, y: -0.7f);
}

using Ironwake.Effects;

namespace Ironwake.Scenes.Test.Aircraft.Kamikaze;

internal sealed class KamikazeScenes() : SceneFamily("Aircraft/Kamikaze")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Signal", stage =>
            {
                PlaceBuildings(stage);
                stage.Place(Buildings.AirTurret, x: 16);
                foreach ((int i, UnitKey key) in new[] { Units.Bomber, Units.Fighter, Units.Gunship, Units.StratBomber, Units.Broadsword }.Index())
                    stage.Place(key, x: -6 - 4 * i, y: 6 + 2 * i);
                return new KamikazeTestGod();
            })
            .Within(3, "all dive, and have changed sides", god =>
                god.Aircraft.All(aircraft => aircraft is { IsInKamikazeMode: true, Faction: Faction.Reds }))
            .Within(30, "the target is destroyed", god => god.Target.IsDestroyed)
            .After(0.1f, "those still on their way have gone with it", god =>
                !god.Aircraft.Any(aircraft => aircraft.SceneObject.IsActiveInHierarchy)),

        Scene("Smoking", stage =>
            {
                PlaceBuildings(stage);
                stage.Show(x: 0, y: 16);
                return new SmokingKamikazeTestGod { SmokingAircraft = stage.Place(Units.Bomber, x: -12, y: 10) };
            })
            .Within(3, "it dives and smokes", god =>
                god.Aircraft[0].IsInKamikazeMode && god.Aircraft[0].SceneObject.GetComponentInChildren<Smoke>()!.SmokeStrength > SmokeStrength.None),

        Scene("WhileTouchingBuilding", stage =>
            {
                PlaceBuildings(stage);
                stage.Place(Units.TestAircraft, x: 10, y: 0.3f);
                return new KamikazeWhileTouchingBuildingTestGod { AircraftPatrolPoints = stage.Route((10.6f, 0.3f), (9.4f, 0.3f)) };
            })
            .Within(2, "it strikes at once, with all its health, and leaves no wreck", god =>
                god.Aircraft[0] is { IsDestroyed: true, SceneObject.IsActiveInHierarchy: false }
                && god.Target.MaxHealth - god.Target.Health == god.Aircraft[0].MaxHealth),
    ];

    private static void PlaceBuildings(Stage stage)
    {
        stage.Place(Buildings.AirFactory, x: 10);
        stage.Place(Buildings.KamikazeSignal, x: -4);
    }
}

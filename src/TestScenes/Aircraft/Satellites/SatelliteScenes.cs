using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Satellites;

internal sealed class SatelliteScenes() : SceneFamily("Aircraft/Satellites")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("DeathWhileFiring", stage =>
            {
                stage.Place(Buildings.OrbitalLaser, x: -15);
                stage.Place(Buildings.AirFactory, x: 15);
                stage.Show(20, 25);
                return new DeathstarDeathWhileFiringTestGod();
            })
            .After(1, "the target stands", god => god.Target.Health == god.Target.MaxHealth)
            .Within(40, "the beam strikes it", god => god.Target.Health < god.Target.MaxHealth)
            .Then(god => god.DestroyLaunchers())
            .Throughout(5, "the beam has gone with the deathstar", god =>
                god.Find<DeathstarController>().IsDestroyed && god.Target.Health > god.Target.MaxHealth * 0.9f),

        Scene("TargetChange", stage =>
            {
                PlaceDeathstar(stage, x: -20);
                stage.Show(6, 25);
                return new DeathstarTargetChangeTestGod { TargetPrefab = Buildings.DroneStation };
            })
            .Within(30, "it has arrived", god => god.Find<DeathstarController>().Position is { X: > -5, Y: > 20 })
            .Then(god => god.NumOfLosses = 0)
            .Within(40, "one target follows the other", god => god.NumOfLosses >= 4),

        Scene("TwoDeathstars", stage =>
            {
                stage.Show(0, 25);
                return new DeathstarTestGod
                {
                    LeftTarget = stage.Place(Buildings.AirFactory, x: -22),
                    RightTarget = stage.Place(Buildings.AirFactory, x: 22),
                    LeftDeathstar = PlaceDeathstar(stage, x: -17),
                    RightDeathstar = PlaceDeathstar(stage, x: 17),
                };
            })
            .After(2.5f, "they wait whole above the ground while their wings unfold", god =>
                god.All<DeathstarController>().All(star => star.Health == star.MaxHealth && star.Velocity == Vector2.Zero && star.Position.Y < 3))
            .Within(60, "both buildings are destroyed", god => god.LeftTarget.IsDestroyed && god.RightTarget.IsDestroyed),

        Scene("Launchers", stage => PlaceLaunchers(stage, useFastBuildSpeed: false))
            .After(10, "both are still being built", god => god.All<IBuilding>().All(launcher => launcher.BuildProgress is > 0 and < 1)),

        Scene("FastLaunchers", stage => PlaceLaunchers(stage, useFastBuildSpeed: true))
            .Within(25, "two satellites are up", god => god.All<SatelliteController>().Count(satellite => satellite.Position.Y > 20) == 2)
            .Then(god => god.DestroyLaunchers())
            .After(0.1f, "they end with their launchers", god => god.All<SatelliteController>().All(satellite => satellite.IsDestroyed)),

        Scene("SpySatellite", stage =>
            {
                stage.PlaceSatellite<SpySatelliteController>("SpySatellite", x: -20, y: 1);
                stage.Show(6, 27);
                return new SpySatelliteTestGod();
            })
            .Within(30, "it reaches the far end of its patrol", god => god.Satellite.Position is { X: > 4, Y: > 20 })
            .Throughout(20, "it stays above the middle", god => MathF.Abs(god.Satellite.Position.X) < 6),
    ];

    private static DeathstarController PlaceDeathstar(Stage stage, float x) =>
        stage.PlaceSatellite<DeathstarController>("Deathstar", x, y: 1);

    private static SatelliteLauncherTestGod PlaceLaunchers(Stage stage, bool useFastBuildSpeed)
    {
        stage.Place(Buildings.OrbitalLaser, x: -18);
        stage.Place(Buildings.SpySatelliteLauncher, x: -13);
        stage.Show(18, 27);
        return new SatelliteLauncherTestGod(useFastBuildSpeed) { CloseUpCamera = stage.AddCloseUp(x: -15.5f, y: 2.5f) };
    }
}

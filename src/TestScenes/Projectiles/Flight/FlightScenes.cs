/*
 * Describes the scenes in which missiles, rockets and a nuke fly at a target, and what must come
 * true in each one. An entry pairs a delegate, which places objects on a stage and hands them to a
 * test god, with expectations that later read that god. SceneChecker takes the expectations of a
 * scene in order, and the seconds of each count from the end of the one before. Stats come from
 * the game's own weapons and content, so the flights follow them except where a scene overrides
 * damage or accuracy.
 */
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes.Projectiles;
using Ironwake.Projectiles;
using Ironwake.Utils.Fetchers;
using ProjectileKeys = Ironwake.Data.Static.StaticPrefabKeys.Projectiles;

namespace Ironwake.Scenes.Test.Projectiles.Flight;

/// <summary>Guided projectiles against one target each.</summary>
internal sealed class FlightScenes() : SceneFamily("Flight")
{
    private const float HarmlessDamage = 1;
    /// <summary>
    /// Two missiles start on each side of the aircraft, one below and one above it. The length is
    /// also the number of hits that two scenes wait for, so a place added here is both launched
    /// from and expected to hit.
    /// </summary>
    private static readonly Vector2[] MissilePlaces = [new(-16, 1), new(16, 1), new(-14, 18), new(12, 17)];

    /// <summary>So weak that the aircraft stays up for all of them.</summary>
    private static ProjectileStats HarmlessMissile => StatsOf(Buildings.SamSite) with { Damage = HarmlessDamage };

    /// <summary>
    /// A Within expectation ends as soon as it holds, and the next one starts there. If the factory
    /// of RocketSpawner falls after 12 s, its last rocket has until 72 s to come down.
    /// </summary>
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("MissileMovingTarget", stage => new MissileMovingTargetTestsGod
            {
                Target = PlaceAircraftAmongMissiles(stage),
                TargetPatrolPoints = stage.Route((10, 10), (-10, 10)),
                Stats = HarmlessMissile,
            })
            .Within(6, "every missile hits", god => god.NumOfHits == MissilePlaces.Length),

        Scene("MissileStationaryTarget", stage => new MissileStationaryTargetTestsGod
            {
                Target = PlaceAircraftAmongMissiles(stage),
                Stats = HarmlessMissile,
            })
            .Within(6, "every missile hits", god => god.NumOfHits == MissilePlaces.Length),

        Scene("MissileSpawner", stage => new MissileSpawnerTestGod
            {
                Spawner = stage.PlacePart<MissileSpawner>(Buildings.SamSite, x: -15, y: 0),
                Target = stage.Place<TestAircraftController>(Units.TestAircraft, x: 0, y: 12),
                TargetPatrolPoints = stage.Route((15, 12), (-5, 12)),
                Stats = StatsOf(Buildings.SamSite) with { Damage = 10 },
            })
            .Within(15, "the aircraft is shot down", god => god.Target.IsDestroyed),

        Scene("RocketSpawner", stage =>
            {
                // Tells the stage of the flight's height, because the rockets climb above what is
                // placed. It has to happen in this delegate, as SceneOpener fits the camera right
                // after it.
                stage.Show(0, StatsOf(Buildings.RocketLauncher).CruisingAltitudeInM);
                return new RocketSpawnerTestGod
                {
                    Spawner = stage.PlacePart<RocketSpawner>(Buildings.RocketLauncher, x: -30, y: 0),
                    Target = stage.Place(Buildings.AirFactory, x: 30),
                    Stats = StatsOf(Buildings.RocketLauncher) with { IsAccurate = true },
                };
            })
            .Within(40, "the factory is destroyed", god => god.Target.IsDestroyed)
            .Within(60, "the last rocket has come down", god => CountInFlight(god) == 0),

        Scene("RocketMovement", stage =>
            {
                stage.Show(0, StatsOf(Buildings.RocketLauncher).CruisingAltitudeInM);
                return new RocketMovementTestGod
                {
                    Rocket = stage.Place<RocketController>(ProjectileKeys.Rocket, x: -30),
                    Target = stage.Place(Buildings.AirFactory, x: 30),
                    Stats = StatsOf(Buildings.RocketLauncher) with { IsAccurate = true },
                };
            })
            .Within(30, "the rocket hits", god => god.NumOfHits == 1),

        Scene("MissileLauncher", stage => new MissileLauncherTestGod
            {
                MissileLauncher = stage.Place(Buildings.MissilePod, x: -20),
                EnemyCruiserTarget = stage.AddTarget(TargetType.Cruiser, Faction.Reds, x: 25, y: 0, width: 8, height: 3),
                EnemyShip = stage.Place(Units.Frigate, x: 15),
                EnemyAircraft = stage.Place<TestAircraftController>(Units.TestAircraft, x: 0, y: 14),
                EnemyFactory = stage.Place(Buildings.AirFactory, x: 25, y: 2.6f),
                AircraftPatrolPoints = stage.Route((-4, 14), (6, 14)),
            })
            .Within(20, "the missiles turn aside for the ship", god => god.EnemyShip.LastDamagedSource == god.MissileLauncher),

        Scene("NukeMovement", stage =>
            {
                // Found by type, not through a building, and kept in a local because the stage and
                // the god need the same altitude. The raised damage goes with an expectation that
                // this single nuke destroys the factory.
                ProjectileStats nuke = ProjectileContent.FindStats(ProjectileType.Nuke) with { Damage = 20000 };
                // The climb counts as done 2 m below this altitude: for 30 m the nuke has to rise
                // above 28 m.
                stage.Show(0, nuke.CruisingAltitudeInM);
                return new NukeMovementTestGod
                {
                    Nuke = stage.Place<NukeController>(ProjectileKeys.Nuke, x: -30, y: 1),
                    Target = stage.Place(Buildings.AirFactory, x: 30),
                    Stats = nuke,
                };
            })
            .Within(15, "the nuke climbs to its altitude", god => god.Nuke.Position.Y > god.Stats.CruisingAltitudeInM - 2)
            .Within(25, "the factory is destroyed", god => god.Target.IsDestroyed),
    ];

    /// <summary>
    /// Reads the barrel controller inside the building's prefab, so no such building has to stand
    /// in the scene. The key must belong to a building that has one. Callers adapt the result using
    /// "with", which changes a copy and leaves the prefab's stats alone.
    /// </summary>
    private static ProjectileStats StatsOf(BuildingKey key) => PrefabFactory.GetBuildingWrapperPrefab(key).WrapperObject
        .GetRequiredComponentInChildren<BarrelController>().ProjectileStats;

    /// <summary>
    /// Projectiles that still exist but are switched off are left out, so the count can reach 0
    /// without their objects being gone.
    /// </summary>
    private static int CountInFlight(TestGodBase god) =>
        god.All<ProjectileControllerBase>().Count(projectile => projectile.IsActiveAndAlive);

    /// <summary>
    /// Returns only the aircraft. The missiles need no reference, since MissileTestsGod finds them
    /// by their type in the scene.
    /// </summary>
    private static TestAircraftController PlaceAircraftAmongMissiles(Stage stage)
    {
        foreach (Vector2 place in MissilePlaces)
            stage.Place<MissileController>(ProjectileKeys.MissileSmall, place.X, place.Y);
        // Its height lies between the lower missiles at 1 and the upper ones at 17 and 18. It is
        // also the middle of the route from (10, 10) to (-10, 10) in the moving scene.
        return stage.Place<TestAircraftController>(Units.TestAircraft, x: 0, y: 10);
    }
}

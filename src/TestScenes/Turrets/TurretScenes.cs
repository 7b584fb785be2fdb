/*
 * Lists the turret test scenes. Each entry pairs a lambda, which places objects on a stage and
 * returns the god that directs them, with a chain of timed checks on that god. Some gods are
 * handed their objects through required members; others find them by type when they are set up, so
 * whatever the lambda places is what they act on. Describe joins the groups, and the helpers at
 * the end build special props and hold the shared drone check.
 */
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Projectiles;
using Ironwake.Content.Recipes.Weapons;
using Ironwake.Engine.Sound;
using Ironwake.Projectiles;
using Ironwake.Projectiles.Beams;
using Ironwake.Scenes.Test.Barrels;

namespace Ironwake.Scenes.Test.Turrets;

internal sealed class TurretScenes() : SceneFamily("Turrets")
{
    public override IEnumerable<TestScene> Describe() => [.. DescribeBarrels(), .. DescribeAntiAir(), .. DescribeAntiShip(), DescribeAccuracy()];

    /// <summary>
    /// The smart missile's stats are a copy with its own damage and target kinds, from which the
    /// god builds the filter for its shots. Each kind of enemy on the stage has to be in that list,
    /// or the missiles could not choose it. In the laser scene the god clears the barrel's target
    /// when the factory is destroyed, which is why the beam is expected to end just after the
    /// factory has burnt down.
    /// </summary>
    private IEnumerable<TestScene> DescribeBarrels() =>
    [
        Scene("SmartMissileSpawner", stage => new SmartMissileSpawnerTestGod
            {
                MissileSpawner = AddSmartMissileSpawner(stage.AddBox("Spawner", -15, 0, 0.5f, 0.5f)),
                ProjectileStats = ProjectileContent.FindStats(ProjectileType.MissileSmart) with
                {
                    Damage = 150,
                    AttackCapabilities = [TargetType.Ships, TargetType.Aircraft, TargetType.Buildings, TargetType.Cruiser],
                },
                EnemyCruiserTarget = stage.AddTarget(TargetType.Cruiser, Faction.Reds, x: 25, y: 0, width: 8, height: 3),
                EnemyShip = stage.Place(Units.AttackBoat, x: 12),
                EnemyAircraft = PlaceDrone(stage, x: 0, y: 6),
                EnemyFactory = stage.Place(Buildings.AirFactory, x: 25, y: 2.6f),
                AircraftPatrolPoints = stage.Route((-4, 6), (6, 6)),
            })
            .Within(30, "the missiles turn aside for the aircraft", god => god.EnemyAircraft.LastDamagedSource is not null)
            .Within(30, "and go on to the cruiser", god => god.EnemyCruiserTarget.LastDamagedSource is not null),

        Scene("LaserTurret", stage => new LaserTurretTestGod
            {
                Barrel = stage.PlaceBarrel(Buildings.LasCannon, x: -7),
                AirFactory = stage.Place(Buildings.AirFactory, x: 7, y: 0.8f),
            })
            .Within(30, "the factory burns down", god => god.AirFactory.IsDestroyed)
            .After(0.1f, "the beam ends", god => !god.Find<LaserEmitter>().IsLaserFiring.Value),

        Scene("LightningTurret", stage => new LightningTurretTestGod
            {
                Barrel = stage.PlaceBarrel(Buildings.TeslaCoil, x: -5, y: 3),
                AirFactory = stage.Place(Buildings.AirFactory, x: 5),
            })
            .Within(2, "the factory is struck", god => god.AirFactory.LastDamagedSource is not null),

        Scene("MissileBarrel", stage => new MissileBarrelTestGod
            {
                Barrel = stage.PlaceBarrel(Buildings.MissileRevolver, x: -14),
                AirFactory = stage.Place(Buildings.AirFactory, x: 14),
            })
            .Within(15, "the factory is destroyed", god => god.AirFactory.IsDestroyed),
    ];

    /// <summary>
    /// A LastDamagedSource that isn't null is taken as proof of a hit. The arc check of the last
    /// scene accepts angles up to 90.1 and from 284.9: 45 and 300 pass, 180 fails. With 0.1 of
    /// slack, that is an arc from 75 degrees below the horizontal to straight up.
    /// </summary>
    private IEnumerable<TestScene> DescribeAntiAir() =>
    [
        Scene("AntiAirVsBomber", stage => new AntiAirVsBomberTestGod
            {
                AntiAirTurret = stage.Place(Buildings.AirTurret, x: 0),
                Bomber = stage.Place(Units.Bomber, x: -20, y: 10),
                BomberPatrolPoints = stage.Route((-18, 10), (20, 10)),
            })
            .Within(10, "the bomber is hit", god => god.Bomber.LastDamagedSource is not null)
            .Within(30, "and shot down", god => god.Bomber.IsDestroyed),

        Scene("AntiAirVsPatrollingAircraft", stage =>
            {
                stage.Place(Buildings.FlakTurret, x: 0);
                // The drones start about 4.5 and 8.2 units from the first point of their common
                // route, so they reach it one after the other and don't fly as one.
                PlaceDrone(stage, x: -18, y: 8);
                PlaceDrone(stage, x: -22, y: 12);
                return new AntiAirVsPatrollingAircraftTestGod { TargetPatrolPoints = stage.Route((-14, 10), (14, 10)) };
            })
            .Within(20, "all are hit", AreAllDronesHit),

        Scene("AntiAirIgnoresSatellites", stage =>
            {
                stage.Place(Buildings.AirTurret, x: 0);
                stage.PlaceSatellite<SpySatelliteController>("SpySatellite", x: 4, y: 8);
                return new AntiAirTurretIgnoresSatellitesTestGod();
            })
            .Throughout(10, "the turret has no target", god => god.Find<BarrelController>().Target is null),

        Scene("AngleLimiter", stage =>
            {
                stage.Place(Buildings.ShipTurret, x: 0, y: 1);
                PlaceDrone(stage, x: -9, y: 4);
                // Seen from the turret at (0, 1), the corner (9, 0) lies about 6 degrees below the
                // horizontal, but (-9, 4) lies at about 162 degrees, in the band that the check
                // forbids. The route must keep such a point, or the limit would not be put to the
                // test.
                return new AngleLimiterTestGod { TargetType = TargetType.Ships, TargetPatrolPoints = stage.Route((-6, 8), (9, 8), (9, 0), (-9, 4)) };
            })
            .Throughout(15, "the barrel keeps to its arc", god => god.Find<BarrelController>().BarrelAngleInDegrees is <= 90.1f or >= 284.9f),
    ];

    /// <summary>
    /// In the duel the ship must have been damaged as well as destroyed, so a ship that goes
    /// without a hit doesn't count as a win for the turret.
    /// </summary>
    private IEnumerable<TestScene> DescribeAntiShip() =>
    [
        Scene("AntiShipLotsOfShips", stage =>
            {
                stage.Place(Buildings.ShipTurret, x: 12, y: 1);
                stage.Place(Buildings.Coastguard, x: 15, y: 1);
                // The boat is passed as a key and not placed on the stage, because the factory
                // produces the ships itself.
                return new AntiShipTurretLotsOfShipsTestGod
                {
                    Factory = stage.Place<IFactory>(Buildings.NavalFactory, x: -18, y: 1),
                    Ship = Units.AttackBoat,
                };
            })
            .Within(40, "five boats are sunk", god => god.NumOfShipsSunk >= 5),

        Scene("MortarMovingTarget", stage =>
            {
                stage.Place(Buildings.Mortar, x: -20, y: 1);
                PlaceDrone(stage, x: 14, y: 0);
                // The drone starts at the route's right end, 34 units from the mortar at -20. The
                // other end lies 10 units behind the mortar.
                return new MortarMovingTargetTestGod { TargetPatrolPoints = stage.Route((-30, 0), (14, 0)) };
            })
            .Within(30, "the target is hit", AreAllDronesHit),

        Scene("MortarStationaryTarget", stage =>
            {
                // The mortars stand 10 and 24 units to the left of the only drone, so a hit from
                // either is enough for the check.
                stage.Place(Buildings.Mortar, x: -10);
                stage.Place(Buildings.Mortar, x: -24, y: 4);
                PlaceDrone(stage, x: 0, y: 0);
                return new MortarStationaryTargetTestsGod();
            })
            .Within(6, "the target is hit", AreAllDronesHit),

        Scene("ShipVsTurret", stage => new ShipVsTurretTestGod
            {
                Ship = stage.Place(Units.AttackBoat, x: -12),
                Turret = stage.Place(Buildings.ShipTurret, x: 8, y: 1),
            })
            .Within(20, "the turret wins", god => god.Ship.LastDamagedSource is not null && god.Ship.IsDestroyed && !god.Turret.IsDestroyed),
    ];

    /// <summary>
    /// The god sorts its scenarios by falling height, so index 0 is the gun at y 24 with accuracy
    /// 1, and the labels run from 100% down to 10%. The camera checks build on each other: at first
    /// no scenario's own camera is on, and a single ToggleCamera must then turn on the first one
    /// alone.
    /// </summary>
    private TestScene DescribeAccuracy() => Scene("Accuracy", stage =>
        {
            // A new row here also needs its label in the expected list below, at the place that
            // its height gives it.
            foreach ((float accuracy, float y) in ((float, float)[])[(1, 24), (0.5f, 16), (0.25f, 8), (0.1f, 0)])
            {
                stage.AddScenario(x: 0, inner => new AccuracyTest
                {
                    Label = inner.Add("Label", x: -20, y).AddComponent(new WorldText { SortingLayer = SortingLayers.MARKERS }),
                    Turret = inner.Place<IBuilding>(BuildArtillery(accuracy), x: -15, y),
                    AirFactory = inner.Place(Buildings.AirFactory, x: 15, y),
                });
            }

            return new AccuracyTestGod();
        })
        .After(0, "each gun is less exact than the one above", god =>
            god.Scenarios.Select(test => test.Label.Text).SequenceEqual(["100%", "50%", "25%", "10%"]))
        .Within(5, "the exact gun hits at once", god => god.Scenarios[0].AirFactory.LastDamagedSource is not null)
        .After(0, "all are seen together", god => god.Scenarios.All(test => !test.Camera.IsEnabled))
        .Then(god => god.ToggleCamera())
        .After(0, "then the topmost alone", god => god.Scenarios.Where(test => test.Camera.IsEnabled).SequenceEqual([god.Scenarios[0]]));

    /// <summary>
    /// Builds an artillery piece with the given accuracy that fires once per second. The with
    /// expressions copy the row and its gun, so the rows that were read keep their own values.
    /// </summary>
    private static SceneObject BuildArtillery(float accuracy)
    {
        string name = Buildings.Artillery.PrefabName;
        BuildingRow row = BuildableContent.Buildings.Read(name);
        WeaponRow gun = row.Weapons[0];
        // The new list holds the first weapon only. Its Single stats start from the gun's Turret
        // stats, with accuracy and fire rate replaced.
        return BuildableContent.Buildings.Build(name, row with
        {
            Weapons = [gun with { Single = gun.Turret with { Accuracy = accuracy, FireRatePerS = 1 } }],
        });
    }

    private static SmartMissileSpawner AddSmartMissileSpawner(SceneObject holder)
    {
        // The sound source is added first, so that it is there for the spawner, which the god
        // later initialises with a firing sound.
        holder.AddComponent<SoundSource>();
        return holder.AddComponent(new SmartMissileSpawner { ProjectileType = ProjectileType.MissileSmart });
    }

    /// <summary>
    /// Callers choose only the starting point. Route, side and, where needed, target kind come from
    /// the god during set-up.
    /// </summary>
    private static TestAircraftController PlaceDrone(Stage stage, float x, float y) =>
        stage.Place<TestAircraftController>(Units.TestAircraft, x, y);

    /// <summary>
    /// An empty list would pass too, so a scene that uses this must place at least one drone. The
    /// god's All includes destroyed and hidden objects, so a drone that was shot down still counts
    /// as hit.
    /// </summary>
    private static bool AreAllDronesHit(TestGodBase god) =>
        god.All<TestAircraftController>().All(drone => drone.LastDamagedSource is not null);
}

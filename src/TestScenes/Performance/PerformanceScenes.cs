using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Effects;
using Ironwake.Projectiles;
using Ironwake.Scenes.Test.Balancing.Groups;
using Ironwake.Scenes.Test.Barrels;

namespace Ironwake.Scenes.Test.Performance;

/// <summary>Crowds of one thing each, to watch the frame rate. The checks only see that the crowd is at work.</summary>
internal sealed class PerformanceScenes() : SceneFamily("Performance")
{
    private const int Crowd = 30;

    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Bombers", stage =>
            {
                stage.AddSea();
                return new BomberPerformanceTestGod
                {
                    Factory = stage.Place(Buildings.AirFactory, x: 0),
                    Bombers = CrowdOf(Units.Bomber),
                    BomberPatrolPoints = stage.Route((-20, 12), (20, 12)),
                    SpawnPosition = new Vector2(-10, 10),
                };
            })
            .Within(30, "the factory is bombed", god => god.Factory.LastDamagedSource is not null),

        Scene("Explosions", stage =>
            {
                stage.Look(x: 0, y: 0, viewHeightInM: 14);
                return new ExplosionPerformanceTestGod();
            })
            .Within(2, "each is a new one", god => god.All<ExplosionController>().Count >= 100),

        Scene("Fighters", stage =>
            {
                stage.AddSea();
                return new FightersPerformanceTestGod
                {
                    PatrolPoints = stage.Route((-25, 12), (25, 18)),
                    LeftFighterGroup = CrowdOf(Units.Fighter),
                    LeftSpawnPosition = new Vector2(-10, 10),
                    RightFighterGroup = CrowdOf(Units.Fighter),
                    RightSpawnPosition = new Vector2(10, 10),
                };
            })
            .Within(30, "both sides have losses", god =>
                god.All<FighterController>().Where(fighter => fighter.IsDestroyed).DistinctBy(fighter => fighter.Faction).Count() == 2),

        Scene("Gunships", stage =>
            {
                stage.AddSea();
                return new GunshipsPerformanceTestGod
                {
                    Target = stage.Place(Buildings.DroneStation, x: -25, y: -0.5f),
                    Gunships = CrowdOf(Units.Gunship),
                    GunshipPatrolPoints = stage.Route((-20, 6), (20, 6)),
                    SpawnPosition = new Vector2(-5, 6),
                    NavalFactory = stage.Place<IFactory>(Buildings.NavalFactory, x: 25, y: -0.5f),
                };
            })
            .Within(30, "a ship is hit", god => god.All<ShipController>().Any(ship => ship.LastDamagedSource is GunShipController)),

        Scene("Bullets", stage =>
            {
                for (int i = 0; i < Crowd; i++)
                    stage.PlaceBarrel(Buildings.CIWS, x: -8 + i % 3, y: i / 3);
                return new TurretBarrelControllerTestGod { TargetStageObject = stage.AddBox("Target", 4, 5, 0.3f, 0.3f) };
            })
            .Within(5, "the air is full", god => god.All<ProjectileController>().Count >= 5 * Crowd),

        Scene("AntiAirTurrets", stage =>
            {
                stage.AddSea();
                stage.Place(Buildings.AirFactory, x: -35);
                foreach ((int index, BuildingKey turret) in new[] { Buildings.AirTurret, Buildings.FlakTurret, Buildings.SamSite }.Index())
                    stage.AddScenario(x: 14 * index, inner => PlaceBattery(inner, turret));
                return new AntiAirTurretsPerformanceTestGod { UnitPrefab = Units.Fighter, PatrolPoints = stage.Route((-20, 9), (40, 9)) };
            })
            .Within(30, "an aircraft is hit", god => god.All<FighterController>().Any(fighter => fighter.LastDamagedSource is not null)),
    ];

    private static UnitGroupController CrowdOf(UnitKey unit) => new(unit, Crowd) { SpacingMultiplier = 0.5f };

    private static CameraScenario PlaceBattery(Stage stage, BuildingKey turret)
    {
        for (int i = 0; i < Crowd / 3; i++)
            stage.Place(turret, x: 1.2f * i);
        return new CameraScenario();
    }
}

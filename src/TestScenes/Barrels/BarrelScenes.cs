using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Barrels;

internal sealed class BarrelScenes() : SceneFamily("Barrels")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("Turret", stage =>
            {
                foreach ((float x, float y) in ((float, float)[])[(-8, 1), (-6, 9), (7, 8), (8, 0)])
                    stage.PlaceBarrel(Buildings.AirTurret, x, y);
                return new TurretBarrelControllerTestGod { TargetStageObject = stage.AddBox("Target", 0, 4, 0.3f, 0.3f) };
            })
            .Within(3, "a bullet passes the point", god => IsShotNear(god, god.TargetStageObject)),

        Scene("Artillery", stage =>
            {
                stage.PlaceBarrel(Buildings.Artillery, x: -20);
                stage.PlaceBarrel(Buildings.NovaArtillery, x: -26, y: 6);
                return new ArtilleryBarrelControllerTests { TargetStageObject = stage.AddBox("Target", 20, 2, 0.3f, 0.3f) };
            })
            .Within(5, "a shell passes the point", god => IsShotNear(god, god.TargetStageObject)),

        Scene("Broadsides", stage => new BroadsidesBarrelTestGod
            {
                DoubleBarrel = stage.PlaceBarrel(Buildings.Broadsides, x: -12),
                Target = stage.Place(Buildings.AirFactory, x: 12),
            })
            .Within(5, "the factory is hit", god => god.Target.LastDamagedSource is not null),

        Scene("BurstFire", stage => new BurstFireTestsGod
            {
                Pairs =
                [
                    (stage.PlaceBarrel(Buildings.ShipTurret, x: -5, y: 0), stage.AddBox("Low", 5, 0, 0.3f, 0.3f)),
                    (stage.PlaceBarrel(Buildings.AirTurret, x: -5, y: 3), stage.AddBox("Middle", 5, 4, 0.3f, 0.3f)),
                    (stage.PlaceBarrel(Buildings.CIWS, x: -5, y: 6), stage.AddBox("High", 5, 8, 0.3f, 0.3f)),
                ],
            })
            .Within(3, "the last barrel's bullets pass its point", god => IsShotNear(god, god.Pairs[^1].Target)),
    ];

    private static bool IsShotNear(TestGodBase god, SceneObject point) =>
        god.All<ProjectileController>().Any(shot => Vector2.Distance(shot.Transform.Position2D, point.Transform.Position2D) < 0.6f);
}

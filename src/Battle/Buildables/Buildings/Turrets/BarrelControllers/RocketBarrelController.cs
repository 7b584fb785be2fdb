using Ironwake.Buildables.Variants;
using Ironwake.Projectiles.Spawners;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Launches rockets and firecrackers, which fly a planned route.</summary>
public sealed class RocketBarrelController(BarrelSettings settings) : SpawnerBarrelController<RocketSpawner>(settings)
{
    public override ShotKind ShotKind => ShotKind.Missile;

    public override void Fire(float angleInDegrees) =>
        TakeNextSpawner().SpawnRocket(angleInDegrees, IsSourceMirrored, Target, TargetFilter);

    protected override Task InitialiseSpawnerAsync(RocketSpawner spawner, ProjectileSpawnerArgs args) =>
        spawner.InitialiseAsync(args, FiringSound);
}

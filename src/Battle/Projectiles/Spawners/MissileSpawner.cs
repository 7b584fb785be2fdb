using Ironwake.Buildables;
using Ironwake.Projectiles.Stats;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Projectiles.Spawners;

/// <summary>Launches missiles that home on a target.</summary>
public sealed class MissileSpawner : ProjectileSpawner<MissileController>
{
    /// <summary>Changes the missiles that are still to come. The spawner must have been prepared.</summary>
    public void SetProjectileStats(ProjectileStats projectileStats) => Args = Args with { ProjectileStats = projectileStats };

    public void SpawnMissile(float angleInDegrees, bool isSourceMirrored, ITarget target, ITargetFilter targetFilter) =>
        SpawnProjectile(FindLaunchVelocity(angleInDegrees, isSourceMirrored), targetFilter, target);
}

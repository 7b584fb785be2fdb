using Ironwake.Buildables;
using Ironwake.Targets.TargetFinders.Filters;

namespace Ironwake.Projectiles.Spawners;

/// <summary>Launches missiles that home on a target.</summary>
public sealed class MissileSpawner : ProjectileSpawner<MissileController>
{
    public void SpawnMissile(float angleInDegrees, bool isSourceMirrored, ITarget target, ITargetFilter targetFilter) =>
        SpawnProjectile(FindLaunchVelocity(angleInDegrees, isSourceMirrored), targetFilter, target);
}

using Ironwake.Targets.TargetFinders;

namespace Ironwake.Projectiles.Spawners;

/// <summary>Launches missiles that find their targets themselves.</summary>
public sealed class SmartMissileSpawner : ProjectileSpawner<SmartMissileController>
{
    public void SpawnMissile(float angleInDegrees, bool isSourceMirrored, ITargetFilter targetFilter) =>
        SpawnProjectile(new ProjectileActivationArgs(
            Transform.Position,
            Args.ProjectileStats,
            FindLaunchVelocity(angleInDegrees, isSourceMirrored),
            targetFilter,
            Args.Parent,
            ImpactSound,
            TargetFactories: Args.CruiserSpecificFactories.Targets,
            EnemyCruiser: Args.EnemyCruiser));
}

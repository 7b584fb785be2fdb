using Ironwake.Buildables;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Projectiles.Spawners;

/// <summary>Launches rockets and firecrackers.</summary>
public sealed class RocketSpawner : ProjectileSpawner<RocketController>
{
    /// <summary>Does nothing when the target has gone between the decision and the shot.</summary>
    public void SpawnRocket(float angleInDegrees, bool isSourceMirrored, ITarget? target, ITargetFilter targetFilter)
    {
        if (target.IsAlive())
            SpawnProjectile(FindLaunchVelocity(angleInDegrees, isSourceMirrored), targetFilter, target);
    }
}

using System.Numerics;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Projectiles.Spawners;

/// <summary>Drops bombs.</summary>
public sealed class BombSpawner : ProjectileSpawner<BombController>
{
    private ITargetFilter _targetFilter = null!;

    public Task InitialiseAsync(ProjectileSpawnerArgs args, ITargetFilter targetFilter)
    {
        _targetFilter = targetFilter;
        return InitialiseAsync(args, firingSound: null);
    }

    /// <param name="currentXVelocityInMPerS">The bomber's own, which the bomb keeps.</param>
    public void SpawnShell(float currentXVelocityInMPerS) =>
        SpawnProjectile(new Vector2(currentXVelocityInMPerS, 0), _targetFilter);
}

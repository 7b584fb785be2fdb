using System.Numerics;
using Ironwake.Data.Static;

namespace Ironwake.Projectiles;

/// <summary>Where projectiles come from: a muzzle, a bomb bay or a silo.</summary>
public interface IProjectileSource
{
    event Action<ProjectileControllerBase>? Launched;

    ProjectileType ProjectileType { get; }

    /// <summary>False until its weapon has been armed for the first time.</summary>
    bool IsPrepared { get; }

    /// <summary>Launches a projectile that hurts nothing, after the example of the device that simulates.</summary>
    /// <param name="projectile">Of the source's type, and taken from its pool.</param>
    void ShowLaunch(ProjectileControllerBase projectile, Vector2 velocity);
}

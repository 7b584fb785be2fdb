namespace Ironwake.Projectiles.Stats;

/// <summary>What aiming needs to know of a projectile.</summary>
public interface IProjectileFlightStats
{
    float MaxVelocityInMPerS { get; }

    /// <summary>The part of gravity that pulls the projectile down.</summary>
    float GravityScale { get; }
}

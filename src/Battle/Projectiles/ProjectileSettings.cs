using Ironwake.Data.Static;

namespace Ironwake.Projectiles;

/// <summary>What belongs to a projectile's template, whatever weapon fires it.</summary>
public sealed record ProjectileSettings
{
    /// <summary>Shown where it hits.</summary>
    public ExplosionType ExplosionType { get; init; }

    /// <summary>Shown when it is shot down.</summary>
    public ExplosionType InterceptExplosionType { get; init; } = ExplosionType.ExplosionMissileDeath;

    /// <summary>
    /// After so long without a hit, or up to half as long again, it destroys itself. 0 lets it fly on for ever.
    /// </summary>
    public float AutoDetonationTimeInS { get; init; }
}

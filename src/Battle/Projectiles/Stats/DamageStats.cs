namespace Ironwake.Projectiles.Stats;

/// <summary>The damage of a blast that no projectile makes.</summary>
public sealed record DamageStats(
    float Damage, float DamageRadiusInM, float SecondaryDamage = 0, float SecondaryRadiusInM = 0) : IDamageStats;

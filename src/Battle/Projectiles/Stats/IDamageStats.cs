namespace Ironwake.Projectiles.Stats;

/// <summary>How much a blast hurts, and how far around. The damage is the same everywhere in a circle.</summary>
public interface IDamageStats
{
    float Damage { get; }

    /// <summary>0 means that only what was touched is damaged.</summary>
    float DamageRadiusInM { get; }

    /// <summary>What is done to those that are in the secondary circle only.</summary>
    float SecondaryDamage { get; }

    float SecondaryRadiusInM { get; }
}

using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What a designer sets for a barrel whose beam lasts for a while.</summary>
public abstract record BeamTurretSettings : TurretSettings
{
    /// <summary>Health that the beam takes in a second.</summary>
    public float DamagePerS { get; init; }

    /// <summary>A variant either adds damage or multiplies it.</summary>
    protected float FindDamagePerS(StatVariant variant)
    {
        if (variant.DamagePerS != 0)
            return DamagePerS + variant.DamagePerS;
        return variant.DamageMultiplier > 0 ? DamagePerS * variant.DamageMultiplier : DamagePerS;
    }
}

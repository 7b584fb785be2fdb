using Ironwake.Buildables;
using Ironwake.Buildables.Variants;

namespace Ironwake.Projectiles;

/// <summary>What a weapon gives its projectiles. Every weapon has one, beams too: aiming asks for the speed.</summary>
public sealed record ProjectileStats : IDamageStats
{
    // A variant may weaken a weapon, but never to nothing.
    private const float LeastValue = 0.1f;

    public float Damage { get; init; }

    public float DamageRadiusInM { get; init; }

    public float SecondaryDamage { get; init; }

    public float SecondaryRadiusInM { get; init; }

    public float MaxVelocityInMPerS { get; init; }

    /// <summary>The share of the full speed at launch. It must be 1 for shells, which never speed up but are aimed by it.</summary>
    public float InitialVelocityMultiplier { get; init; } = 1;

    /// <summary>The part of gravity that pulls the projectile down; 0 for what flies by itself.</summary>
    public float GravityScale { get; init; }

    /// <summary>The height in the world at which rockets and nukes cross over.</summary>
    public float CruisingAltitudeInM { get; init; }

    /// <summary>Whether rockets fly right to their target or scatter around it.</summary>
    public bool IsAccurate { get; init; }

    /// <summary>How far smart missiles see targets of their own.</summary>
    public float DetectionRangeInM { get; init; }

    /// <summary>What smart missiles look for.</summary>
    public IReadOnlyList<TargetType> AttackCapabilities { get; init; } = [];

    /// <summary>Whether the projectile flies on through what it kills, until its damage is spent.</summary>
    public bool IsPiercing { get; init; }

    /// <summary>The size of the explosion; 1 is that of its template.</summary>
    public float VfxScaleMultiplier { get; init; } = 1;

    public float InitialVelocityInMPerS => MaxVelocityInMPerS * InitialVelocityMultiplier;

    /// <summary>The same projectile from the weapon of a building or unit variant. It leaves as fast as the usual one.</summary>
    public ProjectileStats WithVariant(StatVariant variant)
    {
        float maxVelocity = AtLeast(MaxVelocityInMPerS + variant.MaxVelocity);
        return this with
        {
            InitialVelocityMultiplier = InitialVelocityInMPerS / maxVelocity,
            Damage = AtLeast(Damage * variant.DamageMultiplier),
            MaxVelocityInMPerS = maxVelocity,
            GravityScale = MathF.Max(GravityScale + variant.GravityScale, 0),
            DamageRadiusInM = DamageRadiusInM + variant.DamageRadius,
            DetectionRangeInM = DetectionRangeInM + variant.DetectionRange,
            CruisingAltitudeInM = CruisingAltitudeInM + variant.CruisingAltitude,
            VfxScaleMultiplier = AtLeast(VfxScaleMultiplier * variant.ImpactVfxScaleMultiplier),
        };
    }

    private static float AtLeast(float value) => value > 0 ? value : LeastValue;
}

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

/// <summary>The damage of a blast that no projectile makes.</summary>
public sealed record DamageStats(
    float Damage, float DamageRadiusInM, float SecondaryDamage = 0, float SecondaryRadiusInM = 0) : IDamageStats;

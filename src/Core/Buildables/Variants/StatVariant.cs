namespace Ironwake.Buildables.Variants;

/// <summary>
/// What a variant changes. Most values are added to those of the building or unit, and 0 changes nothing; those called
/// multipliers multiply, and 1 changes nothing. Whatever a new object holds changes nothing.
/// </summary>
public sealed record StatVariant
{
    /// <summary>More drones to build it.</summary>
    public int DroneNum { get; init; }

    /// <summary>In seconds.</summary>
    public float BuildTime { get; init; }

    public float MaxHealthMultiplier { get; init; } = 1;

    public float FireRateMultiplier { get; init; } = 1;

    public float RangeMultiplier { get; init; } = 1;

    /// <summary>In metres.</summary>
    public float MinRange { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float Accuracy { get; init; }

    /// <summary>In degrees per second.</summary>
    public float RotateSpeed { get; init; }

    public int BurstFireRate { get; init; }

    public int BurstSize { get; init; }

    /// <summary>In seconds.</summary>
    public float LaserDuration { get; init; }

    /// <summary>Only for beams. Without it, <see cref="DamageMultiplier"/> multiplies their damage.</summary>
    public float DamagePerS { get; init; }

    public float DamageMultiplier { get; init; } = 1;

    /// <summary>
    /// What the changes to its weapons come to, in damage a second against ships and cruisers. Only menus read it.
    /// </summary>
    public float DamagePerSMultiplier { get; init; } = 1;

    /// <summary>The same against aircraft, for which many ships have a weapon of their own.</summary>
    public float AirDamagePerSMultiplier { get; init; } = 1;

    /// <summary>In metres per second.</summary>
    public float MaxVelocity { get; init; }

    public float GravityScale { get; init; }

    /// <summary>In metres.</summary>
    public float DamageRadius { get; init; }

    public float ImpactVfxScaleMultiplier { get; init; } = 1;

    /// <summary>How far a projectile sees targets, in metres.</summary>
    public float DetectionRange { get; init; }

    /// <summary>In metres.</summary>
    public float CruisingAltitude { get; init; }

    /// <summary>How strongly it boosts others, if it does.</summary>
    public float BoostMultiplier { get; init; } = 1;

    public float DronesProvidedMultiplier { get; init; } = 1;

    /// <summary>In seconds.</summary>
    public float ShieldRechargeDelay { get; init; }

    public float ShieldRechargeRate { get; init; }

    public float ShieldHealth { get; init; }

    public float ShieldSizeMultiplier { get; init; } = 1;

    public float UnitVelocityMultiplier { get; init; } = 1;

    /// <summary>Whether nothing harms it before it is complete.</summary>
    public bool IsImmuneWhileBuilding { get; init; }

    /// <summary>The share of all damage that does no harm.</summary>
    public float DamageReduction { get; init; }

    /// <summary>The share of blast damage that does no harm.</summary>
    public float AoeDamageReduction { get; init; }
}

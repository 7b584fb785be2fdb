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

/// <summary>What a designer sets for a laser barrel.</summary>
public sealed record LaserTurretSettings : BeamTurretSettings
{
    /// <summary>How long the beam lasts. It then rests for one interval of the fire rate.</summary>
    public float LaserDurationInS { get; init; }

    public override TurretStats CreateStats() => new LaserTurretStats(this);

    public override TurretSettings With(StatVariant variant) => (LaserTurretSettings)base.With(variant) with
    {
        DamagePerS = FindDamagePerS(variant),
        LaserDurationInS = LaserDurationInS + variant.LaserDuration,
    };
}

/// <summary>The numbers of a laser barrel.</summary>
public sealed class LaserTurretStats(LaserTurretSettings template) : TurretStats(template)
{
    public float DamagePerS => LaserSettings.DamagePerS;

    public float LaserDurationInS => LaserSettings.LaserDurationInS;

    private LaserTurretSettings LaserSettings => (LaserTurretSettings)Settings;
}

/// <summary>What a designer sets for an ion cannon's barrel.</summary>
public sealed record IonTurretSettings : BeamTurretSettings
{
    private const float Least = 0.01f;

    public IonTurretSettings() => DamagePerS = 20;

    public float BeamWidthM { get; init; } = 0.25f;

    /// <summary>How far the beam goes on behind the first thing that it hits.</summary>
    public float PenetrationDistanceM { get; init; }

    public float FiringDurationInS { get; init; } = 1;

    public float CooldownInS { get; init; } = 1;

    public IonBeamForwardAxis ForwardAxis { get; init; }

    public bool AllowFriendlyFire { get; init; } = true;

    /// <summary>Whether the beam is drawn to the first hit only, however far it reaches.</summary>
    public bool RenderLineToFirstHitOnly { get; init; }

    public override TurretStats CreateStats() => new IonTurretStats(this);

    public override TurretSettings With(StatVariant variant) => (IonTurretSettings)base.With(variant) with
    {
        DamagePerS = MathF.Max(Least, FindDamagePerS(variant)),
        FiringDurationInS = MathF.Max(Least, FiringDurationInS + variant.LaserDuration),
    };
}

/// <summary>The side of an ion emitter from which the beam leaves.</summary>
public enum IonBeamForwardAxis
{
    PositiveX = 0,
    PositiveY = 1,
    NegativeX = 2,
    NegativeY = 3,
}

/// <summary>The numbers of an ion cannon's barrel.</summary>
public sealed class IonTurretStats(IonTurretSettings template) : TurretStats(template)
{
    public float DamagePerS => IonSettings.DamagePerS;

    public float BeamWidthM => IonSettings.BeamWidthM;

    public float PenetrationDistanceM => IonSettings.PenetrationDistanceM;

    public float FiringDurationInS => IonSettings.FiringDurationInS;

    public float CooldownInS => IonSettings.CooldownInS;

    public IonBeamForwardAxis ForwardAxis => IonSettings.ForwardAxis;

    public bool AllowFriendlyFire => IonSettings.AllowFriendlyFire;

    public bool RenderLineToFirstHitOnly => IonSettings.RenderLineToFirstHitOnly;

    private IonTurretSettings IonSettings => (IonTurretSettings)Settings;
}

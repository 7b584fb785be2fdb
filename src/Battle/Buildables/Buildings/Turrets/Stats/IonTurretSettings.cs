using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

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

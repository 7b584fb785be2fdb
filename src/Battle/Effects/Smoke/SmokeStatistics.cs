using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Effects.Smoke;

/// <summary>What a strength changes about the smoke of a template. What is left out stays as the template has it.</summary>
public sealed record SmokeStatistics
{
    /// <summary>In seconds.</summary>
    public ValueRange? StartLifetime { get; init; }

    /// <summary>Metres a second.</summary>
    public float? StartSpeed { get; init; }

    /// <summary>Multiplies the template's size.</summary>
    public float? StartSize { get; init; }

    /// <summary>Puffs a second.</summary>
    public float? RateOverTime { get; init; }

    /// <summary>Puffs for each metre that the smoking thing moves.</summary>
    public float? RateOverDistance { get; init; }

    /// <summary>How many of the template's bursts take place.</summary>
    public int? BurstsCount { get; init; }

    /// <summary>In metres.</summary>
    public float? EdgeRadius { get; init; }

    public float? NoiseStrength { get; init; }

    /// <summary>How fast the smoke rises, in metres a second.</summary>
    public float? VelocityOverLifetimeY { get; init; }

    /// <summary>The template's smoke at this strength.</summary>
    public ParticleSettings ApplyTo(ParticleSettings smoke) => smoke with
    {
        LifetimeInS = StartLifetime ?? smoke.LifetimeInS,
        SpeedInMPerS = StartSpeed ?? smoke.SpeedInMPerS,
        SizeMultiplier = StartSize ?? smoke.SizeMultiplier,
        RatePerS = RateOverTime ?? smoke.RatePerS,
        RatePerM = RateOverDistance ?? smoke.RatePerM,
        BurstCount = BurstsCount ?? smoke.BurstCount,
        RadiusInM = EdgeRadius ?? smoke.RadiusInM,
        NoiseInMPerS = NoiseStrength ?? smoke.NoiseInMPerS,
        VerticalVelocityInMPerS = VelocityOverLifetimeY ?? smoke.VerticalVelocityInMPerS,
    };
}

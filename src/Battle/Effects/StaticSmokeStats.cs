using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Effects;

/// <summary>How ships, buildings and aircraft smoke.</summary>
public static class StaticSmokeStats
{
    public static SmokeLevels Ship { get; } = new(
        Weak: new SmokeStatistics
        {
            StartLifetime = new ValueRange(3, 4), StartSpeed = 0.85f, StartSize = 0.1f, RateOverTime = 6, RateOverDistance = 16,
            BurstsCount = 0, EdgeRadius = 0.001f, NoiseStrength = 0.01f,
        },
        Normal: new SmokeStatistics
        {
            StartLifetime = new ValueRange(3, 4), StartSpeed = 1, StartSize = 0.2f, RateOverTime = 6, RateOverDistance = 16,
            BurstsCount = 4, EdgeRadius = 0.1f, NoiseStrength = 0.05f,
        },
        Strong: new SmokeStatistics
        {
            StartLifetime = new ValueRange(4, 6), StartSpeed = 1, StartSize = 0.25f, RateOverTime = 4, RateOverDistance = 12,
            BurstsCount = 8, EdgeRadius = 0.2f, NoiseStrength = 0.1f,
        });

    public static SmokeLevels Building { get; } = new(
        Weak: new SmokeStatistics
        {
            StartLifetime = new ValueRange(2.5f, 3), StartSpeed = 0.05f, StartSize = 0.05f, NoiseStrength = 0.01f,
            VelocityOverLifetimeY = 0.8f,
        },
        Normal: new SmokeStatistics
        {
            StartLifetime = new ValueRange(3.5f, 4.5f), StartSpeed = 0.1f, StartSize = 0.1f, NoiseStrength = 0.02f,
            VelocityOverLifetimeY = 1,
        },
        Strong: new SmokeStatistics
        {
            StartLifetime = new ValueRange(3.5f, 5), StartSpeed = 0.02f, StartSize = 0.25f, NoiseStrength = 0.03f,
            VelocityOverLifetimeY = 1.2f,
        });

    /// <summary>Only their flight leaves smoke behind.</summary>
    public static SmokeLevels Aircraft { get; } = new(
        Weak: new SmokeStatistics
        {
            StartLifetime = new ValueRange(1.1f, 1.3f), StartSize = 0.05f, RateOverTime = 0, RateOverDistance = 39,
        },
        Normal: new SmokeStatistics
        {
            StartLifetime = new ValueRange(1.7f, 1.9f), StartSize = 0.07f, RateOverTime = 0, RateOverDistance = 35,
        },
        Strong: new SmokeStatistics
        {
            StartLifetime = new ValueRange(2, 2.3f), StartSize = 0.09f, RateOverTime = 0, RateOverDistance = 31,
        });
}

/// <summary>The strengths of one kind of smoke.</summary>
public sealed record SmokeLevels(SmokeStatistics Weak, SmokeStatistics Normal, SmokeStatistics Strong)
{
    /// <summary>Nothing for no smoke.</summary>
    public SmokeStatistics? GetStatsForStrength(SmokeStrength strength) => strength switch
    {
        SmokeStrength.None => null,
        SmokeStrength.Weak => Weak,
        SmokeStrength.Normal => Normal,
        SmokeStrength.Strong => Strong,
        _ => throw new ArgumentOutOfRangeException(nameof(strength), strength, null),
    };
}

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

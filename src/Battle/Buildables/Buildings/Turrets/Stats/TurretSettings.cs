using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What a designer sets for a barrel that fires single shots.</summary>
public record TurretSettings
{
    /// <summary>The rate that a variant can't push a weapon below.</summary>
    protected const float LeastRate = 0.1f;

    // Spread is divided by the accuracy.
    private const float LeastAccuracy = 0.01f;

    /// <summary>Shots a second; of a weapon that fires bursts, bursts a second.</summary>
    public float FireRatePerS { get; init; } = 1;

    public float RangeInM { get; init; }

    /// <summary>Targets nearer than this are not shot at.</summary>
    public float MinRangeInM { get; init; }

    public IReadOnlyList<TargetType> AttackCapabilities { get; init; } = [];

    /// <summary>Above 0, and up to 1, where the least shots stray.</summary>
    public float Accuracy { get; init; } = 1;

    /// <summary>How fast the barrel turns, in degrees a second.</summary>
    public float TurretRotateSpeedInDegrees { get; init; }

    /// <summary>What the barrel itself works with.</summary>
    public virtual TurretStats CreateStats() => new TurretStats(this);

    /// <summary>The same weapon with the changes of a variant.</summary>
    public virtual TurretSettings With(StatVariant variant)
    {
        float minRange = MinRangeInM + variant.MinRange;
        return this with
        {
            FireRatePerS = AtLeast(LeastRate, FireRatePerS * variant.FireRateMultiplier),
            MinRangeInM = minRange,
            RangeInM = MathF.Max(minRange, RangeInM * variant.RangeMultiplier),
            Accuracy = Math.Clamp(Accuracy + variant.Accuracy, LeastAccuracy, 1),
            TurretRotateSpeedInDegrees = AtLeast(LeastRate, TurretRotateSpeedInDegrees + variant.RotateSpeed),
        };
    }

    /// <summary>The value if it is above 0, or else the least one.</summary>
    protected static float AtLeast(float least, float value) => value > 0 ? value : least;
}

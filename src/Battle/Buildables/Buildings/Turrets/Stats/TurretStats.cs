using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>The length of the current interval in a sequence. It is read anew each time, as boosts change it.</summary>
public interface IDurationProvider
{
    float DurationInS { get; }

    void MoveToNextDuration();
}

/// <summary>How often, how far and how well a barrel shoots at what.</summary>
public interface ITurretStats : IDurationProvider
{
    float FireRatePerS { get; }

    /// <summary>The rate over whole bursts with their pauses.</summary>
    float MeanFireRatePerS { get; }

    float RangeInM { get; }

    float MinRangeInM { get; }

    IReadOnlyList<TargetType> AttackCapabilities { get; }

    /// <summary>Up to 1, where the least shots stray.</summary>
    float Accuracy { get; }

    float TurretRotateSpeedInDegrees { get; }

    bool IsInBurst { get; }

    int BurstSize { get; }

    /// <summary>
    /// Makes the shot that is counted next the last one of the burst. The reload after it is shorter for the shots
    /// that were not fired.
    /// </summary>
    void BreakOffBurst();
}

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

/// <summary>The numbers by which one barrel fires, as they are in the present life of its owner.</summary>
public class TurretStats : ITurretStats
{
    private readonly TurretSettings _template;

    public TurretStats(TurretSettings template)
    {
        _template = template;
        Settings = template;
    }

    public virtual float FireRatePerS => Settings.FireRatePerS;

    public virtual float MeanFireRatePerS => FireRatePerS;

    public float RangeInM => Settings.RangeInM;

    public float MinRangeInM => Settings.MinRangeInM;

    public IReadOnlyList<TargetType> AttackCapabilities => Settings.AttackCapabilities;

    public float Accuracy => Settings.Accuracy;

    public float TurretRotateSpeedInDegrees => Settings.TurretRotateSpeedInDegrees;

    public virtual bool IsInBurst => false;

    public virtual int BurstSize => 1;

    public virtual float DurationInS => 1 / FireRatePerS;

    protected TurretSettings Settings { get; private set; }

    /// <summary>Begins a new life with what the designer set.</summary>
    public virtual void Initialise() => Settings = _template;

    /// <summary>Puts a variant on top of what the designer set, in place of an earlier one.</summary>
    public void ApplyVariantStats(StatVariant variant) => Settings = _template.With(variant);

    /// <summary>Puts changes on top of all that holds now.</summary>
    public void Improve(StatVariant changes) => Settings = Settings.With(changes);

    /// <summary>The weapon goes into action.</summary>
    public virtual void Begin() { }

    public virtual void MoveToNextDuration() { }

    public virtual void BreakOffBurst() { }
}

/// <inheritdoc cref="IDamageCapability"/>
public sealed record DamageCapability(float DamagePerS, IReadOnlyList<TargetType> AttackCapabilities) : IDamageCapability
{
    /// <summary>Several weapons as one, which attacks what the first of them does.</summary>
    public DamageCapability(IReadOnlyList<IDamageCapability> parts)
        : this(parts.Sum(part => part.DamagePerS), parts[0].AttackCapabilities) { }
}

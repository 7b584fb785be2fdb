using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What a designer sets for a barrel that fires bursts.</summary>
public sealed record BurstFireTurretSettings : TurretSettings
{
    private const int MinBurstSize = 1;

    public BurstFireTurretSettings() { }

    /// <summary>The same weapon with bursts of one shot, to which a variant can add.</summary>
    public BurstFireTurretSettings(TurretSettings single) : base(single) { }

    /// <summary>Shots a second within a burst.</summary>
    public float BurstFireRatePerS { get; init; } = 1;

    public int BurstSize { get; init; } = MinBurstSize;

    public override TurretStats CreateStats() => new BurstFireTurretStats(this);

    public override TurretSettings With(StatVariant variant) => (BurstFireTurretSettings)base.With(variant) with
    {
        BurstFireRatePerS = AtLeast(LeastRate, BurstFireRatePerS + variant.BurstFireRate),
        BurstSize = Math.Max(MinBurstSize, BurstSize + variant.BurstSize),
    };
}

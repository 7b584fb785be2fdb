using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What a designer sets for a barrel that fires faster and faster.</summary>
public sealed record RampingFireTurretSettings : TurretSettings
{
    /// <summary>Shots a second at the end; it begins with <see cref="TurretSettings.FireRatePerS"/>.</summary>
    public float MaxFireRatePerS { get; init; } = 8;

    public float TimeToReachMaxInS { get; init; } = 90;

    public override TurretStats CreateStats() => new RampingFireTurretStats(this);

    public override TurretSettings With(StatVariant variant)
    {
        RampingFireTurretSettings changed = (RampingFireTurretSettings)base.With(variant);
        float maxFireRate = AtLeast(LeastRate, MaxFireRatePerS * variant.FireRateMultiplier);
        return changed with { MaxFireRatePerS = MathF.Max(changed.FireRatePerS, maxFireRate) };
    }
}

using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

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

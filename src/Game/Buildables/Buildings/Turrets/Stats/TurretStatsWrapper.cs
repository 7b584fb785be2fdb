namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <inheritdoc cref="ITurretStatsWrapper"/>
public sealed class TurretStatsWrapper(ITurretStats turretStats) : ITurretStatsWrapper
{
    public ITurretStats TurretStats { private get; set; } = turretStats;

    public float FireRatePerS => TurretStats.FireRatePerS;

    public float MeanFireRatePerS => TurretStats.MeanFireRatePerS;

    public float RangeInM => TurretStats.RangeInM;

    public float MinRangeInM => TurretStats.MinRangeInM;

    public IReadOnlyList<TargetType> AttackCapabilities => TurretStats.AttackCapabilities;

    public float Accuracy => TurretStats.Accuracy;

    public float TurretRotateSpeedInDegrees => TurretStats.TurretRotateSpeedInDegrees;

    public bool IsInBurst => TurretStats.IsInBurst;

    public int BurstSize => TurretStats.BurstSize;

    public float DurationInS => TurretStats.DurationInS;

    public void MoveToNextDuration() => TurretStats.MoveToNextDuration();

    public void BreakOffBurst() => TurretStats.BreakOffBurst();
}

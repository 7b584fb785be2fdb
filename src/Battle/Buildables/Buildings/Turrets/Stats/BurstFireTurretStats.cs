using Ironwake.Buildables.Variants;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What a designer sets for a barrel that fires bursts.</summary>
public sealed record BurstFireTurretSettings : TurretSettings
{
    private const int MinBurstSize = 1;
    private const float AddedShotSpeedUp = 2;

    public BurstFireTurretSettings() { }

    /// <summary>
    /// The same weapon with bursts of one shot, to which variants and perks can add. What they add comes faster than
    /// the next reload, or a quick gun would lose by it.
    /// </summary>
    public BurstFireTurretSettings(TurretSettings single) : base(single) =>
        BurstFireRatePerS = MathF.Max(BurstFireRatePerS, AddedShotSpeedUp * FireRatePerS);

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

/// <summary>Fires a burst of quick shots, then reloads.</summary>
public sealed class BurstFireTurretStats(BurstFireTurretSettings template) : TurretStats(template)
{
    /// <summary>How much of the reload for shots that were not fired is spared.</summary>
    private const float RefundMultiplier = 0.75f;

    /// <summary>What is spared never makes a reload shorter than this.</summary>
    private const float LeastReloadInS = 0.1f;

    private int _shotsFired;
    private float _refundInS;

    public override int BurstSize => BurstSettings.BurstSize;

    public override bool IsInBurst => _shotsFired != 0;

    public override float DurationInS => IsInBurst
        ? 1 / BurstSettings.BurstFireRatePerS
        : MathF.Max(MathF.Min(LeastReloadInS, ReloadInS), ReloadInS - _refundInS);

    public override float MeanFireRatePerS =>
        BurstSize / (ReloadInS + (BurstSize - 1) / BurstSettings.BurstFireRatePerS);

    private BurstFireTurretSettings BurstSettings => (BurstFireTurretSettings)Settings;

    private float ReloadInS => 1 / FireRatePerS;

    public override void Initialise()
    {
        base.Initialise();
        _shotsFired = 0;
        _refundInS = 0;
    }

    public override void MoveToNextDuration()
    {
        _shotsFired = (_shotsFired + 1) % BurstSize;
        if (_shotsFired == 1)
            _refundInS = 0;
    }

    public override void BreakOffBurst()
    {
        if (!IsInBurst)
            return;

        float shareLeft = 1 - (float)_shotsFired / BurstSize;
        _refundInS = shareLeft * ReloadInS * RefundMultiplier;
        _shotsFired = BurstSize - 1;
    }
}

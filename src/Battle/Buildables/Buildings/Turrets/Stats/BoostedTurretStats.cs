using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>Puts the boosts of a cruiser and of the weapon's own place on top of its numbers.</summary>
public sealed class BoostedTurretStats : ITurretStats, IManagedDisposable
{
    private const float LeastBoost = 0.01f;
    private const float LeastDurationInS = 0.05f;

    private readonly ITurretStats _baseStats;
    private readonly Boostable _fireRate = new(1);
    private readonly Boostable _accuracy = new(1);
    private readonly BoostableGroup _fireRateGroup = new();
    private readonly BoostableGroup _accuracyGroup = new();

    public BoostedTurretStats(
        ITurretStats baseStats,
        IReadOnlyList<ObservableCollection<IBoostProvider>> fireRateBoostProviders,
        ObservableCollection<IBoostProvider> accuracyBoostProviders)
    {
        _baseStats = baseStats;
        _fireRateGroup.AddBoostable(_fireRate);
        _fireRateGroup.AddBoostProvidersList(fireRateBoostProviders);
        _accuracyGroup.AddBoostable(_accuracy);
        _accuracyGroup.AddBoostProvidersList(accuracyBoostProviders);
    }

    public float FireRatePerS => _fireRate.BoostMultiplier * _baseStats.FireRatePerS;

    public float MeanFireRatePerS => _fireRate.BoostMultiplier * _baseStats.MeanFireRatePerS;

    public float DurationInS =>
        MathF.Max(LeastDurationInS, _baseStats.DurationInS / MathF.Max(_fireRate.BoostMultiplier, LeastBoost));

    public float Accuracy => Math.Clamp(_accuracy.BoostMultiplier * _baseStats.Accuracy, 0, 1);

    public float RangeInM => _baseStats.RangeInM;

    public float MinRangeInM => _baseStats.MinRangeInM;

    public IReadOnlyList<TargetType> AttackCapabilities => _baseStats.AttackCapabilities;

    public float TurretRotateSpeedInDegrees => _baseStats.TurretRotateSpeedInDegrees;

    public bool IsInBurst => _baseStats.IsInBurst;

    public int BurstSize => _baseStats.BurstSize;

    public void MoveToNextDuration() => _baseStats.MoveToNextDuration();

    public void BreakOffBurst() => _baseStats.BreakOffBurst();

    /// <summary>Lets go of the boosts, which live longer than the weapon.</summary>
    public void DisposeManagedState()
    {
        _fireRateGroup.CleanUp();
        _accuracyGroup.CleanUp();
    }
}

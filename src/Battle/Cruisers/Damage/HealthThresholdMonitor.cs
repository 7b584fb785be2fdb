using Ironwake.Buildables;

namespace Ironwake.Cruisers.Damage;

/// <summary>
/// Takes health to be above the line at first. The line is a share of the maximum health at the time when the monitor
/// is made, so make it after whatever changes that.
/// </summary>
public sealed class HealthThresholdMonitor : IHealthThresholdMonitor
{
    private readonly IDamagable _damagable;
    private readonly float _threshold;
    private bool _wasAboveThreshold = true;

    /// <param name="thresholdProportion">From 0 to 1.</param>
    public HealthThresholdMonitor(IDamagable damagable, float thresholdProportion)
    {
        _damagable = damagable;
        _threshold = damagable.MaxHealth * thresholdProportion;
        _damagable.HealthChanged += OnHealthChanged;
    }

    public event EventHandler? DroppedBelowThreshold;

    public event EventHandler? RoseAboveThreshold;

    private void OnHealthChanged(object? sender, EventArgs e)
    {
        bool isAboveThreshold = _damagable.Health >= _threshold;
        if (isAboveThreshold == _wasAboveThreshold)
            return;

        _wasAboveThreshold = isAboveThreshold;
        (isAboveThreshold ? RoseAboveThreshold : DroppedBelowThreshold)?.Invoke(this, EventArgs.Empty);
    }
}

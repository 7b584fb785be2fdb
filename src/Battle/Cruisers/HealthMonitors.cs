using Ironwake.Buildables;
using Ironwake.Utils;

namespace Ironwake.Cruisers;

/// <summary>How a damagable looks to the player.</summary>
public enum HealthState
{
    FullHealth = 0,
    SlightlyDamaged = 1,
    Damaged = 2,
    SeverelyDamaged = 3,
    NoHealth = 4,
}

/// <summary>
/// Sorts health into a few states. It takes its damagable to be unharmed until it hears of a change, and ends by itself
/// only with a destruction.
/// </summary>
public sealed class HealthStateMonitor : IManagedDisposable
{
    private const float DAMAGED_THRESHOLD = 0.67f;
    private const float SEVERELY_DAMAGED_THRESHOLD = 0.33f;

    private readonly IDamagable _damagable;

    public HealthStateMonitor(IDamagable damagable)
    {
        _damagable = damagable;
        _damagable.HealthChanged += OnHealthChanged;
        _damagable.Destroyed += OnDestroyed;
    }

    public event EventHandler? HealthStateChanged;

    public HealthState HealthState
    {
        get;
        private set
        {
            if (field == value)
                return;

            field = value;
            HealthStateChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public void DisposeManagedState()
    {
        _damagable.HealthChanged -= OnHealthChanged;
        _damagable.Destroyed -= OnDestroyed;
    }

    private void OnHealthChanged(object? sender, EventArgs e) =>
        HealthState = (_damagable.Health / _damagable.MaxHealth) switch
        {
            1 => HealthState.FullHealth,
            >= DAMAGED_THRESHOLD => HealthState.SlightlyDamaged,
            >= SEVERELY_DAMAGED_THRESHOLD => HealthState.Damaged,
            _ => HealthState.SeverelyDamaged,
        };

    private void OnDestroyed(object? sender, DestroyedEventArgs e)
    {
        HealthState = HealthState.NoHealth;
        DisposeManagedState();
    }
}

/// <summary>
/// Reports when health crosses a line, above which it is taken to be at first. The line is a share of the maximum health
/// at the time when the monitor is made, so make it after whatever changes that.
/// </summary>
public sealed class HealthThresholdMonitor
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

using Ironwake.Buildables;

namespace Ironwake.Cruisers.Damage;

/// <summary>Takes its damagable to be unharmed until it hears of a change.</summary>
public sealed class HealthStateMonitor : IHealthStateMonitor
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

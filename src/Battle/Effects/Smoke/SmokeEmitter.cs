using Ironwake.Cruisers.Damage;
using Ironwake.Utils;

namespace Ironwake.Effects.Smoke;

/// <summary>Lets the smoke follow the health.</summary>
public sealed class SmokeEmitter : IManagedDisposable
{
    private readonly IHealthStateMonitor _healthStateMonitor;
    private readonly Smoke _smoke;
    private readonly bool _showSmokeWhenDestroyed;

    public SmokeEmitter(IHealthStateMonitor healthStateMonitor, Smoke smoke, bool showSmokeWhenDestroyed)
    {
        _healthStateMonitor = healthStateMonitor;
        _smoke = smoke;
        _showSmokeWhenDestroyed = showSmokeWhenDestroyed;
        _healthStateMonitor.HealthStateChanged += OnHealthStateChanged;
    }

    public void DisposeManagedState()
    {
        _healthStateMonitor.HealthStateChanged -= OnHealthStateChanged;
        _healthStateMonitor.DisposeManagedState();
    }

    private void OnHealthStateChanged(object? sender, EventArgs e) =>
        _smoke.SmokeStrength = FindSmokeStrength(_healthStateMonitor.HealthState);

    private SmokeStrength FindSmokeStrength(HealthState healthState) => healthState switch
    {
        HealthState.FullHealth => SmokeStrength.None,
        HealthState.SlightlyDamaged => SmokeStrength.Weak,
        HealthState.Damaged => SmokeStrength.Normal,
        HealthState.SeverelyDamaged => SmokeStrength.Strong,
        HealthState.NoHealth => _showSmokeWhenDestroyed ? SmokeStrength.Strong : SmokeStrength.None,
        _ => throw new ArgumentOutOfRangeException(nameof(healthState), healthState, null),
    };
}

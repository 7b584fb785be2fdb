using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Effects;

/// <summary>How thick the smoke of something damaged is.</summary>
public enum SmokeStrength
{
    None = 0,
    Weak = 1,
    Normal = 2,
    Strong = 3,
}

/// <summary>Gives the particle system on its object the strength that is asked for.</summary>
public abstract class Smoke(SmokeLevels levels) : SceneComponent
{
    private ParticleSystem? _particleSystem;
    private ParticleSettings _templateSettings = null!;

    public SmokeStrength SmokeStrength
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Show(levels.GetStatsForStrength(value));
        }
    }

    /// <summary>Begins a life without smoke, whatever the last one ended with.</summary>
    public void Initialise()
    {
        if (_particleSystem is null)
        {
            _particleSystem = SceneObject.GetRequiredComponent<ParticleSystem>();
            _templateSettings = _particleSystem.Settings;
        }

        SmokeStrength = SmokeStrength.None;
        _particleSystem.Clear();
        // Smoke rises, however the thing that burns lies.
        Transform.Rotation = Rotation.Identity;
    }

    private void Show(SmokeStatistics? stats)
    {
        if (stats is null)
        {
            _particleSystem!.Stop();
            return;
        }

        _particleSystem!.Settings = stats.ApplyTo(_templateSettings);
        _particleSystem.Play();
    }
}

/// <summary>The smoke of a damaged ship.</summary>
public sealed class SmokeShip() : Smoke(StaticSmokeStats.Ship);

/// <summary>The smoke of a damaged building.</summary>
public sealed class SmokeBuilding() : Smoke(StaticSmokeStats.Building);

/// <summary>The smoke that a damaged aircraft trails.</summary>
public sealed class SmokeAircraft() : Smoke(StaticSmokeStats.Aircraft);

/// <summary>Lets smoke rise from something as it takes damage. It stands beside a <see cref="Smoke"/>.</summary>
public sealed class SmokeInitialiser : SceneComponent
{
    private SmokeEmitter? _smokeEmitter;

    /// <summary>Called when the thing is complete, in each of its lives.</summary>
    public void Initialise(IDamagable parentDamagable, bool showSmokeWhenDestroyed)
    {
        Release();
        Smoke smoke = SceneObject.GetRequiredComponent<Smoke>();
        smoke.Initialise();
        _smokeEmitter = new SmokeEmitter(new HealthStateMonitor(parentDamagable), smoke, showSmokeWhenDestroyed);
    }

    /// <summary>Stops following the health, which is low again while a used thing is built anew.</summary>
    public void Release()
    {
        _smokeEmitter?.DisposeManagedState();
        _smokeEmitter = null;
    }
}

/// <summary>Lets the smoke follow the health.</summary>
public sealed class SmokeEmitter : IManagedDisposable
{
    private readonly HealthStateMonitor _healthStateMonitor;
    private readonly Smoke _smoke;
    private readonly bool _showSmokeWhenDestroyed;

    public SmokeEmitter(HealthStateMonitor healthStateMonitor, Smoke smoke, bool showSmokeWhenDestroyed)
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

using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Projectiles.Beams;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Properties;

namespace Ironwake.Effects;

/// <summary>Closes the flap when the laser fires, and lets the heat out when it stops.</summary>
public sealed class LaserCooldownEffect : IManagedDisposable
{
    private readonly IBroadcastingProperty<bool> _isLaserFiring;
    private readonly LaserFlapController _laserFlap;
    private readonly IParticleSystemGroup _overheatingSmoke;
    private readonly IDebouncer _laserStoppedDebouncer;
    private bool _isFlapClosed;

    public LaserCooldownEffect(
        IBroadcastingProperty<bool> isLaserFiring,
        LaserFlapController laserFlap,
        IParticleSystemGroup overheatingSmoke,
        IDebouncer laserStoppedDebouncer)
    {
        _isLaserFiring = isLaserFiring;
        _laserFlap = laserFlap;
        _overheatingSmoke = overheatingSmoke;
        _laserStoppedDebouncer = laserStoppedDebouncer;
        _isLaserFiring.ValueChanged += OnFiringChanged;
    }

    public void DisposeManagedState() => _isLaserFiring.ValueChanged -= OnFiringChanged;

    private void OnFiringChanged(object? sender, EventArgs e)
    {
        if (_isLaserFiring.Value == _isFlapClosed)
            return;

        if (_isLaserFiring.Value)
        {
            _isFlapClosed = true;
            _laserFlap.CloseFlap();
        }
        else
        {
            _laserStoppedDebouncer.Debounce(CoolDown);
        }
    }

    private void CoolDown()
    {
        _isFlapClosed = false;
        _laserFlap.OpenFlap();
        _overheatingSmoke.Play();
    }
}

/// <summary>The flap of a laser turret: closed while it fires, open while it cools.</summary>
public sealed class LaserFlapController : SceneComponent
{
    public const string CLOSED_STATE = "ClosedFlap";
    public const string OPENED_STATE = "OpenedFlap";

    public void CloseFlap() => Play(CLOSED_STATE);

    public void OpenFlap() => Play(OPENED_STATE);

    private void Play(string state) => SceneObject.GetRequiredComponent<Animator>().Play(state);
}

/// <summary>Cools a laser turret through a flap, with smoke.</summary>
public sealed class LaserCooldownEffectInitialiser : SceneComponent
{
    public required LaserFlapController Flap { get; init; }

    public required ParticleSystemGroupInitialiser SmokeDischarge { get; init; }

    /// <summary>The flap opens at most once in so many seconds.</summary>
    public float LaserStoppedDebounceTimeInS { get; init; } = 0.5f;

    /// <returns>The effect, which its owner disposes of.</returns>
    public LaserCooldownEffect CreateLaserCooldownEffect(LaserEmitter laserEmitter) => new LaserCooldownEffect(
        laserEmitter.IsLaserFiring,
        Flap,
        SmokeDischarge.CreateParticleSystemGroup(),
        new Debouncer(TimeIW.Instance.TimeSinceGameStartProvider, LaserStoppedDebounceTimeInS));
}

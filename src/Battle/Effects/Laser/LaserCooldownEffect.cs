/*
 * Ties a turret's flap and smoke to its firing state. The constructor subscribes to the property;
 * OnFiringChanged closes the flap at once but leaves the reopening to the debouncer, which is
 * handed CoolDown. DisposeManagedState ends the subscription.
 */
using Ironwake.Effects.ParticleSystems;
using Ironwake.Utils;
using Ironwake.Utils.Properties;

namespace Ironwake.Effects.Laser;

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
        // Both true means the flap is closed already, both false that it is open already.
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
        // Cleared here and not when firing stops: until the debouncer runs this, a new burst finds
        // the flag set and leaves the flap as it is.
        _isFlapClosed = false;
        _laserFlap.OpenFlap();
        _overheatingSmoke.Play();
    }
}

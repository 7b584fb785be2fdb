using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine.Network;
using Ironwake.Projectiles.Spawners.Beams;

namespace Ironwake.PvP.Replication;

/// <summary>Draws a laser's beam on the guest, from its own muzzle to where the host's ends.</summary>
public sealed class PvPLaserEmitter(LaserEmitter laser, BarrelController barrel) : NetComponent
{
    private NetVar<(NetPoint End, bool IsHitting)?> _beam = null!;
    private NetCall<NetPoint> _pulsed = null!;

    protected override void OnCreated() => IsResting = true;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        _beam = registry.Poll<(NetPoint, bool)?>(
            () => laser.IsLaserFiring.Value ? (NetPoint.Of(laser.BeamEnd), laser.IsHitting) : null, _ => IsResting = false);
        _pulsed = registry.ToGuests<NetPoint>(ShowPulse);
        laser.Pulsed += OnPulsed;
    }

    protected override void OnFrame()
    {
        bool isShown = laser.IsLaserFiring.Value;
        if (IsGuest && _beam.Value is var (end, isHitting))
        {
            if (barrel.IsArmed)
                laser.ShowFiring(isShown ? Vector2.Lerp(laser.BeamEnd, end.Value, Smoothing.Share) : end.Value, isHitting);
            return;
        }

        IsResting = true;
        if (isShown)
            laser.StopLaser();
    }

    private void OnPulsed(Vector2 end)
    {
        if (IsHost)
            _pulsed.Send(NetPoint.Of(end));
    }

    private void ShowPulse(NetPoint end)
    {
        if (barrel.IsArmed)
            laser.FireVisualAt(end.Value);
    }
}

using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Projectiles.Beams;

namespace Ironwake.PvP.Replication;

/// <summary>Turns and flashes a barrel on the guest.</summary>
public sealed class PvPBarrelController(BarrelController barrel) : NetComponent
{
    private const float UnnoticedTurnInDegrees = 0.05f;

    private NetVar<int> _angle = null!;

    protected override void OnCreated() => IsResting = true;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        // Whole degrees, so that a barrel that hardly turns costs nothing.
        _angle = registry.Poll(() => (int)MathF.Round(Rotation.ShortestTurn(0, Transform.LocalRotation.Angle)), _ => IsResting = false);
        registry.Poll(() => (byte)barrel.NumOfFlashes).Changed += (_, _) => barrel.Flash();
    }

    protected override void OnFrame()
    {
        Rotation shown = Transform.LocalRotation;
        float turn = IsGuest ? Rotation.ShortestTurn(shown.Angle, _angle.Value) : 0;
        Transform.LocalRotation = shown with { Angle = shown.Angle + turn * Smoothing.Share };
        IsResting = MathF.Abs(turn) < UnnoticedTurnInDegrees;
    }
}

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

/// <summary>Switches an ion beam on the guest, where it finds for itself what it touches.</summary>
public sealed class PvPIonBeamEmitter(IonBeamEmitter ion, BarrelController barrel) : NetComponent
{
    protected override void RegisterNetwork(NetRegistry registry) => registry.Poll(() => ion.IsFiring, Show);

    private void Show(bool isFiring)
    {
        if (isFiring && barrel.IsArmed)
            ion.StartFiring();
        else
            ion.StopFiring();
    }
}

/// <summary>Shows each strike of a coil on the guest.</summary>
public sealed class PvPLightningEmitter(LightningEmitter lightning, BarrelController barrel) : NetComponent
{
    private NetCall<NetPoint> _struck = null!;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        _struck = registry.ToGuests<NetPoint>(ShowStrike);
        lightning.Struck += OnStruck;
    }

    private void OnStruck(Vector2 end)
    {
        if (IsHost)
            _struck.Send(NetPoint.Of(end));
    }

    private void ShowStrike(NetPoint end)
    {
        if (barrel.IsArmed)
            lightning.ShowBeam(end.Value);
    }
}

/// <summary>Hides from the eye that values come only with each tick.</summary>
internal static class Smoothing
{
    private const float RatePerS = 25;

    /// <summary>The share of its way to the host's value that a shown one goes in this frame.</summary>
    public static float Share => MathF.Min(1, RatePerS * GameHost.Current.Clock.DeltaTime);
}

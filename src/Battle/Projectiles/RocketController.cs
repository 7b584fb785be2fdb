using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Movement.Velocity;
using Ironwake.Utils.Factories;

namespace Ironwake.Projectiles;

/// <summary>Climbs, crosses over and comes down where its target was at the launch.</summary>
public sealed class RocketController : GuidedProjectile
{
    private DelayedCall? _exposure;

    protected override void BeginSteering(ProjectileActivationArgs activationArgs)
    {
        ITarget target = activationArgs.Target ?? throw new ArgumentException("A rocket needs a target.", nameof(activationArgs));
        FlyAt(target, Stats.CruisingAltitudeInM);
        if (FactoryProvider.Rules.RocketExposureInS is { } exposureInS)
            _exposure = CallAfter(exposureInS, LeaveSight);
    }

    protected override void OnFlightEnded()
    {
        _exposure?.Cancel();
        base.OnFlightEnded();
    }

    protected override void FlyAt(ITarget target) =>
        FlyAt(target, MissileHijack.CruisingAltitudeAbove(Stats.CruisingAltitudeInM, Body.Position.Y));

    private void FlyAt(ITarget target, float cruisingAltitudeInM)
    {
        Target = target;
        IFlightPointsProvider route = Stats.IsAccurate
            ? FlightPointsProviderFactory.RocketFlightPointsProvider
            : FlightPointsProviderFactory.InaccurateRocketFlightPointsProvider;
        MovementController = new RocketMovementController(Body, MaxVelocity, this, cruisingAltitudeInM, route);
    }
}

using Ironwake.Buildables;
using Ironwake.Movement.Velocity.Homing;
using Ironwake.Projectiles.FlightPoints;

namespace Ironwake.Projectiles;

/// <summary>Climbs, crosses over and comes down where its target was at the launch.</summary>
public sealed class RocketController : GuidedProjectile
{
    public override void Activate(ProjectileActivationArgs activationArgs)
    {
        base.Activate(activationArgs);
        ITarget target = activationArgs.Target ?? throw new ArgumentException("A rocket needs a target.", nameof(activationArgs));
        FlyAt(target, Stats.CruisingAltitudeInM);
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

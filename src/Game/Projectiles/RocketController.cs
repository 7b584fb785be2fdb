using Ironwake.Buildables;
using Ironwake.Movement.Velocity.Homing;
using Ironwake.Projectiles.FlightPoints;

namespace Ironwake.Projectiles;

/// <summary>Climbs, crosses over and comes down where its target was at the launch.</summary>
public sealed class RocketController : GuidedProjectile
{
    // A hijacked rocket climbs a little at least, or it would turn on the spot.
    private const float LeastClimbInM = 0.5f;

    public override void Activate(ProjectileActivationArgs activationArgs)
    {
        base.Activate(activationArgs);
        ITarget target = activationArgs.Target ?? throw new ArgumentException("A rocket needs a target.", nameof(activationArgs));
        FlyAt(target, Stats.CruisingAltitudeInM);
    }

    protected override void FlyAt(ITarget target) =>
        FlyAt(target, MathF.Max(Stats.CruisingAltitudeInM, Body.Position.Y + LeastClimbInM));

    private void FlyAt(ITarget target, float cruisingAltitudeInM)
    {
        Target = target;
        IFlightPointsProvider route = Stats.IsAccurate ? FlightPointsProviders.Rocket : FlightPointsProviders.InaccurateRocket;
        MovementController = new RocketMovementController(Body, MaxVelocity, this, cruisingAltitudeInM, route);
    }
}

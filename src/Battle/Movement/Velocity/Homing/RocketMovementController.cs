using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Engine.Physics;
using Ironwake.Projectiles.FlightPoints;
using Ironwake.Targets.TargetProviders;

namespace Ironwake.Movement.Velocity.Homing;

/// <summary>
/// Flies a route that is planned once, up to a cruising altitude and down to where the target was. It needs a
/// target when it is made.
/// </summary>
public sealed class RocketMovementController : HomingMovementController
{
    private const float CruisingAltitudeMarginProportion = 0.25f;
    private const float MaxSmoothTimeInS = 9;
    private const float LeastSpeedInMPerS = 0.001f;

    private readonly float _marginInM;
    private readonly Queue<Vector2> _flightPoints;
    private Vector2 _currentPoint;

    public RocketMovementController(
        Body rigidBody,
        IVelocityProvider maxVelocityProvider,
        ITargetProvider targetProvider,
        float cruisingAltitudeInM,
        IFlightPointsProvider flightPointsProvider)
        : base(rigidBody, maxVelocityProvider, targetProvider)
    {
        ITarget target = targetProvider.Target
            ?? throw new ArgumentException("A rocket needs a target to plan its route.", nameof(targetProvider));

        _marginInM = cruisingAltitudeInM * CruisingAltitudeMarginProportion;
        Vector2 aimPoint = ClosestPositionFinder.FindPreferredAimOr(target, Position, target.Position);
        _flightPoints = flightPointsProvider.FindFlightPoints(Position, aimPoint, cruisingAltitudeInM);
        _currentPoint = _flightPoints.Dequeue();
    }

    protected override Vector2 FindTargetPosition()
    {
        if (_flightPoints.Count > 0 && Vector2.DistanceSquared(Position, _currentPoint) <= _marginInM * _marginInM)
            _currentPoint = _flightPoints.Dequeue();
        return _currentPoint;
    }

    /// <summary>A slow rocket turns slowly, as one does that has just left its launcher.</summary>
    protected override float FindVelocitySmoothTime()
    {
        float speed = Velocity.Length();
        return speed < LeastSpeedInMPerS ? MaxSmoothTimeInS : Math.Clamp(MaxVelocityInMPerS / speed, 0, MaxSmoothTimeInS);
    }
}

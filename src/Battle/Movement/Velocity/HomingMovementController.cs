using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Engine.Physics;
using Ironwake.Projectiles;
using Ironwake.Targets;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Movement.Velocity;

/// <summary>Flies at full speed towards its target, and straight on without one.</summary>
public class HomingMovementController(
    Body rigidBody, IVelocityProvider maxVelocityProvider, ITargetProvider targetProvider)
    : TargetVelocityMovementController(rigidBody, maxVelocityProvider)
{
    private const float LeastDistanceInM = 0.00001f;

    protected ITarget? Target => targetProvider.Target;

    /// <summary>The way to the point that the last step steered for.</summary>
    protected float DistanceInM { get; private set; }

    protected sealed override Vector2 FindDesiredVelocity()
    {
        Vector2 way = FindTargetPosition() - Position;
        DistanceInM = way.Length();
        return DistanceInM >= LeastDistanceInM && float.IsFinite(DistanceInM)
            ? way / DistanceInM * MaxVelocityInMPerS
            : Velocity;
    }

    /// <summary>The point to steer for; the own position keeps the course.</summary>
    protected virtual Vector2 FindTargetPosition() =>
        Target is { } target && target.IsAlive()
            ? ClosestPositionFinder.FindPreferredAimOr(target, Position, target.Position)
            : Position;
}

/// <summary>
/// Chases its target, but never leaves its zone to do so. Round a target that hovers, or chases it in turn, it could circle
/// for ever: it flies on past it, until it has room for another run.
/// </summary>
public sealed class FighterMovementController(
    Body rigidBody, IVelocityProvider maxVelocityProvider, ITargetProvider targetProvider, Rectangle safeZone)
    : HomingMovementController(rigidBody, maxVelocityProvider, targetProvider)
{
    private const float UsualVelocityInMPerS = 9;
    private const float RunInM = 8;
    private const float HoveringShareOfOwnSpeed = 0.33f;

    /// <summary>The cosine of how far off its course such a target may lie.</summary>
    private const float LeastAlignment = 0.5f;

    private readonly ITargetProvider _fighter = targetProvider;
    private readonly Vector2 _min = new(safeZone.MinX, safeZone.MinY);
    private readonly Vector2 _max = new(safeZone.MaxX, safeZone.MaxY);

    protected override Vector2 FindTargetPosition()
    {
        if (Target is not { } target || !target.IsAlive())
            return Position;

        return Vector2.Clamp(CouldCircleRound(target) ? Position + Velocity : target.Position, _min, _max);
    }

    /// <summary>At twice the speed, the same curve takes four times the force.</summary>
    protected override float FindVelocitySmoothTime()
    {
        float ease = MathF.Min(1, UsualVelocityInMPerS / MaxVelocityInMPerS);
        return MaxVelocitySmoothTimeInS * ease * ease;
    }

    private bool CouldCircleRound(ITarget target)
    {
        Vector2 way = target.Position - Position;
        float distanceInM = way.Length();
        return distanceInM < RunInM
            && (target.Velocity.Length() < HoveringShareOfOwnSpeed * MaxVelocityInMPerS || IsChasedBy(target))
            && Vector2.Dot(way, Velocity) < LeastAlignment * distanceInM * Velocity.Length();
    }

    private bool IsChasedBy(ITarget target) => target is ITargetProvider chaser && chaser.Target == _fighter;
}

/// <summary>Flies to where it will meet its target, and steers harder the nearer it is.</summary>
public sealed class MissileMovementController(
    Body rigidBody, IVelocityProvider maxVelocityProvider, ITargetProvider targetProvider)
    : HomingMovementController(rigidBody, maxVelocityProvider, targetProvider)
{
    // Straight flight has no launch angle that would matter.
    private const float NoAngle = -1;

    private static readonly LinearTargetPositionPredictor Predictor = new();

    protected override Vector2 FindTargetPosition()
    {
        if (Target is not { } target || !target.IsAlive())
            return Position;

        Vector2 hitPoint = ClosestPositionFinder.FindClosestHitPoint(target, Position);
        return Predictor.PredictTargetPosition(Position, hitPoint, target, MaxVelocityInMPerS, NoAngle);
    }

    protected override float FindVelocitySmoothTime() =>
        MathF.Min(MaxVelocitySmoothTimeInS, DistanceInM / MaxVelocityInMPerS);
}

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

using System.Numerics;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Physics;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Movement.Velocity;

/// <summary>
/// Flies round after round from point to point. It sets the body's place and keeps its velocity at zero. The
/// route needs two points at least, one of them for good.
/// </summary>
public sealed class PatrollingMovementController(
    Body rigidBody, IVelocityProvider maxVelocityProvider, IList<PatrolPoint> patrolPoints, float positionEqualityMarginInM)
    : MovementController(maxVelocityProvider)
{
    private const float SmoothTimeInS = 1;

    private PatrolPoint _targetPoint = patrolPoints[0];
    private Vector2 _velocity;

    /// <summary>Raises the whole route, for example to make an aircraft sway.</summary>
    public Func<float>? AltitudeOffsetInM { get; set; }

    /// <summary>How fast the body is being moved, which its own velocity doesn't tell.</summary>
    public override Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = value;
    }

    public override void Activate()
    {
        base.Activate();
        rigidBody.Velocity = Vector2.Zero;
    }

    public override void AdjustVelocity()
    {
        rigidBody.Velocity = Vector2.Zero;

        Vector2 goal = _targetPoint.Position + new Vector2(0, AltitudeOffsetInM?.Invoke() ?? 0);
        if (Vector2.Distance(rigidBody.Position, goal) <= positionEqualityMarginInM)
        {
            ReachTargetPoint();
            return;
        }

        rigidBody.Position = Damping.Approach(
            rigidBody.Position, goal, ref _velocity, SmoothTimeInS, MaxVelocityInMPerS, TimeIW.Instance.DeltaTime);
        HandleDirectionChange(_velocity);
    }

    private void ReachTargetPoint()
    {
        PatrolPoint reached = _targetPoint;
        _targetPoint = patrolPoints[(patrolPoints.IndexOf(reached) + 1) % patrolPoints.Count];
        if (reached.RemoveOnceReached)
            patrolPoints.Remove(reached);
        reached.ActionOnReached();
    }
}

/// <summary>A place that a patrolling thing heads for. Two of them are equal when they are at the same place.</summary>
public sealed class PatrolPoint(Vector2 position, bool removeOnceReached = false, Action? actionOnReached = null)
{
    private static readonly Action Nothing = static () => { };

    public Vector2 Position { get; } = position;

    /// <summary>True for a point that is left out of later rounds.</summary>
    public bool RemoveOnceReached { get; } = removeOnceReached;

    public Action ActionOnReached { get; } = actionOnReached ?? Nothing;

    public override bool Equals(object? obj) => obj is PatrolPoint other && other.Position == Position;

    public override int GetHashCode() => Position.GetHashCode();
}

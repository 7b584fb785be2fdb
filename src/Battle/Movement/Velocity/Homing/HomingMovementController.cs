using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetProviders;

namespace Ironwake.Movement.Velocity.Homing;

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

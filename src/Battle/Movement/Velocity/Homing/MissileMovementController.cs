using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Engine.Physics;
using Ironwake.Movement.Predictors;
using Ironwake.Targets.TargetProviders;

namespace Ironwake.Movement.Velocity.Homing;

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

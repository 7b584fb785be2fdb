using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Movement;

namespace Ironwake.Buildables.Buildings.Turrets.Aiming;

/// <summary>Turns a barrel to where its shot and its target will meet.</summary>
public sealed class BarrelAdjustmentHelper(
    IBarrelController barrelController,
    ITargetPositionPredictor targetPositionPredictor,
    FacingMinRangePositionValidator targetPositionValidator,
    IAngleCalculator angleCalculator,
    IRotationMovementController rotationMovementController,
    AngleLimiter angleLimiter)
{
    /// <summary>Turns the barrel for one step. Nothing is returned when no shot would reach the target.</summary>
    public BarrelAdjustmentResult? AdjustTurretBarrel()
    {
        if (barrelController.Target is not { } target || !target.IsAlive())
            return null;

        Vector2 muzzle = barrelController.ProjectileSpawnerPosition;
        Vector2 predictedPosition = targetPositionPredictor.PredictTargetPosition(
            muzzle,
            ClosestPositionFinder.FindClosestAttackablePosition(target, muzzle),
            target,
            barrelController.ProjectileStats.MaxVelocityInMPerS,
            float.DegreesToRadians(barrelController.BarrelAngleInDegrees));

        if (FindDesiredAngle(muzzle, predictedPosition) is not { } desiredAngle)
            return null;

        float possibleAngle = angleLimiter.LimitAngle(desiredAngle);
        rotationMovementController.AdjustRotation(possibleAngle);

        // A barrel at the end of its arc would only waste its shots.
        if (possibleAngle != desiredAngle)
            return null;

        bool isOnTarget = rotationMovementController.IsOnTarget(desiredAngle);
        return new BarrelAdjustmentResult(isOnTarget, desiredAngle, predictedPosition);
    }

    /// <summary>Whether the barrel could turn to the target and hit it if it lay still.</summary>
    public bool CanHit(ITarget target)
    {
        Vector2 muzzle = barrelController.ProjectileSpawnerPosition;
        return FindDesiredAngle(muzzle, ClosestPositionFinder.FindClosestAttackablePosition(target, muzzle)) is { } angle
            && angleLimiter.LimitAngle(angle) == angle;
    }

    private float? FindDesiredAngle(Vector2 muzzle, Vector2 position)
    {
        bool isMirrored = barrelController.IsSourceMirrored;
        return targetPositionValidator.IsValid(position, muzzle, isMirrored)
            && Vector2.Distance(muzzle, position) <= barrelController.TurretStats.RangeInM
            && new Ballistics(barrelController.ProjectileStats, position - muzzle).IsInReach
                ? angleCalculator.FindDesiredAngle(muzzle, position, isMirrored)
                : null;
    }
}

/// <summary>How a barrel is aimed at a target that it can hit.</summary>
/// <param name="IsOnTarget">Whether the barrel has turned far enough.</param>
public readonly record struct BarrelAdjustmentResult(
    bool IsOnTarget, float DesiredAngleInDegrees, Vector2 PredictedTargetPosition);

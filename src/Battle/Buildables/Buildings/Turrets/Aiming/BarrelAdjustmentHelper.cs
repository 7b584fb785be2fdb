using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine;
using Ironwake.Movement;
using Ironwake.Utils;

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
        bool isMirrored = barrelController.IsSourceMirrored;
        Vector2 predictedPosition = targetPositionPredictor.PredictTargetPosition(
            muzzle,
            ClosestPositionFinder.FindClosestAttackablePosition(target, muzzle),
            target,
            barrelController.ProjectileStats.MaxVelocityInMPerS,
            float.DegreesToRadians(barrelController.BarrelAngleInDegrees));

        if (!targetPositionValidator.IsValid(predictedPosition, muzzle, isMirrored)
            || Vector2.Distance(muzzle, predictedPosition) > barrelController.TurretStats.RangeInM
            || !new Ballistics(barrelController.ProjectileStats, predictedPosition - muzzle).IsInReach
            || angleCalculator.FindDesiredAngle(muzzle, predictedPosition, isMirrored) is not { } desiredAngle)
        {
            return null;
        }

        float possibleAngle = angleLimiter.LimitAngle(desiredAngle);
        rotationMovementController.AdjustRotation(possibleAngle);

        // A barrel at the end of its arc would only waste its shots.
        if (possibleAngle != desiredAngle)
            return null;

        bool isOnTarget = rotationMovementController.IsOnTarget(desiredAngle);
        return new BarrelAdjustmentResult(isOnTarget, desiredAngle, predictedPosition);
    }
}

/// <summary>How a barrel is aimed at a target that it can hit.</summary>
/// <param name="IsOnTarget">Whether the barrel has turned far enough.</param>
public readonly record struct BarrelAdjustmentResult(
    bool IsOnTarget, float DesiredAngleInDegrees, Vector2 PredictedTargetPosition);

/// <summary>Refuses places that are behind a barrel or too near to it. A dummy accepts any place.</summary>
public sealed class FacingMinRangePositionValidator(float minRangeInM, bool isDummy)
{
    public bool IsValid(Vector2 targetPosition, Vector2 sourcePosition, bool isSourceMirrored) =>
        isDummy
        || Vector2.Distance(targetPosition, sourcePosition) >= minRangeInM
        && Helper.IsFacingTarget(targetPosition, sourcePosition, isSourceMirrored);
}

/// <summary>Keeps a barrel within its arc, given in degrees from -180 to 180.</summary>
/// <param name="mount">What the arc turns with, such as a fighter's nose. Without one it lies around the horizon.</param>
public sealed class AngleLimiter(float minAngle, float maxAngle, Transform? mount = null)
{
    /// <summary>The nearest angle within the arc, from 0 up to 360.</summary>
    public float LimitAngle(float desiredAngleInDegrees)
    {
        float middle = mount?.EulerAngles.Z ?? 0;
        float turn = Rotation.Normalise(desiredAngleInDegrees - middle);
        float signed = turn > 180 ? turn - 360 : turn;
        float limited = Math.Clamp(signed, minAngle, maxAngle);
        return Rotation.Normalise(limited == signed ? desiredAngleInDegrees : middle + limited);
    }
}

using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Movement.Predictors;

/// <summary>Aims at where the target will be when the shot arrives, if it keeps its velocity.</summary>
public abstract class TargetPositionPredictor : ITargetPositionPredictor
{
    public Vector2 PredictTargetPosition(
        Vector2 sourcePosition,
        Vector2 currentTargetPosition,
        ITarget target,
        float projectileVelocityInMPerS,
        float currentAngleInRadians)
    {
        if (!target.IsAlive())
            return currentTargetPosition;

        Vector2 velocity = target.Velocity;
        float timeToTargetInS = EstimateTimeToTarget(
            currentTargetPosition - sourcePosition, velocity, projectileVelocityInMPerS, currentAngleInRadians);
        return currentTargetPosition + timeToTargetInS * velocity;
    }

    /// <summary>The seconds until the shot arrives, or 0 if it never does as things are.</summary>
    /// <param name="way">From the muzzle to where the target is now.</param>
    protected abstract float EstimateTimeToTarget(
        Vector2 way, Vector2 targetVelocity, float projectileVelocityInMPerS, float currentAngleInRadians);
}

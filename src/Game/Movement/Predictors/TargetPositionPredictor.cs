using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Movement.Predictors;

/// <summary>Aims at where the target will be when the shot arrives, if it keeps its velocity.</summary>
public abstract class TargetPositionPredictor : ITargetPositionPredictor
{
    /// <summary>Stands for a shot that never arrives. The predicted place is then out of any range.</summary>
    protected const float NeverInS = float.MaxValue;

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

    /// <param name="way">From the muzzle to where the target is now.</param>
    protected abstract float EstimateTimeToTarget(
        Vector2 way, Vector2 targetVelocity, float projectileVelocityInMPerS, float currentAngleInRadians);
}

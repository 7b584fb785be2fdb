using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Movement.Predictors;

/// <summary>Finds where to aim so that shot and target meet.</summary>
public interface ITargetPositionPredictor
{
    Vector2 PredictTargetPosition(
        Vector2 sourcePosition,
        Vector2 currentTargetPosition,
        ITarget target,
        float projectileVelocityInMPerS,
        float currentAngleInRadians);
}

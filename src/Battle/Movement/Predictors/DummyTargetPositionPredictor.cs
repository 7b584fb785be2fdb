using System.Numerics;
using Ironwake.Buildables;

namespace Ironwake.Movement.Predictors;

/// <summary>Aims at where the target is.</summary>
public sealed class DummyTargetPositionPredictor : ITargetPositionPredictor
{
    public Vector2 PredictTargetPosition(
        Vector2 sourcePosition,
        Vector2 currentTargetPosition,
        ITarget target,
        float projectileVelocityInMPerS,
        float currentAngleInRadians) => currentTargetPosition;
}

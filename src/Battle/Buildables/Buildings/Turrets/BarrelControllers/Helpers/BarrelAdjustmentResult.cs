using System.Numerics;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.Helpers;

/// <summary>How a barrel is aimed at a target that it can hit.</summary>
/// <param name="IsOnTarget">Whether the barrel has turned far enough.</param>
public readonly record struct BarrelAdjustmentResult(
    bool IsOnTarget, float DesiredAngleInDegrees, Vector2 PredictedTargetPosition);

using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Movement.Rotation;

/// <summary>Turns something the shorter way round, at a limited speed.</summary>
public sealed class RotationMovementController(
    ITransform transform, IDeltaTimeProvider deltaTimeProvider, float rotateSpeedInDegreesPerS)
    : IRotationMovementController
{
    private const float RotationEqualityMarginInDegrees = 1;

    public bool IsOnTarget(float desiredAngleInDegrees) =>
        MathF.Abs(FindTurn(desiredAngleInDegrees)) < RotationEqualityMarginInDegrees;

    public void AdjustRotation(float desiredAngleInDegrees)
    {
        float longest = rotateSpeedInDegreesPerS * deltaTimeProvider.DeltaTime;
        transform.Rotate(Math.Clamp(FindTurn(desiredAngleInDegrees), -longest, longest));
    }

    private float FindTurn(float desiredAngleInDegrees) =>
        Engine.Rotation.ShortestTurn(transform.EulerAngles.Z, desiredAngleInDegrees);
}

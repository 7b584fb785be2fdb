namespace Ironwake.Movement.Rotation;

/// <summary>Never turns anything; it is on target always or never.</summary>
public sealed class DummyRotationMovementController(bool isOnTarget) : IRotationMovementController
{
    public bool IsOnTarget(float desiredAngleInDegrees) => isOnTarget;

    public void AdjustRotation(float desiredAngleInDegrees) { }
}

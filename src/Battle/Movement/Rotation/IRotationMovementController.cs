namespace Ironwake.Movement.Rotation;

/// <summary>Turns something towards an angle, in degrees.</summary>
public interface IRotationMovementController
{
    bool IsOnTarget(float desiredAngleInDegrees);

    void AdjustRotation(float desiredAngleInDegrees);
}

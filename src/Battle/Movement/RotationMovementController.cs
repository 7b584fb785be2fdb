using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Movement;

/// <summary>Turns something towards an angle, in degrees.</summary>
public interface IRotationMovementController
{
    bool IsOnTarget(float desiredAngleInDegrees);

    void AdjustRotation(float desiredAngleInDegrees);
}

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
        Rotation.ShortestTurn(transform.EulerAngles.Z, desiredAngleInDegrees);
}

/// <summary>Never turns anything; it is on target always or never.</summary>
public sealed class DummyRotationMovementController(bool isOnTarget) : IRotationMovementController
{
    public bool IsOnTarget(float desiredAngleInDegrees) => isOnTarget;

    public void AdjustRotation(float desiredAngleInDegrees) { }
}

/// <summary>Turns its object to an angle once it is started, like the halves of a silo's lid.</summary>
public class RotatingController : SceneComponent
{
    private IRotationMovementController? _rotationController;
    private float _targetAngleInDegrees;
    private bool _isTurning;
    private bool _hasReachedDesiredAngle;

    public event EventHandler? ReachedDesiredAngle;

    public void Initialise(float rotateSpeedInDegreesPerS, float targetAngleInDegrees)
    {
        _rotationController =
            new RotationMovementController(new TransformIW(Transform), TimeIW.Instance, rotateSpeedInDegreesPerS);
        _targetAngleInDegrees = targetAngleInDegrees;
        _isTurning = false;
        _hasReachedDesiredAngle = false;
    }

    public void StartRotating() => _isTurning = true;

    protected override void OnStep()
    {
        if (!_isTurning || _rotationController is null)
            return;

        if (!_rotationController.IsOnTarget(_targetAngleInDegrees))
        {
            _rotationController.AdjustRotation(_targetAngleInDegrees);
        }
        else if (!_hasReachedDesiredAngle)
        {
            _hasReachedDesiredAngle = true;
            ReachedDesiredAngle?.Invoke(this, EventArgs.Empty);
        }
    }
}

/// <summary>Spins something without end. Its owner calls it in each physics step.</summary>
public sealed class ConstantRotationController(float rotateSpeedInDegreesPerS, Transform transform)
{
    public void Rotate() => transform.Rotate(rotateSpeedInDegreesPerS * TimeIW.Instance.DeltaTime);
}

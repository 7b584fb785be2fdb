using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Movement.Rotation;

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

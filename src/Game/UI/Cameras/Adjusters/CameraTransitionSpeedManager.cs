namespace Ironwake.UI.Cameras.Adjusters;

/// <summary>Knows how gently the camera moves at present.</summary>
public class CameraTransitionSpeedManager
{
    private readonly float _normalSmoothTime;
    private readonly float _slowSmoothTime;

    public CameraTransitionSpeedManager(float normalSmoothTime, float slowSmoothTime)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(normalSmoothTime);
        ArgumentOutOfRangeException.ThrowIfNegative(slowSmoothTime);
        _normalSmoothTime = normalSmoothTime;
        _slowSmoothTime = slowSmoothTime;
        SmoothTime = normalSmoothTime;
    }

    /// <summary>About the seconds in which the camera covers most of its way.</summary>
    public float SmoothTime { get; private set; }

    public virtual void SetNormalTransitionSpeed() => SmoothTime = _normalSmoothTime;

    public virtual void SetSlowTransitionSpeed() => SmoothTime = _slowSmoothTime;
}

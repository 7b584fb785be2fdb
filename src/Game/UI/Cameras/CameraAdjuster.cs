using System.Numerics;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.Cameras;

/// <summary>Moves the camera towards the target of whoever has it.</summary>
public abstract class CameraAdjuster(CompositeCameraTargetProvider cameraTargetProvider)
{
    /// <summary>Raised in every call that finds the camera on its target.</summary>
    public event EventHandler? CompletedAdjustment;

    protected CompositeCameraTargetProvider CameraTargetProvider { get; } = cameraTargetProvider;

    /// <summary>To be called each frame.</summary>
    public abstract void AdjustCamera();

    protected void InvokeCompletedAdjustmentEvent() => CompletedAdjustment?.Invoke(this, EventArgs.Empty);
}

/// <summary>Puts the camera on its target at once.</summary>
public sealed class InstantCameraAdjuster(CompositeCameraTargetProvider cameraTargetProvider, ICamera camera)
    : CameraAdjuster(cameraTargetProvider)
{
    public override void AdjustCamera()
    {
        if (CameraTargetProvider.Target is not { } target)
            return;
        camera.Position = target.Position;
        camera.OrthographicSize = target.OrthographicSize;
        InvokeCompletedAdjustmentEvent();
    }
}

/// <summary>Eases the camera's size and position, each for itself.</summary>
public sealed class SmoothCameraAdjuster(
    CompositeCameraTargetProvider cameraTargetProvider, SmoothZoomAdjuster zoomAdjuster,
    SmoothPositionAdjuster positionAdjuster) : CameraAdjuster(cameraTargetProvider)
{
    public override void AdjustCamera()
    {
        if (CameraTargetProvider.Target is not { } target)
            return;
        bool reachedSize = zoomAdjuster.AdjustZoom(target.OrthographicSize);
        bool reachedPosition = positionAdjuster.AdjustPosition(target.Position);
        if (reachedSize && reachedPosition)
            InvokeCompletedAdjustmentEvent();
    }
}

/// <summary>Eases the camera's position.</summary>
public sealed class SmoothPositionAdjuster(ICamera camera, ITime time, CameraTransitionSpeedManager smoothTimeProvider)
{
    public const float POSITION_EQUALITY_MARGIN = 0.1f;

    private Spring _spring;

    /// <returns>Whether the camera had arrived before the call.</returns>
    public bool AdjustPosition(Vector3 targetPosition)
    {
        Vector3 position = camera.Position;
        bool isThere = Vector3.Distance(position, targetPosition) < POSITION_EQUALITY_MARGIN;
        camera.Position = isThere
            ? targetPosition
            : _spring.Step(position, targetPosition, smoothTimeProvider.SmoothTime, time.UnscaledDeltaTime);
        return isThere;
    }
}

/// <summary>Eases the camera's size.</summary>
public sealed class SmoothZoomAdjuster(ICamera camera, ITime time, CameraTransitionSpeedManager smoothTimeProvider)
{
    public const float ORTHOGRAPHIC_SIZE_EQUALITY_MARGIN = 0.1f;

    private Spring _spring;

    /// <returns>Whether the camera had arrived before the call.</returns>
    public bool AdjustZoom(float targetOrthographicSize)
    {
        float size = camera.OrthographicSize;
        bool isThere = MathF.Abs(size - targetOrthographicSize) < ORTHOGRAPHIC_SIZE_EQUALITY_MARGIN;
        camera.OrthographicSize = isThere
            ? targetOrthographicSize
            : _spring.Step(
                new Vector3(size, 0, 0), new Vector3(targetOrthographicSize, 0, 0), smoothTimeProvider.SmoothTime,
                time.UnscaledDeltaTime).X;
        return isThere;
    }
}

/// <summary>
/// Pulls a value to its target as a critically damped spring does: as fast as can be without swinging past it. Keep it
/// from step to step, for it remembers the speed.
/// </summary>
internal struct Spring
{
    /// <summary>Units a second.</summary>
    private const float MAX_SPEED = 1000;

    private const float SHORTEST_SMOOTH_TIME_IN_S = 0.0001f;

    private Vector3 _velocity;

    /// <param name="smoothTimeInS">About the time in which most of the way is covered.</param>
    public Vector3 Step(Vector3 current, Vector3 target, float smoothTimeInS, float deltaTime)
    {
        if (deltaTime <= 0)
            return current;

        smoothTimeInS = MathF.Max(smoothTimeInS, SHORTEST_SMOOTH_TIME_IN_S);
        float stiffness = 2 / smoothTimeInS;
        float decay = MathF.Exp(-stiffness * deltaTime);

        // A target that is too far away pulls as if it were nearer.
        Vector3 offset = Shorten(current - target, MAX_SPEED * smoothTimeInS);
        Vector3 pull = (_velocity + stiffness * offset) * deltaTime;
        Vector3 next = current - offset + (offset + pull) * decay;
        _velocity = (_velocity - stiffness * pull) * decay;

        bool isPast = Vector3.Dot(target - current, next - target) > 0;
        if (!isPast)
            return next;
        _velocity = Vector3.Zero;
        return target;
    }

    private static Vector3 Shorten(Vector3 vector, float greatestLength)
    {
        float length = vector.Length();
        return length > greatestLength ? vector * (greatestLength / length) : vector;
    }
}

/// <summary>Knows how gently the camera moves at present.</summary>
public sealed class CameraTransitionSpeedManager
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

    public void SetNormalTransitionSpeed() => SmoothTime = _normalSmoothTime;

    public void SetSlowTransitionSpeed() => SmoothTime = _slowSmoothTime;
}

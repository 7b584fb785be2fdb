using Ironwake.UI.Cameras.Targets.Providers;

namespace Ironwake.UI.Cameras.Adjusters;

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

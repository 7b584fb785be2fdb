using Ironwake.UI.Cameras.Adjusters;

namespace Ironwake.Tutorial.Steps.Waits;

/// <summary>Waits until the camera has arrived.</summary>
public sealed class CameraAdjustmentWaitStep(TutorialStepArgs args, CameraAdjuster cameraAdjuster) : TutorialStep(args)
{
    protected override void OnStarted() => cameraAdjuster.CompletedAdjustment += OnCompletedAdjustment;

    private void OnCompletedAdjustment(object? sender, EventArgs e)
    {
        cameraAdjuster.CompletedAdjustment -= OnCompletedAdjustment;
        OnCompleted();
    }
}

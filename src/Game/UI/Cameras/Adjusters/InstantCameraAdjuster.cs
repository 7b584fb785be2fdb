/*
 * Copies the target's position and size to the camera with no easing, so each call that has a
 * target also raises the completion event.
 */
using Ironwake.UI.Cameras.Targets.Providers;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Adjusters;

/// <summary>Puts the camera on its target at once.</summary>
public sealed class InstantCameraAdjuster(CompositeCameraTargetProvider cameraTargetProvider, ICamera camera)
    : CameraAdjuster(cameraTargetProvider)
{
    public override void AdjustCamera()
    {
        // Without a target the camera stays put and no event is raised.
        if (CameraTargetProvider.Target is not { } target)
            return;
        camera.Position = target.Position;
        camera.OrthographicSize = target.OrthographicSize;
        InvokeCompletedAdjustmentEvent();
    }
}

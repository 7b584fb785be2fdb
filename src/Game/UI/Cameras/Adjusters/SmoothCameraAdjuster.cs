/*
 * Hands the target's size and position to two separate easers and raises the completion event once
 * both report arrival in the same call.
 */
using Ironwake.UI.Cameras.Targets.Providers;

namespace Ironwake.UI.Cameras.Adjusters;

/// <summary>Eases the camera's size and position, each for itself.</summary>
public sealed class SmoothCameraAdjuster(
    CompositeCameraTargetProvider cameraTargetProvider, SmoothZoomAdjuster zoomAdjuster,
    SmoothPositionAdjuster positionAdjuster) : CameraAdjuster(cameraTargetProvider)
{
    public override void AdjustCamera()
    {
        if (CameraTargetProvider.Target is not { } target)
            return;
        // Both easers must run in each call; joining the calls with && would hold the position
        // still until the size had arrived.
        bool reachedSize = zoomAdjuster.AdjustZoom(target.OrthographicSize);
        bool reachedPosition = positionAdjuster.AdjustPosition(target.Position);
        if (reachedSize && reachedPosition)
            InvokeCompletedAdjustmentEvent();
    }
}

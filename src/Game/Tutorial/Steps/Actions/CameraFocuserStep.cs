using Ironwake.UI.Cameras;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Sends the camera on its way, and doesn't wait for it.</summary>
public sealed class CameraFocuserStep(TutorialStepArgs args, ICameraFocuser cameraFocuser, CameraFocuserTarget target) : ActionStep(args)
{
    protected override void Act()
    {
        Action focus = target switch
        {
            CameraFocuserTarget.PlayerCruiser => cameraFocuser.FocusOnLeftCruiser,
            CameraFocuserTarget.AICruiser => cameraFocuser.FocusOnRightCruiser,
            CameraFocuserTarget.AICruiserNavalFactory => cameraFocuser.FocusOnRightNavalFactory,
            CameraFocuserTarget.MidLeft => cameraFocuser.FocusMidLeft,
            CameraFocuserTarget.Overview => cameraFocuser.FocusOnOverview,
            _ => throw new ArgumentException($"The camera has no view {target}."),
        };
        focus();
    }
}

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>The views to which the tutorial takes the camera.</summary>
public enum CameraFocuserTarget
{
    PlayerCruiser,
    AICruiser,
    AICruiserNavalFactory,
    MidLeft,
    Overview,
}

namespace Ironwake.UI.Cameras;

/// <summary>Where the camera goes on to after the overview.</summary>
internal enum IndirectFocusTarget
{
    None = 0,
    PlayerCruiser = 1,
    AICruiser = 2,
}

namespace Ironwake.UI.Cameras.Targets.Providers;

/// <summary>Who takes the camera from whom.</summary>
public static class CameraTargetPriorities
{
    /// <summary>Buttons, hotkeys and the tutorial; also where the player last left the camera.</summary>
    public const int Default = 1;

    public const int EdgeScrolling = 2;
    public const int Swipe = 3;
    public const int PinchZoom = 4;
    public const int ScrollWheel = 5;

    /// <summary>The end of a cruiser, from which nothing takes the camera away.</summary>
    public const int Trump = 6;
}

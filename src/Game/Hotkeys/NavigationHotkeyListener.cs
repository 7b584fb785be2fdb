using Ironwake.UI.Cameras;

namespace Ironwake.Hotkeys;

/// <summary>Moves the camera. The keys lie as the buttons do, so the first always shows the left cruiser, whoever commands it.</summary>
public sealed class NavigationHotkeyListener : HotkeyListener
{
    public NavigationHotkeyListener(IHotkeyDetector hotkeyDetector, ICameraFocuser cameraFocuser) : base(hotkeyDetector)
    {
        Bind(Hotkey.PlayerCruiser, cameraFocuser.FocusOnLeftCruiser);
        Bind(Hotkey.Overview, cameraFocuser.FocusOnOverview);
        Bind(Hotkey.EnemyCruiser, cameraFocuser.FocusOnRightCruiser);
    }
}

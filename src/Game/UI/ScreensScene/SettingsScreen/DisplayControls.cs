/*
 * Reads resolution and window mode from three controls and copies them into the settings when
 * Store is called.
 */
using System.Numerics;
using Ironwake.Data.Settings;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>The three controls that together say how the game is shown.</summary>
public sealed record DisplayControls(ResolutionDropdown ResolutionDropdown, ToggleController FullScreen, ToggleController Borderless)
{
    private static readonly Vector2 SmallestResolution = new(640, 360);

    /// <summary>
    /// Fractions are cut off, as in the entry's text, and each axis is then raised on its own:
    /// 1920.7 by 300 gives 1920 by 360.
    /// </summary>
    public Vector2 Resolution => Vector2.Max(Vector2.Truncate(ResolutionDropdown.Resolution), SmallestResolution);

    /// <summary>With both toggles on, full screen wins.</summary>
    public ScreenDisplayMode Mode =>
        FullScreen.IsChecked.Value ? ScreenDisplayMode.FullScreen
        : Borderless.IsChecked.Value ? ScreenDisplayMode.BorderlessWindow
        : ScreenDisplayMode.Windowed;

    public void Store(SettingsManager settings)
    {
        settings.Resolution = Resolution;
        settings.DisplayMode = Mode;
        settings.FullScreen = Mode == ScreenDisplayMode.BorderlessWindow;
    }
}

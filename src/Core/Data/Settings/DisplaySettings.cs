using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Data.Settings;

/// <summary>Makes the window what the settings say.</summary>
public static class DisplaySettings
{
    /// <summary>What a window leaves of its height for its title bar and the desktop's own.</summary>
    private const float FRAME_SHARE = 0.06f;

    public static void ApplyTo(this SettingsManager settings, IWindow window)
    {
        // It may have been chosen on a larger display, and would leave buttons beyond the edges of this one.
        Vector2 size = Vector2.Min(settings.Resolution, window.DisplaySize);
        (int width, int height) = ((int)size.X, (int)size.Y);
        WindowMode mode = settings.DisplayMode switch
        {
            ScreenDisplayMode.FullScreen => WindowMode.Exclusive,
            ScreenDisplayMode.BorderlessWindow => WindowMode.Borderless,
            ScreenDisplayMode.Windowed => WindowMode.Windowed,
            _ => throw new InvalidOperationException($"There is no display mode {settings.DisplayMode}."),
        };
        window.Show(mode, width, mode == WindowMode.Windowed ? height - (int)(height * FRAME_SHARE) : height);
        window.HasVerticalSync = settings.VSync;
    }
}

/// <summary>How the game fills the screen. The numbers are part of the saved game.</summary>
public enum ScreenDisplayMode
{
    FullScreen = 0,
    BorderlessWindow = 1,
    Windowed = 2,
}

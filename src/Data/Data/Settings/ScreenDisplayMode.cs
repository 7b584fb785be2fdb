namespace Ironwake.Data.Settings;

/// <summary>How the game fills the screen. The numbers are part of the saved game.</summary>
public enum ScreenDisplayMode
{
    FullScreen = 0,
    BorderlessWindow = 1,
    Windowed = 2,
}

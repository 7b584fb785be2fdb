using System.Numerics;

namespace Ironwake.Engine;

public enum WindowMode
{
    /// <summary>The game has the screen to itself, at the resolution that it asks for.</summary>
    Exclusive,

    /// <summary>A window without a frame that covers the screen.</summary>
    Borderless,

    Windowed,
}

/// <summary>The window around the game, as far as the game may change it.</summary>
public interface IWindow
{
    WindowMode Mode { get; }

    bool HasVerticalSync { get; set; }

    bool ShowsCursor { get; set; }

    /// <summary>The size in pixels of the screen that the window is on.</summary>
    Vector2 DisplaySize { get; }

    /// <summary>What the system's clipboard holds as text; empty if there is none.</summary>
    string ClipboardText { get; set; }

    /// <summary>
    /// Asks for a mode and a size in pixels. The picture follows on a later frame, when
    /// <see cref="GameScreen.Resized"/> tells what the system made of it.
    /// </summary>
    void Show(WindowMode mode, int width, int height);

    /// <summary>Shows a web page in the player's browser. Anything else, or a failure, is a line in the log.</summary>
    void OpenLink(string link);
}

/// <summary>Stands in where there is no window: it keeps what it is given, and the picture gets its size at once.</summary>
public sealed class NoWindow(GameScreen screen) : IWindow
{
    public WindowMode Mode { get; private set; } = WindowMode.Windowed;

    public bool HasVerticalSync { get; set; }

    public bool ShowsCursor { get; set; } = true;

    public Vector2 DisplaySize { get; init; } = GameScreen.DesignSize;

    public string ClipboardText { get; set; } = "";

    public string? OpenedLink { get; private set; }

    public void Show(WindowMode mode, int width, int height)
    {
        Mode = mode;
        screen.Resize(new(width, height));
    }

    public void OpenLink(string link) => OpenedLink = link;
}

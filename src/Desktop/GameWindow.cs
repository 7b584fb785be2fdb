using System.ComponentModel;
using System.Diagnostics;
using System.Numerics;
using Ironwake.Engine;
using Raylib_cs;

namespace Ironwake.Desktop;

/// <summary>The window on the desktop: tells the host of its size and state and changes them when the game asks.</summary>
internal sealed class GameWindow : IWindow, IDisposable
{
    public const string CannotOpen = "No window can be opened: there is no screen, or it lacks OpenGL 3.3.";

    private const int SmallestWidth = 640;
    private const int SmallestHeight = 360;

    private readonly GameHost _host;

    /// <summary>Opens the window, or throws if the machine can't show one.</summary>
    public GameWindow(GameHost host, int width, int height)
    {
        _host = host;
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width, height, "Ironwake");
        if (!Raylib.IsWindowReady())
            throw new PlatformNotSupportedException(CannotOpen);

        FitToMonitor(width, height);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        Raylib.SetExitKey(KeyboardKey.Null);
        host.Window = this;
        ReportState();
    }

    public WindowMode Mode { get; private set; } = WindowMode.Windowed;

    public bool HasVerticalSync
    {
        get => Raylib.IsWindowState(ConfigFlags.VSyncHint);
        set
        {
            if (value)
                Raylib.SetWindowState(ConfigFlags.VSyncHint);
            else
                Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        }
    }

    public Vector2 DisplaySize
    {
        get
        {
            int monitor = Raylib.GetCurrentMonitor();
            return new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        }
    }

    public string ClipboardText
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public void Show(WindowMode mode, int width, int height)
    {
        if (mode != Mode)
            Leave(Mode);

        switch (mode)
        {
            case WindowMode.Exclusive:
                Raylib.SetWindowSize(width, height);
                if (!Raylib.IsWindowFullscreen())
                    Raylib.ToggleFullscreen();
                break;
            case WindowMode.Borderless:
                if (Mode != mode)
                    Raylib.ToggleBorderlessWindowed();
                break;
            case WindowMode.Windowed:
                PutInMiddle(new Vector2(width, height));
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(mode), mode, null);
        }

        Mode = mode;
    }

    public void OpenLink(string link)
    {
        // The system would as readily start a program or open a file.
        if (!Uri.TryCreate(link, UriKind.Absolute, out Uri? page) || page.Scheme is not ("https" or "http"))
        {
            Log.Warning($"\"{link}\" is no web page.");
            return;
        }

        try
        {
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception exception)
        {
            Log.Warning($"No browser opens {page.Host}: {exception.Message}");
        }
    }

    /// <summary>Passes on what has happened to the window since the last call.</summary>
    public void ReportState()
    {
        bool isMinimised = IsMinimised;
        _host.SetPaused(isMinimised);
        Vector2 size = new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        // A minimised window may say that it has no size; the game's layout is kept for its return.
        if (!isMinimised && size is { X: > 0, Y: > 0 })
            _host.Screen.Resize(size);

        if (Raylib.WindowShouldClose())
            _host.RequestQuit();
    }

    public void Dispose() => Raylib.CloseWindow();

    private void FitToMonitor(int width, int height)
    {
        const float ShareOfMonitor = 0.9f;
        Vector2 most = DisplaySize;
        if (most is not { X: > 0, Y: > 0 } || width <= most.X && height <= most.Y)
            return;

        PutInMiddle(most * ShareOfMonitor);
    }

    private void PutInMiddle(Vector2 size)
    {
        Vector2 room = Vector2.Max(DisplaySize - size, Vector2.Zero);
        Vector2 corner = Raylib.GetMonitorPosition(Raylib.GetCurrentMonitor()) + room / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    private static void Leave(WindowMode mode)
    {
        if (mode == WindowMode.Exclusive)
            Raylib.ToggleFullscreen();
        else if (mode == WindowMode.Borderless)
            Raylib.ToggleBorderlessWindowed();
    }
}

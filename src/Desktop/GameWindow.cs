using System.ComponentModel;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ironwake.Engine;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Ironwake.Desktop;

/// <summary>The window on the desktop: tells the host what happens to it and in it, and changes when the game asks.</summary>
/// <remarks>The game counts pixels; on a dense screen the system may count larger units.</remarks>
internal sealed unsafe class GameWindow : IWindow, IDisposable
{
    private const string Title = "Ironwake";
    private const int StencilBits = 8;
    private const int SmallestWidth = 640;
    private const int SmallestHeight = 360;

    /// <summary>How much of the desktop a window takes that would be larger than it.</summary>
    private const float ShareOfDesktop = 0.9f;

    private static GameWindow? _current;

    private readonly GameHost _host;
    private readonly InputReader _input;
    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private Task<byte[]>? _icon = Task.Run(WindowIcon.Paint);

    /// <summary>Opens the window, or throws a <see cref="NoScreenException"/>.</summary>
    public GameWindow(GameHost host, int width, int height)
    {
        _host = host;
        _input = new InputReader(host.Input, host.Screen);
        StartLibrary();
        Vector2 size = FindOpeningSize(new Vector2(width, height));
        _window = SDL_CreateWindow(
            Title, (int)size.X, (int)size.Y,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        _context = _window is null ? null : SDL_GL_CreateContext(_window);

        // Windows without a graphics card's driver doesn't refuse, but hands out OpenGL 1.1.
        if (_context is null || SDL_GL_GetProcAddress("glGenVertexArrays") == 0)
            throw new NoScreenException(SDL_GetError());

        Graphics = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        SDL_SetWindowMinimumSize(_window, SmallestWidth, SmallestHeight);
        HasVerticalSync = false;
        host.Window = this;
        ReportSize();
        _current = this;
        SDL_AddEventWatch(&FollowHeldWindow, 0);
    }

    /// <summary>
    /// Called again and again while the player holds the window's edge or title bar, where the system doesn't return from
    /// <see cref="ReportEvents"/> until they let go.
    /// </summary>
    public Action? Held { get; set; }

    /// <summary>Draws into the window.</summary>
    public GL Graphics { get; }

    public bool HasVerticalSync
    {
        get;
        set
        {
            field = value;
            SDL_GL_SetSwapInterval(value ? 1 : 0);
        }
    }

    public string ClipboardText
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool ShowsCursor
    {
        get => SDL_CursorVisible();
        set => _ = value ? SDL_ShowCursor() : SDL_HideCursor();
    }

    public bool IsMinimised => (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    public WindowMode Mode { get; private set; } = WindowMode.Windowed;

    public Vector2 DisplaySize
    {
        get
        {
            SDL_DisplayMode* desktop = SDL_GetDesktopDisplayMode(Display);
            return desktop is null ? _host.Screen.Size : Vector2.Round(new Vector2(desktop->w, desktop->h) * desktop->pixel_density);
        }
    }

    /// <summary>Whether a Wayland desktop shows the window through an X server.</summary>
    private static bool IsUnderXwayland =>
        SDL_GetCurrentVideoDriver() == "x11" && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is not null;

    private SDL_DisplayID Display => SDL_GetDisplayForWindow(_window);

    private Vector2 SizeInPixels
    {
        get
        {
            int width = 0, height = 0;
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            return new Vector2(width, height);
        }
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

    /// <summary>Passes on what has happened since the last call.</summary>
    public void ReportEvents()
    {
        SetIconOncePainted();
        FollowTyping();
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            if (happened.Type == SDL_EventType.SDL_EVENT_QUIT)
                _host.RequestQuit();
            else if (happened.Type is SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST)
                _host.ReportFocus(happened.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
            else if (happened.Type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST)
                ReportSize();
            _input.Read(happened);
        }

        _host.SetPaused(IsMinimised);
    }

    /// <summary>Shows what has been drawn.</summary>
    public void ShowPicture() => SDL_GL_SwapWindow(_window);

    public void Dispose()
    {
        _current = null;
        _host.Window = new NoWindow(_host.Screen);
        Graphics.Dispose();
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_Quit();
    }

    public void Show(WindowMode mode, int width, int height)
    {
        switch (mode)
        {
            case WindowMode.Exclusive:
                SDL_DisplayMode closest;
                bool isOffered = SDL_GetClosestFullscreenDisplayMode(Display, width, height, 0, false, &closest);
                FillScreen(isOffered ? &closest : null);
                break;
            case WindowMode.Borderless:
                FillScreen(null);
                break;
            case WindowMode.Windowed:
                PutInMiddle(new Vector2(width, height));
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(mode), mode, null);
        }

        Mode = mode;
    }

    private static void StartLibrary()
    {
        // Signals are the business of QuitSignals, and the click that brings the window to the front counts too.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetAppMetadataProperty(SDL_PROP_APP_METADATA_NAME_STRING, Title);

        // Wayland can't be there without this folder, and its library would complain on the terminal.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoScreenException(SDL_GetError());

        // The library's last resort would run the game where nobody sees it.
        if (SDL_GetCurrentVideoDriver() is "offscreen" or "dummy")
            throw new NoScreenException("No desktop answers");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool FollowHeldWindow(nint unused, SDL_Event* happened)
    {
        const int WhileHeld = 1;
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == WhileHeld && _current is { } window)
        {
            window.ReportSize();
            window.Held?.Invoke();
        }

        return true;
    }

    private static Vector2 FindOpeningSize(Vector2 wanted)
    {
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        SDL_Rect bounds;
        if (!SDL_GetDisplayBounds(display, &bounds))
            return wanted;

        Vector2 size = wanted * Math.Max(1, SDL_GetDisplayContentScale(display));
        return size.X <= bounds.w && size.Y <= bounds.h ? size : new Vector2(bounds.w, bounds.h) * ShareOfDesktop;
    }

    private void SetIconOncePainted()
    {
        if (_icon is not { IsCompleted: true } icon)
            return;
        _icon = null;
        WindowIcon.Set(_window, icon.Result);
    }

    /// <summary>Outside a text field an input method would swallow hotkeys, and a keyboard on the screen would cover the game.</summary>
    private void FollowTyping()
    {
        bool isTyping = _host.Interface.IsTyping;
        if (isTyping == SDL_TextInputActive(_window))
            return;

        if (isTyping)
            SDL_StartTextInput(_window);
        else
            SDL_StopTextInput(_window);
    }

    /// <param name="resolution">Without one the desktop's stays.</param>
    private void FillScreen(SDL_DisplayMode* resolution)
    {
        if (IsUnderXwayland && SizeInPixels != (resolution is null ? DisplaySize : new Vector2(resolution->w, resolution->h)))
        {
            // A window that fills the screen already would keep its size there, and the library would believe in the new one.
            SDL_SetWindowFullscreen(_window, false);
            SDL_SyncWindow(_window);

            // So would one that covers the screen even as a window, as a tiling desktop may have it.
            if (SizeInPixels == DisplaySize)
                resolution = null;
        }

        SDL_SetWindowFullscreenMode(_window, resolution);
        SDL_SetWindowFullscreen(_window, true);
    }

    private void PutInMiddle(Vector2 pixels)
    {
        // A window that still fills the screen, or is maximised, would take no size.
        SDL_SetWindowFullscreen(_window, false);
        SDL_RestoreWindow(_window);
        SDL_SyncWindow(_window);

        Vector2 size = Vector2.Round(pixels / SDL_GetWindowPixelDensity(_window));

        // Windows would let the title bar of one that is as high as the desktop lie above it.
        int titleBar;
        SDL_Rect desktop;
        if (OperatingSystem.IsWindows()
            && SDL_GetWindowBordersSize(_window, &titleBar, null, null, null) && SDL_GetDisplayUsableBounds(Display, &desktop))
        {
            size.Y = Math.Min(size.Y, desktop.h - 2 * titleBar);
        }

        int middle = SDL_WINDOWPOS_CENTERED_DISPLAY(Display);
        SDL_SetWindowSize(_window, (int)size.X, (int)size.Y);
        SDL_SetWindowPosition(_window, middle, middle);
    }

    private void ReportSize()
    {
        // A minimised window may say that it has no size; the game's layout is kept for its return.
        Vector2 size = SizeInPixels;
        if (IsMinimised || size.X <= 0 || size.Y <= 0)
            return;
        _host.Screen.Resize(size);
        _input.PixelDensity = SDL_GetWindowPixelDensity(_window);
    }
}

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
internal sealed unsafe partial class GameWindow : IWindow, IDisposable
{
    private const string Title = "Ironwake";
    private const int StencilBits = 8;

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
        if (_context is null)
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
}

using System.Numerics;
using Ironwake.Engine;
using SDL;
using static SDL.SDL3;

namespace Ironwake.Desktop;

/// <content>Size and mode. The game counts pixels; on a dense screen the system may count larger units.</content>
internal sealed unsafe partial class GameWindow
{
    private const int SmallestWidth = 640;
    private const int SmallestHeight = 360;

    /// <summary>How much of the desktop a window takes that would be larger than it.</summary>
    private const float ShareOfDesktop = 0.9f;

    private (WindowMode, int, int)? _lastAsked;

    public WindowMode Mode { get; private set; } = WindowMode.Windowed;

    public Vector2 DisplaySize
    {
        get
        {
            SDL_DisplayMode* desktop = SDL_GetDesktopDisplayMode(Display);
            return desktop is null ? _host.Screen.Size : Vector2.Round(new Vector2(desktop->w, desktop->h) * desktop->pixel_density);
        }
    }

    private SDL_DisplayID Display => SDL_GetDisplayForWindow(_window);

    public void Show(WindowMode mode, int width, int height)
    {
        // Whoever saves a volume asks for the same again, and the player may have resized the window meanwhile.
        if (_lastAsked == (mode, width, height))
            return;

        _lastAsked = (mode, width, height);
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

    private static Vector2 FindOpeningSize(Vector2 wanted)
    {
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        SDL_Rect bounds;
        if (!SDL_GetDisplayBounds(display, &bounds))
            return wanted;

        Vector2 size = wanted * Math.Max(1, SDL_GetDisplayContentScale(display));
        return size.X <= bounds.w && size.Y <= bounds.h ? size : new Vector2(bounds.w, bounds.h) * ShareOfDesktop;
    }

    /// <param name="resolution">Without one the desktop's stays.</param>
    private void FillScreen(SDL_DisplayMode* resolution)
    {
        SDL_SetWindowFullscreenMode(_window, resolution);
        SDL_SetWindowFullscreen(_window, true);
    }

    private void PutInMiddle(Vector2 pixels)
    {
        // A window that still fills the screen, or is maximised, would take no size.
        SDL_SetWindowFullscreen(_window, false);
        SDL_RestoreWindow(_window);
        SDL_SyncWindow(_window);

        Vector2 size = Vector2.Round(pixels / _input.PixelDensity);
        int middle = SDL_WINDOWPOS_CENTERED_DISPLAY(Display);
        SDL_SetWindowSize(_window, (int)size.X, (int)size.Y);
        SDL_SetWindowPosition(_window, middle, middle);
    }

    private void ReportSize()
    {
        // A minimised window may say that it has no size; the game's layout is kept for its return.
        int width, height;
        if (IsMinimised || !SDL_GetWindowSizeInPixels(_window, &width, &height) || width <= 0 || height <= 0)
            return;
        _host.Screen.Resize(new Vector2(width, height));
        _input.PixelDensity = SDL_GetWindowPixelDensity(_window);
    }
}

using Ironwake.Content;
using Ironwake.Engine.Drawing.Pictures;
using SDL;
using static SDL.SDL3;

namespace Ironwake.Desktop;

/// <summary>The game's picture in title bar and task bar.</summary>
internal static unsafe class WindowIcon
{
    private const int Side = 128;
    private const int BytesInPixel = 4;

    /// <summary>Any thread can do this, so the window needn't wait for the picture libraries.</summary>
    public static byte[] Paint() =>
        SvgSprite.FromFile(Path.Combine(SpriteContent.Folder, "WindowIcon.svg")).PaintUnmultiplied(Side, Side);

    public static void Set(SDL_Window* window, byte[] pixels)
    {
        fixed (byte* first = pixels)
        {
            SDL_Surface* icon = SDL_CreateSurfaceFrom(Side, Side, SDL_PIXELFORMAT_RGBA32, (nint)first, Side * BytesInPixel);
            SDL_SetWindowIcon(window, icon);
            SDL_DestroySurface(icon);
        }
    }
}

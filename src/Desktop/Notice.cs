using SDL;
using static SDL.SDL3;

namespace Ironwake.Desktop;

/// <summary>
/// Tells the player what the game can't show itself, since it hasn't opened or has ended. Whoever started it in a terminal
/// reads it there; anybody else, as after a double-click, gets a message box.
/// </summary>
internal static unsafe class Notice
{
    private const string Title = "Ironwake";

    /// <summary>Returns when the player has closed the box, or at once if there is no screen for one.</summary>
    /// <param name="text">What the terminal says too.</param>
    public static void Show(string text, SDL_MessageBoxFlags kind = SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR)
    {
        if (Console.IsErrorRedirected)
            SDL_ShowSimpleMessageBox(kind, Title, text, default);
    }
}

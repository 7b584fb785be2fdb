using Ironwake.Data;

namespace Ironwake.Integrations.Discord;

/// <summary>Whether the saved game is linked to a Discord account.</summary>
public static class DiscordLinkStatus
{
    /// <summary>Raised when the game has become linked, or turns out to be so already.</summary>
    public static event Action? Linked;

    public static bool IsLinked => DataProvider.IsGameLoaded && !string.IsNullOrEmpty(DataProvider.GameModel.DiscordUsername);

    public static void RaiseLinked() => Linked?.Invoke();
}

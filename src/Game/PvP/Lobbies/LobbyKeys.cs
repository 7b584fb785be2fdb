using System.Globalization;
using Ironwake.Online;

namespace Ironwake.PvP.Lobbies;

/// <summary>The entries by which two devices talk before they are connected.</summary>
public static class LobbyKeys
{
    public const string RelayJoinCode = Lobby.RelayCodeKey;
    public const string Region = "Region";

    /// <summary>The host's, in milliseconds.</summary>
    public const string Latency = "Latency";

    public const string GameMap = "GameMap";

    /// <summary>The host's rating, rounded down.</summary>
    public const string Score = "Score";

    /// <summary>An entry of a member.</summary>
    public const string DisplayName = "DisplayName";

    public static string? GetValue(this Lobby lobby, string key) => lobby.Data.GetValueOrDefault(key)?.Value;

    /// <summary>The index of the arena that its host names, if that is one.</summary>
    public static int? FindArena(this Lobby lobby) =>
        int.TryParse(lobby.GetValue(GameMap), CultureInfo.InvariantCulture, out int index) && ArenaFacts.IsIndex(index) ? index : null;

    /// <summary>A lobby's code as a player may have typed it, without blanks and in capitals.</summary>
    public static string? NormaliseCode(string? code) => code?.Trim().Replace(" ", "").ToUpperInvariant();
}

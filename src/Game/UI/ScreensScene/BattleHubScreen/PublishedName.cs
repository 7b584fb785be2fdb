using System.Globalization;
using Ironwake.Data.Models;
using Ironwake.Data.Static;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>A player as the server knows them: name and captain in one text, like "Charlie#CaptainExo007".</summary>
/// <param name="CaptainIndex">Always that of a captain who exists.</param>
public sealed record PublishedName(string DisplayName, int CaptainIndex)
{
    public const string Separator = "#";

    private const string CaptainKeyPrefix = "CaptainExo";

    /// <summary>The name of all players who never chose one.</summary>
    private const string UnchosenName = "PlayerName";

    private const int NumOfIdCharactersShown = 4;

    public static string Of(GameModel game) =>
        game.PlayerName + Separator + StaticData.Captains[StaticData.GetCaptainIdFromExoKey(game.PlayerLoadout.CurrentCaptain)].NameStringKeyBase;

    /// <summary>Reads what another player has published, which may be anything.</summary>
    public static PublishedName ParseLeaderboardIdentity(string? rawName, string? playerId)
    {
        string[] parts = (rawName ?? "").Split(Separator, StringSplitOptions.TrimEntries);
        bool hasName = parts[0].Length > 0 && !parts[0].Equals(UnchosenName, StringComparison.OrdinalIgnoreCase);
        return new PublishedName(hasName ? parts[0] : NameAfterId(playerId), ParseCaptain(parts.ElementAtOrDefault(1) ?? ""));
    }

    private static string NameAfterId(string? playerId) => "Player-"
        + (string.IsNullOrEmpty(playerId) ? "Unknown" : playerId[Math.Max(0, playerId.Length - NumOfIdCharactersShown)..].ToUpperInvariant());

    private static int ParseCaptain(string key) =>
        int.TryParse(key.Replace(CaptainKeyPrefix, "", StringComparison.OrdinalIgnoreCase), NumberStyles.None, CultureInfo.InvariantCulture, out int index)
        && index < StaticData.Captains.Count ? index : 0;
}

using Ironwake.Engine;
using Ironwake.PvP.Lobbies;

namespace Ironwake.Integrations.Discord;

/// <summary>Holds the one join that was last asked for from outside, until the menus can carry it out. This file reads and records it.</summary>
public static partial class PendingJoinCodeRouter
{
    public const int TtlSeconds = 300;
    public const string RankedSecretPrefix = "r:";

    private const string OpenChallengePrefix = "p:";
    private const string HostPrefix = "h:";
    private const int ShortestLobbyCode = 4;
    private const int LongestLobbyCode = 8;
    private const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;

    private static float _receivedAt;

    public static PendingJoinKind Kind { get; private set; }

    /// <summary>A lobby's code or a player's id.</summary>
    public static string? Payload { get; private set; }

    /// <summary>Where the join came from, for the log.</summary>
    public static string? Source { get; private set; }

    public static bool HasPending => Kind != PendingJoinKind.None && Now - _receivedAt < TtlSeconds;

    /// <summary>The command line is read before there is a host.</summary>
    private static float Now => GameHost.IsRunning ? GameHost.Current.Clock.RealTime : 0;

    public static void Clear() => (Kind, Payload, Source) = (PendingJoinKind.None, null, null);

    /// <summary>Records what a join link asks for; false for any other text.</summary>
    public static bool TryParseUri(string? link, string source)
    {
        if (!Uri.TryCreate(link?.Trim(), UriKind.Absolute, out Uri? uri))
            return false;

        bool isJoinLink = uri.Scheme.Equals(DiscordAppConfig.UrlScheme, AnyCase)
            || uri.AbsolutePath.Contains("/_discord/join", AnyCase)
            || uri.Host.Equals("join", AnyCase);
        return isJoinLink && TryApplyJoinSecret(GetQuery(uri, "code") ?? GetQuery(uri, "secret"), source);
    }

    /// <param name="secret">A private lobby's code, or a prefix that tells what follows.</param>
    public static bool TryApplyJoinSecret(string? secret, string source) => secret?.Trim() switch
    {
        null => false,
        var text when text.StartsWith(OpenChallengePrefix, AnyCase) => TrySetOpenChallengeTarget(text[OpenChallengePrefix.Length..], source),
        var text when text.StartsWith(HostPrefix, AnyCase) => TrySetHostForChallenger(text[HostPrefix.Length..], source),
        var text when text.StartsWith(RankedSecretPrefix, AnyCase) => TrySetRankedLobbyCode(text[RankedSecretPrefix.Length..], source),
        var text => TrySetLobbyCode(text, source),
    };

    public static bool TrySetLobbyCode(string? raw, string source) =>
        IsLobbyCode(raw) && TryRecord(PendingJoinKind.LobbyCode, SanitiseLobbyCode(raw), source, "lobby code");

    public static bool TrySetRankedLobbyCode(string? raw, string source) =>
        IsLobbyCode(raw) && TryRecord(PendingJoinKind.RankedLobbyCode, SanitiseLobbyCode(raw), source, "ranked lobby code");

    public static bool TrySetOpenChallengeTarget(string? playerId, string source) =>
        TryRecord(PendingJoinKind.OpenChallengeHost, playerId?.Trim(), source, $"open-challenge host for {playerId?.Trim()}");

    public static bool TrySetHostForChallenger(string? playerId, string source) =>
        TryRecord(PendingJoinKind.HostForChallenger, playerId?.Trim(), source, $"host-for-challenger {playerId?.Trim()}");

    /// <summary>In capitals and without spaces; nothing for a blank one.</summary>
    public static string? SanitiseLobbyCode(string? raw) => string.IsNullOrWhiteSpace(raw) ? null : LobbyKeys.NormaliseCode(raw);

    public static bool IsLobbyCode(string? value) =>
        SanitiseLobbyCode(value) is { Length: >= ShortestLobbyCode and <= LongestLobbyCode } code && code.All(char.IsLetterOrDigit);

    private static bool TryRecord(PendingJoinKind kind, string? payload, string source, string description)
    {
        if (string.IsNullOrEmpty(payload) || payload.Any(char.IsControl))
            return false;

        (Kind, Payload, Source, _receivedAt) = (kind, payload, source, Now);
        Log.Information($"[DiscordJoin] pending {description} from {source}");
        return true;
    }

    private static string? GetQuery(Uri uri, string key) => uri.Query.TrimStart('?').Split('&')
        .Select(field => field.Split('=', count: 2))
        .Where(field => field.Length == 2 && Uri.UnescapeDataString(field[0]).Equals(key, AnyCase))
        .Select(field => Uri.UnescapeDataString(field[1]))
        .FirstOrDefault();
}

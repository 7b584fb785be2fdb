using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP;
using Ironwake.PvP.Lobbies;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils.Localisation;

namespace Ironwake.Integrations.Discord;

/// <summary>Holds the one join that was last asked for from outside, until the menus can carry it out by way of the hub.</summary>
public static class PendingJoinCodeRouter
{
    public const int TtlSeconds = 300;
    public const string RankedSecretPrefix = "r:";

    private const string OpenChallengePrefix = "p:";
    private const string HostPrefix = "h:";
    private const int ShortestLobbyCode = 4;
    private const int LongestLobbyCode = 8;
    private const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;
    private const float LongestSignInWaitInS = 60;
    private const float LongestPanelWaitInS = 45;

    private static readonly TimeSpan PollInterval = TimeSpan.FromMilliseconds(100);
    private static readonly TimeSpan HubSettlingTime = TimeSpan.FromMilliseconds(200);

    private static float _receivedAt;

    /// <summary>The host in which a join is being carried out: one that has ended holds up no other.</summary>
    private static GameHost? _consumingIn;

    public static PendingJoinKind Kind { get; private set; }

    /// <summary>A lobby's code or a player's id.</summary>
    public static string? Payload { get; private set; }

    /// <summary>Where the join came from, for the log.</summary>
    public static string? Source { get; private set; }

    public static bool HasPending => Kind != PendingJoinKind.None && Now - _receivedAt < TtlSeconds;

    /// <summary>The command line is read before there is a host.</summary>
    private static float Now => GameHost.IsRunning ? GameHost.Current.Clock.RealTime : 0;

    private static string? PlayerName => DataProvider.IsGameLoaded ? DataProvider.GameModel.PlayerName : null;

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

    /// <summary>True if the join was carried out. One that wasn't stays pending for the next try.</summary>
    public static async Task<bool> ConsumeAsync()
    {
        if (_consumingIn == GameHost.Current || !HasPending)
            return false;

        _consumingIn = GameHost.Current;
        (PendingJoinKind kind, string payload) = (Kind, Payload!);
        try
        {
            bool isDone = kind switch
            {
                PendingJoinKind.HostForChallenger => AcceptChallenge(payload),
                PendingJoinKind.OpenChallengeHost => await SendChallengeAsync(payload),
                PendingJoinKind.LobbyCode or PendingJoinKind.RankedLobbyCode => await JoinAsync(payload, kind == PendingJoinKind.RankedLobbyCode),
                _ => throw new InvalidOperationException($"There is no join of kind {kind}."),
            };
            if (isDone)
                Clear();
            return isDone;
        }
        catch (Exception exception)
        {
            Log.Warning($"[DiscordJoin] Consume failed: {exception.Message}");
            return false;
        }
        finally
        {
            _consumingIn = null;
        }
    }

    /// <summary>True if a lobby is hosted and the companion service has taken its code for the challenger.</summary>
    public static async Task<bool> HostPrivateAndNotifyAsync(string? challengerPlayerId)
    {
        if (string.IsNullOrWhiteSpace(challengerPlayerId))
            return false;
        if (ScreensSceneGod.Instance is not { } menus)
        {
            Log.Warning("[DiscordJoin] cannot host — Battle Hub is not ready");
            return false;
        }

        return await GoToHubAsync(menus, keepsPrivateScreen: true)
            && await OpenPrivatePanelAsync(menus) is { } panel
            && await panel.TryAutoHostAsync() is { } code
            && await DiscordChallengeApi.NotifyTargetAsync(challengerPlayerId.Trim(), code, PlayerName);
    }

    public static async Task<PrivateMatchmakingPanel?> WaitForPanelAsync(float seconds) =>
        await ComesTrueAsync(() => PrivateMatchmakingController.Instance is not null, seconds) ? PrivateMatchmakingController.Instance!.Panel : null;

    public static void Show(string message)
    {
        if (LandingSceneGod.Instance is { } landing)
            landing.MessageBox.ShowMessage(message);
        else
            Log.Warning($"[DiscordJoin] {message}");
    }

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

    private static bool Refuse(string textKey)
    {
        Show(DiscordTexts.Get(textKey));
        return false;
    }

    /// <summary>Opening the link is the player's consent.</summary>
    private static bool AcceptChallenge(string challengerPlayerId)
    {
        if (!DiscordChallengeWatcher.IsOpenToChallenge)
        {
            Clear();
            return Refuse("NotOpen");
        }

        DiscordChallengeWatcher.Ensure().HostOrDeferForChallenger(challengerPlayerId);
        return true;
    }

    private static async Task<bool> SendChallengeAsync(string targetPlayerId)
    {
        if (OnlineServices.Current.SignIn.PlayerId is not { Length: > 0 } playerId)
            return Refuse("StillSigningIn");
        if (!await DiscordChallengeApi.SendRequestAsync(targetPlayerId, playerId, PlayerName))
            return Refuse("ChallengeNotSent");

        DiscordChallengeWatcher.Ensure().BeginWaitingForLobby();
        return true;
    }

    private static async Task<bool> JoinAsync(string code, bool isRanked)
    {
        if (ScreensSceneGod.Instance is not { } menus)
        {
            Log.Warning("[DiscordJoin] ScreensSceneGod missing; keeping pending join");
            return false;
        }

        if (!await GoToHubAsync(menus, keepsPrivateScreen: !isRanked))
            return false;

        DiscordChallengeWatcher.Instance?.Dismiss();
        if (!isRanked)
            return await OpenPrivatePanelAsync(menus) is { } panel ? await JoinOnceAsync(panel, code) : Refuse("NoPrivateScreen");

        ApplicationModel.Mode = GameMode.PvP_1VS1;
        ArenaSelectPanelScreenController.PrivateMatch = false;
        if (FindObstacle(menus) is { } obstacle)
        {
            Clear();
            Show(LocTableCache.ScreensSceneTable.GetString(obstacle));
            return false;
        }

        MatchmakingScreenController.PendingDiscordRankedCode = code;
        MatchmakingScreenController.CoinBattleRequested = false;
        menus.LoadPvPBattleScene();
        return true;
    }

    /// <summary>A refused code stays in the panel for another try. Pending, it would come back in place of the next battle's result.</summary>
    private static async Task<bool> JoinOnceAsync(PrivateMatchmakingPanel panel, string code)
    {
        bool hasJoined = await panel.TryAutoJoinAsync(code);
        if (Payload == code)
            Clear();
        return hasJoined;
    }

    /// <summary>The text of what keeps this player from ranked matches, whichever way they come.</summary>
    private static string? FindObstacle(ScreensSceneGod menus) =>
        menus.IsUpdateRequired ? "UI/BattleHub/UpdateRequired"
        : ArenaSelectPanelScreenController.IsCurrentHullPrivateOnly ? "PrivateOnlyHullMessage"
        : null;

    /// <summary>Waits for the sign-in, and ends a search that is in the way. A match that has begun goes before any link.</summary>
    private static async Task<bool> GoToHubAsync(ScreensSceneGod menus, bool keepsPrivateScreen)
    {
        if (!await ComesTrueAsync(() => !menus.Exists() || menus.OnlineBootstrapSucceeded, LongestSignInWaitInS))
            return Refuse("StillConnecting");
        if (!menus.Exists() || MatchScreen.Current is { IsGameStarted: true })
            return Refuse("HubNotReady");
        if (keepsPrivateScreen && PrivateMatchmakingController.Instance is not null)
            return true;

        MatchmakingScreenController.ClearPendingPostMatchmakingMessage();
        MatchScreen.Current?.Cancel();
        if (!await ComesTrueAsync(() => MatchScreen.Current is null, LongestPanelWaitInS) || !menus.Exists())
            return Refuse("HubNotReady");

        // It would stay above the hub.
        ScreensSceneGod.CloseStory();
        menus.GotoHubScreen();
        await GameHost.Current.Delay(HubSettlingTime);
        return menus.Exists();
    }

    private static Task<PrivateMatchmakingPanel?> OpenPrivatePanelAsync(ScreensSceneGod menus)
    {
        menus.HubScreen.ShowPrivateMatchPanel();
        return WaitForPanelAsync(LongestPanelWaitInS);
    }

    private static async Task<bool> ComesTrueAsync(Func<bool> isTrue, float seconds)
    {
        for (float deadline = Now + seconds; !isTrue(); await GameHost.Current.Delay(PollInterval))
        {
            if (Now >= deadline)
                return false;
        }

        return true;
    }
}

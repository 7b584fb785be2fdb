using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils.Localisation;

namespace Ironwake.Integrations.Discord;

// Carrying the join out, by way of the hub.
public static partial class PendingJoinCodeRouter
{
    private const float LongestSignInWaitInS = 60;
    private const float LongestPanelWaitInS = 45;

    private static readonly TimeSpan PollInterval = TimeSpan.FromMilliseconds(100);
    private static readonly TimeSpan HubSettlingTime = TimeSpan.FromMilliseconds(200);

    /// <summary>The host in which a join is being carried out: one that has ended holds up no other.</summary>
    private static GameHost? _consumingIn;

    private static string? PlayerName => DataProvider.IsGameLoaded ? DataProvider.GameModel.PlayerName : null;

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
            return await OpenPrivatePanelAsync(menus) is { } panel ? await panel.TryAutoJoinAsync(code) : Refuse("NoPrivateScreen");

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

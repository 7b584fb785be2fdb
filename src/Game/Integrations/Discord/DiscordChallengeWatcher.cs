using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.PvP;
using Ironwake.PvP.Battle;
using Ironwake.Scenes;
using Ironwake.Utils;

namespace Ironwake.Integrations.Discord;

/// <summary>Runs a challenge on either side: asks the player who is challenged and hosts for them, or waits for the lobby's code.</summary>
public sealed class DiscordChallengeWatcher : SceneComponent
{
    private const float CloudLookIntervalInS = 4;

    private bool _isPromptVisible;
    private Routine? _lobbyWait;
    private string? _lastShownRequestId;
    private string? _lastShownCode;
    private string? _pendingHostForPlayerId;
    private (string? PlayerId, string? LobbyCode, long Expiry) _lastAnswered;

    private DiscordChallengeWatcher() { }

    public static DiscordChallengeWatcher? Instance { get => field.Exists() ? field : null; private set; }

    public static bool IsOpenToChallenge => !DataProvider.IsGameLoaded || DataProvider.SettingsManager.OpenToChallenge;

    private static DiscordChallengeOverlay Overlay => DiscordChallengeOverlay.Ensure();

    public static DiscordChallengeWatcher Ensure() =>
        Instance ??= GameHost.Current.Scenes.Persistent.Create(nameof(DiscordChallengeWatcher)).AddComponent(new DiscordChallengeWatcher());

    /// <summary>Acts on the challenge, or the lobby's code, that the cloud has brought into the saved game.</summary>
    public void CheckLocalModel()
    {
        if (!DataProvider.IsGameLoaded)
            return;

        GameModel game = DataProvider.GameModel;
        if (game.ChallengeExpiry >= 1 && GameHost.Current.TimeProvider.GetUtcNow().ToUnixTimeSeconds() > game.ChallengeExpiry)
            return;

        // The cloud record holds an answered challenge until the next upload, which must not put it back.
        if (ChallengeOf(game) == _lastAnswered)
            RemoveChallenge(game);
        else if (_lobbyWait is not null)
            TakeLobbyCode(game.IncomingChallengeLobbyCode);
        else if (!_isPromptVisible && IsOpenToChallenge && game.IncomingChallengerPlayerId is [_, ..] challenger && challenger != _lastShownRequestId)
            Prompt(challenger, game.IncomingChallengerName);
    }

    /// <summary>Fetches what the companion service has left in the cloud record, and acts on it.</summary>
    public async Task LookAtCloudAsync()
    {
        if (await DataProvider.TryFetchIncomingChallengeAsync())
            CheckLocalModel();
    }

    /// <summary>For a player whose challenge has been sent. They can stop waiting, for a refusal is never reported.</summary>
    public void BeginWaitingForLobby()
    {
        Dismiss();
        _lobbyWait = StartRoutine(WaitForLobby());
        Overlay.ShowStatus(DiscordTexts.Get("Waiting"), Dismiss);
    }

    /// <summary>Hosts a private match; if the menus aren't there, after going to them.</summary>
    public void HostOrDeferForChallenger(string challengerPlayerId)
    {
        Dismiss();
        ClearChallengeFields();
        _lastShownRequestId = challengerPlayerId;
        if (ScreensSceneGod.Instance is not null)
        {
            StartHosting(challengerPlayerId);
            return;
        }

        _pendingHostForPlayerId = challengerPlayerId;
        Overlay.ShowStatus(DiscordTexts.Get("LeavingBattle"));

        // An online battle must hear that it is left, or a challenge would be a way out of any defeat.
        if (MatchScreen.Current is null && PvPBattleSceneGodClient.Instance is null)
            SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
        else
            MatchmakingExit.Leave(message: "");
    }

    /// <summary>Takes the prompt or the wait away, because something else comes first.</summary>
    public void Dismiss()
    {
        _isPromptVisible = false;
        _lobbyWait = null;
        StopRoutines();
        DiscordChallengeOverlay.Instance?.Hide();
    }

    protected override void OnCreated() => DataProvider.ChallengeMayHaveCome += CheckLocalModel;

    protected override void OnGone() => DataProvider.ChallengeMayHaveCome -= CheckLocalModel;

    protected override void OnFrame()
    {
        if (_pendingHostForPlayerId is not { } challengerPlayerId || ScreensSceneGod.Instance is null)
            return;

        _pendingHostForPlayerId = null;
        StartHosting(challengerPlayerId);
    }

    private static void StartHosting(string challengerPlayerId) => HostForChallengerAsync(challengerPlayerId).Forget("Hosting for a challenger");

    private static async Task HostForChallengerAsync(string challengerPlayerId)
    {
        Overlay.ShowStatus(DiscordTexts.Get("Hosting"));
        try
        {
            if (!await PendingJoinCodeRouter.HostPrivateAndNotifyAsync(challengerPlayerId))
                Log.Warning("[DiscordJoin] failed to host after accepting challenge");
        }
        finally
        {
            Overlay.Hide();
        }
    }

    private static (string?, string?, long) ChallengeOf(GameModel game) =>
        (game.IncomingChallengerPlayerId, game.IncomingChallengeLobbyCode, game.ChallengeExpiry);

    private static void RemoveChallenge(GameModel game)
    {
        game.IncomingChallengeLobbyCode = game.IncomingChallengeFromDiscordId = game.IncomingChallengerName = game.IncomingChallengerPlayerId = null;
        game.ChallengeExpiry = 0;
    }

    private void ClearChallengeFields()
    {
        if (!DataProvider.IsGameLoaded)
            return;

        _lastAnswered = ChallengeOf(DataProvider.GameModel);
        RemoveChallenge(DataProvider.GameModel);
        DataProvider.SaveGame();
    }

    private void Prompt(string challengerPlayerId, string? challengerName)
    {
        _lastShownRequestId = challengerPlayerId;
        _isPromptVisible = true;
        Overlay.ShowChallenge(challengerName, () => HostOrDeferForChallenger(challengerPlayerId), DeclineChallenge);
    }

    /// <summary>The challenger isn't told.</summary>
    private void DeclineChallenge()
    {
        _isPromptVisible = false;
        ClearChallengeFields();
    }

    private void TakeLobbyCode(string? code)
    {
        if (!PendingJoinCodeRouter.IsLobbyCode(code) || code == _lastShownCode)
            return;

        _lastShownCode = code;
        Dismiss();
        ClearChallengeFields();
        PendingJoinCodeRouter.TrySetLobbyCode(code, "challenge-accept");
        PendingJoinCodeRouter.ConsumeAsync().Forget("Joining the lobby of a challenge");
    }

    /// <summary>Nothing is saved behind the overlay, so no upload would bring the code.</summary>
    private IEnumerator<Wait> WaitForLobby()
    {
        Task look = Task.CompletedTask;
        while (true)
        {
            yield return Wait.RealSeconds(CloudLookIntervalInS);
            if (look.IsCompleted)
                (look = LookAtCloudAsync()).Forget("Looking for the lobby's code");
        }
    }
}

using System.Globalization;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Lobbies;
using Ironwake.Scenes;
using static Ironwake.PvP.Lobbies.LobbyDiagnostics;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

// Creating or joining the lobby, and watching it until this side can start its half of the session.
public sealed partial class PrivateMatchmakingPanel
{
    private const string Location = nameof(PrivateMatchmakingPanel);
    private const float PollIntervalInS = 0.1f;

    /// <summary>Each side waits for the other once, so the lobby's usual three seconds would add up to six.</summary>
    private const int PollsPerRefresh = 8;

    private bool _hasGameStarted;
    private Task _creation = Task.CompletedTask;

    /// <summary>A lobby is being created, or waits for its second player.</summary>
    public bool IsHosting { get; private set; }

    /// <summary>A lobby is being joined, or has been.</summary>
    public bool IsWaitingInLobby { get; private set; }

    /// <summary>That of the hosted lobby.</summary>
    public string? CurrentLobbyCode { get; private set; }

    /// <summary>Gives up the hosted or the joined lobby, also one that is still to come.</summary>
    public void CancelHosting()
    {
        PvPBootManager.Instance?.LobbyServiceFacade.EndTracking();
        BecomeIdle();
    }

    private static bool IsFull(Lobby lobby) => lobby.Players.Count == ConnectionManager.MaxConnectedPlayers;

    private static PvPBootManager? PrepareDriver(string purpose)
    {
        DataProvider.GameModel.GameMap = ArenaSelectPanelScreenController.CurrentArenaIndex;
        ApplicationModel.Mode = GameMode.PvP_1VS1;
        ArenaSelectPanelScreenController.PrivateMatch = true;
        LandingSceneGod.Instance?.DisableAuthNavigation();
        if (PvPBootManager.Instance is null)
            Log.Error($"ApplicationController.Instance is NULL! Cannot {purpose} lobby.");
        return PvPBootManager.Instance;
    }

    private static void RecordStep(string hypothesisId, string message, string name, string value) => Record(hypothesisId, Location, message, new Dictionary<string, object?>
    {
        [name] = value,
        ["isSignedIn"] = OnlineServices.IsSignedIn,
        ["isAuthorized"] = OnlineServices.Current.SignIn.IsAuthorized,
        ["playerId"] = PlayerId,
        ["cloudProjectId"] = CloudProjectId,
        ["nimbusServicesState"] = ServicesStateName,
        ["envInfo"] = EnvInfo,
        ["platform"] = PlatformName,
    });

    private void BecomeIdle()
    {
        StopRoutines();
        IsHosting = IsWaitingInLobby = false;
        CurrentLobbyCode = null;
        Stage.SetArenaBackground(ArenaSelectPanelScreenController.CurrentArenaIndex);
        ShowState();
    }

    private Task HostAsync()
    {
        ShowPage(isHostPage: true);
        if (IsHosting)
            return _creation;

        if (IsWaitingInLobby)
            CancelHosting();
        else if (!OnlineServices.IsSignedIn)
            Tell(MatchmakingMessages.NetworkError);
        else if (PrepareDriver("create") is { } driver)
            return _creation = CreateLobbyAsync(driver);
        return Task.CompletedTask;
    }

    private async Task CreateLobbyAsync(PvPBootManager driver)
    {
        CancellationToken cancelled = driver.LobbyServiceFacade.UntilEnded;
        string selectedMap = DataProvider.GameModel.GameMap.ToString(CultureInfo.InvariantCulture);
        IsHosting = true;
        ShowState();
        RecordStep("PVP-PRIV-HOST", "Host clicked - creating lobby", "selectedMap", selectedMap);

        Lobby? lobby = await driver.CreateLobby(selectedMap, isPrivate: true);
        if (cancelled.IsCancellationRequested)
            return;
        if (lobby is null)
        {
            Log.Error("Failed to create lobby");
            BecomeIdle();
            Tell(MatchmakingMessages.CouldNotEstablishArena);
            return;
        }

        CurrentLobbyCode = lobby.LobbyCode;
        ShowState();
        Record("PVP-PRIV-HOST", Location, "Host lobby created and code displayed", new
        {
            lobbyId = lobby.Id, lobbyCode = lobby.LobbyCode, playerCount = lobby.Players.Count, platform = PlatformName, playerId = PlayerId,
        });
        driver.LobbyServiceFacade.BeginTracking();
        StartRoutine(LobbyLoop(driver));
    }

    private async Task<bool> JoinAsync(string text)
    {
        if (LobbyKeys.NormaliseCode(text) is not [_, ..] code)
            return false;

        RecordStep("PVP-PRIV-JOIN", "Join UI input received", "sanitizedCode", code);
        if (IsWaitingInLobby)
        {
            if (PvPBootManager.Instance?.LobbyServiceFacade.CurrentNimbusLobby?.LobbyCode is not { } joined || joined == code)
            {
                Log.Warning("Already joining lobby - ignoring duplicate call");
                return false;
            }

            // Its host may have gone, and have a new one.
            CancelHosting();
        }

        if (PrepareDriver("join") is not { } driver)
            return false;

        CancellationToken cancelled = driver.LobbyServiceFacade.UntilEnded;
        IsWaitingInLobby = true;
        GameHost.Current.Interface.Focused = null;
        ShowState();
        string? refusal;
        try
        {
            Lobby? lobby = await driver.JoinLobbyByCode(code);
            refusal = cancelled.IsCancellationRequested ? null : TryStay(driver, lobby, code);
        }
        catch (RequestFailedException exception) when (!cancelled.IsCancellationRequested)
        {
            // Only the sign-in fails in this way, and a popup says why.
            Log.Error($"Failed to join lobby: {exception.Message}");
            CancelHosting();
            return false;
        }
        catch (Exception exception)
        {
            Log.Error($"Failed to join lobby: {exception.Message}");
            refusal = MatchmakingMessages.JoinFailed(exception);
        }

        if (cancelled.IsCancellationRequested || refusal is null)
            return !cancelled.IsCancellationRequested;

        CancelHosting();
        Tell(refusal);
        return false;
    }

    /// <returns>Why the player can't stay in the lobby, if that is so.</returns>
    private string? TryStay(PvPBootManager driver, Lobby? lobby, string code)
    {
        if (lobby is null)
        {
            Log.Information("PVP: Lobby not found for entered code");
            RecordStep("PVP-PRIV-NOTFOUND", "Join returned null (Lobby not found shown)", "sanitizedCode", code);
            return MatchmakingMessages.LobbyNotFound;
        }

        Stage.SetArenaBackground(lobby.FindArena() ?? 0);
        driver.LobbyServiceFacade.BeginTracking();
        StartRoutine(ClientLobbyPoll(driver));
        StartRoutine(LimitWaitForRelay());
        return null;
    }

    private IEnumerator<Wait> LobbyLoop(PvPBootManager driver)
    {
        yield return Wait.For(PollUntil(driver, IsFull));
        StartGame("HOST", "StartHostLobby", driver.ConnectionManager.StartHostLobby);

        // A friend who cancels now is never connected, so only the lobby tells of it.
        IReadOnlyList<ulong> clients = driver.ConnectionManager.NetworkManager.ConnectedClients;
        bool IsConnected() => clients.Count == ConnectionManager.MaxConnectedPlayers;
        yield return Wait.For(PollUntil(driver, lobby => IsConnected() || !IsFull(lobby)));
        if (!IsConnected())
            MatchmakingScreens.Fail("The guest left the lobby before connecting", MatchmakingMessages.EnemyLeft);
    }

    private IEnumerator<Wait> ClientLobbyPoll(PvPBootManager driver)
    {
        yield return Wait.For(PollUntil(driver, lobby => IsFull(lobby) && lobby.GetValue(LobbyKeys.RelayJoinCode) is not (null or "" or "null")));
        StartGame("CLIENT", "StartClientLobby", driver.ConnectionManager.StartClientLobby);
    }

    /// <summary>A host who was cut off leaves a lobby that looks sound for minutes.</summary>
    private IEnumerator<Wait> LimitWaitForRelay()
    {
        yield return Wait.Seconds(ConnectionManager.LongestMatchStartInS);
        if (!_hasGameStarted)
            MatchmakingScreens.Fail("The host published no relay", MatchmakingMessages.CouldNotEstablishArena);
    }

    private static IEnumerator<Wait> PollUntil(PvPBootManager driver, Func<Lobby, bool> isReady)
    {
        LobbyServiceFacade lobbies = driver.LobbyServiceFacade;
        Task refresh = Task.CompletedTask;
        for (int poll = 1; lobbies.CurrentNimbusLobby is not { } lobby || !isReady(lobby); poll++)
        {
            if (poll % PollsPerRefresh == 0 && refresh.IsCompleted && lobbies.CurrentNimbusLobby is not null)
                (refresh = lobbies.RefreshLobbyDataAsync()).Forget("Refreshing the private lobby");
            yield return Wait.Seconds(PollIntervalInS);
        }
    }

    private void StartGame(string role, string operation, Action<string> start)
    {
        _hasGameStarted = true;
        ShowState();
        PrivateMatchmakingController.Instance?.OnGameStarted();
        Log.Information($"PVP: {role} path - before {operation}");
        start(DataProvider.GameModel.PlayerName);
        Log.Information($"PVP: {role} path - after {operation}");
    }
}

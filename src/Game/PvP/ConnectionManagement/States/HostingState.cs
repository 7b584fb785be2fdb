using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.PvP.ConnectionManagement.States;

/// <summary>A host that lets exactly one guest in. It stays so for the whole battle, also when the link ends.</summary>
public sealed class HostingState(ConnectionManager manager) : OnlineState(manager)
{
    /// <summary>The record and the players' objects, with one to spare.</summary>
    private const int MostObjectsBeforeABattle = 4;

    /// <summary>The host is sending its guest away, which is no quitting of the guest's.</summary>
    private bool _isEnding;

    private static bool IsPrivate => ArenaSelectPanelScreenController.PrivateMatch;

    private int NumOfClients => Session.ConnectedClients.Count;

    public override void Enter()
    {
        if (Lobbies.CurrentNimbusLobby is null)
            return;

        Lobbies.BeginTracking();
        MatchmakingScreens.Public?.SetMMStatus(MMStatus.LOOKING_VICTIM);
    }

    public override void Exit() => SessionPlayerData.Store.OnServerEnded();

    public ConnectStatus GetConnectStatus() => NumOfClients < ConnectionManager.MaxConnectedPlayers ? ConnectStatus.Success : ConnectStatus.ServerFull;

    public override void OnClientConnected(ulong clientId)
    {
        string clients = $"clientId={clientId}, LocalClientId={Session.LocalClientId}, ConnectedClients={NumOfClients}";
        Log.Information($"PVP: HostingState.OnClientConnected CALLED - {clients}, IsRebinding={Manager.IsRebinding}");
        if (Manager.IsRebinding)
        {
            Log.Information("PVP: HOST OnClientConnected during rebind - skipping scene load (server reconnecting to itself)");
        }
        else if (clientId != Session.LocalClientId)
        {
            Log.Information($"PVP: HOST CLIENT joined (clientId={clientId}, ConnectedClients={NumOfClients}, Private={IsPrivate}) - match ready");
            OnOpponentFound();
        }
        else if (IsPrivate)
        {
            Log.Information($"PVP: HOST PrivatePVP relay connected (LocalClientId={clientId}, ConnectedClients={NumOfClients}) - loading PvPBattleScene");
            LoadBattleScene();
        }
        else
        {
            Log.Information("PVP: HOST PublicPVP at 1/1 Netcode - relay ACTIVE, ScreensScene alive for FLEE, waiting for LobbyLoop to trigger scene load at 2/2 lobby");
        }
    }

    public override void OnClientDisconnect(ulong clientId)
    {
        Log.Information($"PVP: HOST CLIENT disconnected (clientId={clientId}, RemainingClients={NumOfClients}, Private={IsPrivate})");
        if (!_isEnding)
            OnOpponentLost();
    }

    public override void OnUserRequestedShutdown()
    {
        _isEnding = true;
        foreach (ulong guest in Session.ConnectedClients.Where(client => client != Session.LocalClientId).Reverse().ToArray())
            Session.Disconnect(guest, nameof(ConnectStatus.HostEndedSession));
        _isEnding = false;
        base.OnUserRequestedShutdown();
    }

    public override void OnTransportFailure() => OnOwnLinkLost();

    public override void LeaveLobby() => Lobbies.EndTracking();

    public override void LockLobby() => Lobbies.LockLobby();

    public override void ApprovalCheck(ApprovalRequest request, ApprovalResponse response)
    {
        // After a move to another relay. The record went with the session before.
        if (request.ClientId == Session.LocalClientId)
        {
            StartingHostState.ApproveOwnPlayer(request, response);
            return;
        }

        response.Pending = true;
        ApproveGuestAsync(request, response).Forget("Approving a guest");
    }

    private static void Refuse(ApprovalRequest request, string why) =>
        Log.Warning($"PVP: HOST rejecting CLIENT (clientId={request.ClientId}, Reason={why})");

    private async Task ApproveGuestAsync(ApprovalRequest request, ApprovalResponse response)
    {
        try
        {
            if (ConnectionPayload.TryRead(request) is not { } guest)
            {
                Refuse(request, "The payload is not a player's");
                return;
            }

            Log.Information(
                $"PVP: HOST approval requested (clientId={request.ClientId}, ConnectedClients={NumOfClients}/{ConnectionManager.MaxConnectedPlayers}, "
                + $"Hull={guest.PlayerHullID}, Name={guest.PlayerName})");
            CancellationToken left = Manager.UntilStateLeft;
            bool isExpected = GetConnectStatus() == ConnectStatus.Success && await Manager.Method.IsExpectedAsync(request.Identity);
            if (left.IsCancellationRequested)
                return;

            // Another guest may have been let in meanwhile.
            if (GetConnectStatus() is var status and not ConnectStatus.Success)
                Refuse(request, status.ToString());
            else if (!isExpected)
                Refuse(request, "Not a member of the lobby");
            else if (!IsPrivate && !PlayerChecks.IsCompetitive(guest.PlayerHullID))
                Refuse(request, "The hull is for private matches only");
            else
                Admit(guest, response);
        }
        finally
        {
            response.Pending = false;
        }
    }

    private static void Admit(ConnectionPayload guest, ApprovalResponse response)
    {
        if (SynchedServerData.Instance is not { } record || PvPBootManager.Instance?.PlayerA is not { } host)
        {
            Log.Error($"PVP: HOST rejecting CLIENT (clientId={guest.PlayerNetworkId}, Reason=SynchedServerData.Instance is NULL)");
            response.Reason = nameof(ConnectStatus.GenericDisconnect);
            return;
        }

        host.WriteTo(record.PlayerA);
        guest.WriteTo(record.PlayerB);
        Log.Information(
            $"PVP: HOST approving CLIENT (clientId={guest.PlayerNetworkId}, HostHull={host.PlayerHullID}, ClientHull={guest.PlayerHullID}) - syncing game state");
        response.Approved = response.CreatePlayerObject = true;
    }

    /// <summary>The guest is in the lobby already, and is brought along when it connects.</summary>
    private void LoadBattleScene()
    {
        Manager.WatchMatchStart();
        AuditSpawns(Session.Objects!.Spawned);
        Log.Information($"PVP: HOST calling NetworkManager.SceneManager.LoadScene(PvPBattleScene, Single) - CurrentScene={GameHost.Current.Scenes.Active.Name}");
        SceneLoadStatus status = Session.Scenes!.Load(SceneNames.PvP_BATTLE_SCENE);
        Log.Information($"PVP: HOST NetworkManager.SceneManager.LoadScene completed - Status={status}");
    }

    private static void AuditSpawns(IReadOnlyList<NetObject> spawned)
    {
        Log.Information("PVP: NetworkSpawnManager state BEFORE LoadScene:");
        Log.Information($"PVP:   SpawnedObjects.Count = {spawned.Count}");
        foreach (NetObject thing in spawned)
            Log.Information($"PVP:     NetworkObjectId={thing.Id}, Name={thing.SceneObject.Name}, IsSpawned={thing.IsSpawned}, Scene={thing.SceneObject.Scene}");
        foreach ((string name, int count) in spawned.CountBy(thing => thing.SceneObject.Name).Where(namesakes => namesakes.Value > 1))
            Log.Error($"PVP:   ERROR - Duplicate NetworkObject detected: {name} appears {count} times");
        if (spawned.Count > MostObjectsBeforeABattle)
            Log.Warning($"PVP:   SpawnedObjects.Count ({spawned.Count}) > expected ({MostObjectsBeforeABattle}) - potential SpawnStateException");
    }
}

/// <summary>A host that gets its relay and starts its session. Approving itself, it makes the match record.</summary>
public sealed class StartingHostState(ConnectionManager manager) : OnlineState(manager)
{
    public override void Enter()
    {
        MatchmakingScreens.Public?.SetMMStatus(MMStatus.CONNECTING);
        if (ArenaSelectPanelScreenController.PrivateMatch)
            Manager.WatchMatchStart();
        StartHost().Forget("Starting the host");
    }

    public override void OnServerStarted() => Manager.ChangeState(Manager.Hosting);

    public override void OnClientDisconnect(ulong clientId)
    {
        if (clientId == Session.LocalClientId)
            StartHostFailed();
    }

    /// <summary>The session asks for the host's own player only, before it hears any guest.</summary>
    public override void ApprovalCheck(ApprovalRequest request, ApprovalResponse response) => ApproveOwnPlayer(request, response);

    internal static void ApproveOwnPlayer(ApprovalRequest request, ApprovalResponse response)
    {
        if (ConnectionPayload.TryRead(request) is not { } payload)
            return;

        int arena = DataProvider.GameModel.GameMap;
        SynchedServerData record = SynchedServerData.Create();
        record.Map.Value = Enum.IsDefined((Map)arena) ? (Map)arena : default;
        Log.Information($"PVP: HOST synced map (Map={record.Map.Value}, Arena={arena})");
        PvPBootManager.Instance?.PlayerA = payload;
        response.Approved = response.CreatePlayerObject = true;
    }

    private static void ShowNetworkError()
    {
        if (LandingSceneGod.Instance is { } landing)
        {
            landing.MessageBox.ShowMessage(MatchmakingMessages.NetworkError, autoHide: true);
        }
        else if (MatchmakingScreens.Private is { } screen)
        {
            Log.Information("PVP: HOST showing connection error in PrivateMatchmakingController");
            screen.ShowBadInternetMessageBox();
        }
        else
        {
            Log.Error("PVP: HOST no message box available for error display");
        }
    }

    private async Task StartHost()
    {
        CancellationToken left = Manager.UntilStateLeft;
        try
        {
            Log.Information("PVP: HOST StartHost - before SetupHostConnectionAsync");
            await Manager.Method.SetupHostConnectionAsync();
            left.ThrowIfCancellationRequested();
            StartSession();
        }
        catch (Exception exception)
        {
            if (left.IsCancellationRequested)
                return;

            Log.Error($"PVP: HOST failed to start (Error={exception.Message})");
            ShowNetworkError();
            StartHostFailed(message: "");
        }
    }

    private void StartSession()
    {
        bool isPrivate = ArenaSelectPanelScreenController.PrivateMatch;
        Log.Information($"PVP: HOST relay configured, Private={isPrivate}) - preparing NetworkManager");
        Manager.InitialiseTemplates("HOST");
        Session.Config.SceneManagement = true;
        Log.Information($"PVP: HOST EnableSceneManagement=true, SceneManager={(Session.Scenes is null ? "NULL (normal before StartHost)" : "EXISTS")}");
        Log.Information($"PVP: HOST starting NetworkManager (SceneManagement=true, Private={isPrivate})");
        if (!Session.StartHost())
        {
            Log.Error("PVP: HOST StartHost returned FALSE - startup failed");
            StartHostFailed();
            return;
        }

        Log.Information($"PVP: HOST NetworkManager.StartHost returned true - SceneManager={(Session.Scenes is null ? "STILL NULL - BUG" : "NOW EXISTS")}");
        Log.Information(
            $"PVP: HOST StartHost complete - IsListening={Session.IsListening}, IsServer={Session.IsServer}, IsClient={Session.IsClient}, "
            + $"LocalClientId={Session.LocalClientId}, ConnectedClients={Session.ConnectedClients.Count}");
    }

    /// <summary>Nobody would try again, so a public search ends too.</summary>
    /// <param name="message">For the hub, in place of the usual one.</param>
    private void StartHostFailed(string? message = null)
    {
        MatchmakingScreenController.PendingPostMatchmakingMessage = message ?? MatchmakingMessages.NetworkError;
        Manager.ChangeState(Manager.Offline);
        MatchmakingScreens.Fail("The host could not start");
    }
}

using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Infrastructure;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP.ConnectionManagement.States;

/// <summary>A guest on its way to the host. If it doesn't get there, a public search goes on, and a private match fails.</summary>
public class ClientConnectingState(ConnectionManager manager) : OnlineState(manager)
{
    private static readonly TimeSpan PauseBeforeNextSearch = TimeSpan.FromMilliseconds(500);

    private string LobbyText =>
        $"LobbyId={Lobbies.CurrentNimbusLobby?.Id ?? "NULL"}, LobbyCode={Lobbies.CurrentNimbusLobby?.LobbyCode ?? "NULL"}, "
        + $"LocalRelay={Manager.LocalLobby.RelayJoinCode ?? "NULL"}";

    public override void Enter()
    {
        MatchmakingScreens.Public?.SetMMStatus(MMStatus.CONNECTING);
        ConnectClientAsync().Forget("Connecting to the host");
    }

    public override void OnClientConnected(ulong clientId)
    {
        Log.Information("PVP: CLIENT connected, switching to ClientConnectedState");
        Manager.ChangeState(Manager.ClientConnected);
    }

    public override void OnClientDisconnect(ulong clientId)
    {
        Log.Warning($"PVP: CLIENT connection rejected/failed (clientId={clientId}, WasConnected={false})");
        Log.Information("PVP: Connection rejected before match started - retrying with next lobby");
        HandleConnectionRejectionAsync().Forget("Searching again");
    }

    public override void OnTransportFailure()
    {
        Log.Error("PVP: CLIENT transport layer failed");
        base.OnTransportFailure();
    }

    protected async Task ConnectClientAsync()
    {
        CancellationToken left = Manager.UntilStateLeft;
        AttemptLog log = new();
        try
        {
            log.Information($"ConnectClientAsync start ({LobbyText})");
            log.Information("before SetupClientConnectionAsync");
            await Manager.Method.SetupClientConnectionAsync();
            left.ThrowIfCancellationRequested();
            log.Information("after SetupClientConnectionAsync");
            Manager.InitialiseTemplates("CLIENT");

            string? relayCode = Manager.LocalLobby.RelayJoinCode;
            log.Information($"relay configured (RelayCode={relayCode}, Private={ArenaSelectPanelScreenController.PrivateMatch}) - starting NetworkManager");
            log.Information($"NetworkManager state pre-StartClient ({RolesText})");
            if (!Session.StartClient())
                throw new InvalidOperationException("NetworkManager StartClient returned false");
            log.Information($"StartClient invoked (RelayCode={relayCode}, elapsedMs={log.ElapsedMs})");
        }
        catch (Exception exception)
        {
            if (left.IsCancellationRequested)
                return;

            log.Warning($"connect setup failed ({LobbyText}, ExceptionType={exception.GetType().Name}, Error={exception.Message}, elapsedMs={log.ElapsedMs})");
            log.Warning($"NetworkManager state on failure ({RolesText})");
            Log.Information("PVP: Connection setup failed - retrying with next lobby or hosting");
            await HandleConnectionRejectionAsync();
        }
    }

    private async Task HandleConnectionRejectionAsync()
    {
        CancellationToken left = Manager.UntilStateLeft;
        if (Lobbies.CurrentNimbusLobby is { } lobby)
        {
            Log.Information($"PVP: Leaving lobby after rejection (LobbyId={lobby.Id})");
            await Lobbies.EndTracking();
        }

        if (left.IsCancellationRequested)
            return;

        bool searchesOn = MatchmakingScreens.IsSearching && !ArenaSelectPanelScreenController.PrivateMatch;
        if (!searchesOn)
            MatchmakingScreenController.PendingPostMatchmakingMessage = MatchmakingMessages.CouldNotEstablishArena;

        Manager.ChangeState(Manager.Offline);
        if (!searchesOn)
            return;

        CancellationToken ended = Lobbies.UntilEnded;
        Log.Information("PVP: CONNECTION REJECTED - retrying TryJoinLobby to find another match or host our own");
        await GameHost.Current.Delay(PauseBeforeNextSearch);
        if (ended.IsCancellationRequested || !MatchmakingScreens.IsSearching)
            return;

        if (PvPBootManager.Instance is { } driver)
            await driver.TryJoinLobby();
        else
            Log.Error("PVP: Cannot retry - PvPBootManager.Instance is null");
    }
}

/// <summary>A guest that has been let in. It stays so for the whole battle, also when the link ends.</summary>
public sealed class ClientConnectedState(ConnectionManager manager) : OnlineState(manager)
{
    public override void Enter()
    {
        HullKey hull = DataProvider.GameModel.PlayerLoadout.Hull;
        Log.Information($"PVP: CLIENT connected to HOST (LocalHull={hull.PrefabName}) - waiting for game sync");
        PvPBattleSceneGodTunnel.PlayerBCruiserType = StaticPrefabKeys.Hulls.GetHullType(hull);

        // A match is one battle. A host that began it anew would undo its defeat, and leave the guest with no screen to go home by.
        Session.Scenes!.LoadStarted += name => Session.Config.Scenes.Remove(name);
        OnOpponentFound();
    }

    public override void OnClientDisconnect(ulong clientId)
    {
        Log.Information($"PVP: CLIENT HOST disconnected (clientId={clientId})");
        OnOpponentLost();
    }

    public override void OnTransportFailure() => OnOwnLinkLost();

    public override void LeaveLobby() => Lobbies.EndTracking();
}

/// <summary>A guest that tries to get back to its host. A battle can't be rejoined, so the game never enters it.</summary>
public sealed class ClientReconnectingState(ConnectionManager manager, IPublisher<ReconnectMessage> progress) : ClientConnectingState(manager)
{
    private const int MaxAttempts = ConnectionManager.NbReconnectAttempts;

    private static readonly TimeSpan TimeBetweenAttempts = TimeSpan.FromSeconds(5);

    private string _lobbyCode = "";
    private int _nbAttempts;

    private bool IsRefusalFinal => Enum.TryParse(Session.DisconnectReason, out ConnectStatus status)
        && status is ConnectStatus.ServerFull or ConnectStatus.UserRequestedDisconnect or ConnectStatus.IncompatibleBuildType or ConnectStatus.HostEndedSession;

    public override void Enter()
    {
        _nbAttempts = 0;
        _lobbyCode = Lobbies.CurrentNimbusLobby?.LobbyCode ?? "";
        ReconnectAsync().Forget("Reconnecting");
    }

    public override void Exit() => progress.Publish(new ReconnectMessage(MaxAttempts, MaxAttempts));

    public override void OnClientDisconnect(ulong clientId)
    {
        if (_nbAttempts >= MaxAttempts || IsRefusalFinal)
            Manager.ChangeState(Manager.Offline);
        else
            ReconnectAsync().Forget("Reconnecting");
    }

    private async Task ReconnectAsync()
    {
        CancellationToken left = Manager.UntilStateLeft;
        if (_nbAttempts > 0)
            await GameHost.Current.Delay(TimeBetweenAttempts);
        if (left.IsCancellationRequested)
            return;

        Log.Information($"PVP: CLIENT lost connection to HOST (LobbyCode={_lobbyCode}) - attempting reconnect");
        Session.Shutdown();
        string lobbyId = Manager.LocalLobby.LobbyID ?? "";
        Log.Information($"PVP: CLIENT reconnect attempt {_nbAttempts + 1}/{MaxAttempts} (LobbyID={lobbyId})");
        progress.Publish(new ReconnectMessage(_nbAttempts++, MaxAttempts));

        bool isWelcome = _lobbyCode.Length == 0 || await Lobbies.ReconnectToLobbyAsync(lobbyId) is not null;
        if (left.IsCancellationRequested)
            return;

        if (isWelcome)
        {
            await ConnectClientAsync();
            return;
        }

        Log.Warning($"PVP: CLIENT reconnect failed (LobbyID={lobbyId}, Attempt={_nbAttempts}/{MaxAttempts})");
        OnClientDisconnect(NetSession.HostId);
    }
}

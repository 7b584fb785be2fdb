using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Lobbies;

namespace Ironwake.PvP.ConnectionManagement.States;

/// <summary>One state of the <see cref="ConnectionManager"/>. What it doesn't override does nothing.</summary>
public abstract class ConnectionState(ConnectionManager manager)
{
    protected ConnectionManager Manager { get; } = manager;

    protected NetSession Session => Manager.NetworkManager;

    protected LobbyServiceFacade Lobbies => Manager.LobbyServiceFacade;

    protected string RolesText => $"IsListening={Session.IsListening}, IsClient={Session.IsClient}, IsServer={Session.IsServer}";

    public abstract void Enter();

    public virtual void Exit() { }

    public virtual void OnClientConnected(ulong clientId) { }

    public virtual void OnClientDisconnect(ulong clientId) { }

    public virtual void OnServerStarted() { }

    public virtual void StartClientIP(string playerName, string address, ushort port) { }

    public virtual void StartClientLobby(string playerName) { }

    public virtual void StartHostIP(string playerName, string address, ushort port) { }

    public virtual void StartHostLobby(string playerName) { }

    public virtual void OnUserRequestedShutdown() { }

    public virtual void ApprovalCheck(ApprovalRequest request, ApprovalResponse response) { }

    public virtual void OnTransportFailure() { }

    public virtual void LeaveLobby() { }

    public virtual void LockLobby() { }

    /// <summary>A battle that is under way sees for itself that the other side has gone, and asks the flag why.</summary>
    protected static void OnOpponentLost()
    {
        PvPBattleSceneGodTunnel.OpponentQuit = true;
        if (MatchmakingScreens.IsAnyShown)
            MatchmakingScreens.Fail("The opponent has disconnected", MatchmakingMessages.EnemyLeft);
    }

    /// <summary>It is no win: the opponent may well be there. A battle that is under way ends by itself.</summary>
    protected static void OnOwnLinkLost()
    {
        if (MatchmakingScreens.IsAnyShown)
            MatchmakingScreens.Fail("The connection was lost", MatchmakingMessages.NetworkError);
    }

    protected void OnOpponentFound()
    {
        PvPBattleSceneGodTunnel.OpponentQuit = false;
        Manager.WatchMatchStart();
        MatchmakingScreens.Public?.SetFoundVictimString();
    }
}

/// <summary>Where every session starts and ends. Entering it decides who cleans up.</summary>
public sealed class OfflineState(ConnectionManager manager) : ConnectionState(manager)
{
    public override void Enter()
    {
        Lobbies.EndTracking();
        Session.Shutdown();
        if (MatchmakingExit.IsLeaving)
            return;

        if (MatchmakingScreens.IsSearching)
        {
            Log.Information("PVP: Connection attempt failed during matchmaking search - matchmaking controller will retry or host");
        }
        else if (MatchmakingScreens.Open is not null)
        {
            Log.Information(MatchmakingScreens.Public is null
                ? "PVP: Connection failed, calling PrivateMatchmaking.FailedMatchmaking"
                : "PVP: Connection failed after match started or cancelled, calling MatchmakingScreen.FailedMatchmaking");
            MatchmakingScreens.Fail("Unknown");
        }
        else
        {
            Log.Warning("PVP: No matchmaking controller found, cleaning up network objects and unloading PVP scenes");
            MatchmakingExit.Leave();
        }
    }

    public override void StartClientIP(string playerName, string address, ushort port) =>
        Start(Manager.ClientConnecting, new ConnectionMethodIP(address, port, Manager, Manager.ProfileManager, playerName));

    public override void StartHostIP(string playerName, string address, ushort port) =>
        Start(Manager.StartingHost, new ConnectionMethodIP(address, port, Manager, Manager.ProfileManager, playerName));

    public override void StartClientLobby(string playerName) => StartThroughLobby(nameof(StartClientLobby), "ClientConnecting", Manager.ClientConnecting, playerName);

    public override void StartHostLobby(string playerName) => StartThroughLobby(nameof(StartHostLobby), "StartingHost", Manager.StartingHost, playerName);

    private void StartThroughLobby(string operation, string stateName, ConnectionState state, string playerName)
    {
        Log.Information($"PVP: OfflineState.{operation} - creating ConnectionMethodLobby");
        ConnectionMethodLobby method = Manager.CreateLobbyMethod(playerName);
        Log.Information($"PVP: OfflineState.{operation} - changing state to {stateName}");
        Start(state, method);
        Log.Information($"PVP: OfflineState.{operation} - state changed");
    }

    private void Start(ConnectionState state, ConnectionMethodBase method)
    {
        Manager.Method = method;
        Manager.ChangeState(state);
    }
}

/// <summary>A state that a shutdown or a broken link ends.</summary>
public abstract class OnlineState(ConnectionManager manager) : ConnectionState(manager)
{
    public override void OnUserRequestedShutdown() => Manager.ChangeState(Manager.Offline);

    public override void OnTransportFailure() => Manager.ChangeState(Manager.Offline);
}

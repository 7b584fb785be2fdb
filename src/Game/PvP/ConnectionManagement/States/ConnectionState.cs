using Ironwake.Engine.Network;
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

using Ironwake.Engine;

namespace Ironwake.PvP.ConnectionManagement.States;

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

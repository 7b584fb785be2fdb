using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.ConnectionManagement.States;
using Ironwake.PvP.DynamicPrefabs;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Lobbies;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>
/// The state machine of an online session. It passes the session's events and the screens' requests to its current
/// state, and what that has no use for is ignored.
/// </summary>
public sealed class ConnectionManager : SceneComponent, INetworkObject
{
    public const string ObjectName = "ConnectionManager";

    /// <summary>The host included.</summary>
    public const int MaxConnectedPlayers = 2;

    public const int NbReconnectAttempts = 2;

    /// <summary>From finding an opponent until the battle shows, in seconds of game time.</summary>
    public const float LongestMatchStartInS = 35;

    private const int DefaultLatencyLimit = 300;

    private static readonly TimeSpan RebindPause = TimeSpan.FromMilliseconds(500);

    private CancellationTokenSource _stateEnding = new();
    private DelayedCall? _matchStartLimit;

    /// <summary>From one player over the relay to the other, in milliseconds.</summary>
    public static int LatencyLimit { get; private set; } = DefaultLatencyLimit;

    public NetSession NetworkManager { get; private set; } = null!;

    public ConnectionState CurrentState { get; private set; } = null!;

    /// <summary>The host is moving to another relay, so its own connection is no news.</summary>
    public bool IsRebinding { get; private set; }

    public bool IsRefreshingRelay => LocalLobby is { IsRefreshingRelay: true };

    internal LobbyServiceFacade LobbyServiceFacade { get; private set; } = null!;

    internal LocalLobby LocalLobby { get; private set; } = null!;

    internal ProfileManager ProfileManager { get; private set; } = null!;

    /// <summary>The way by which the session was last started.</summary>
    internal ConnectionMethodBase Method { get; set; } = null!;

    /// <summary>Cancelled when the current state is left. Work that a state has begun looks at it after each wait.</summary>
    internal CancellationToken UntilStateLeft => _stateEnding.Token;

    internal OfflineState Offline { get; private set; } = null!;

    internal ClientConnectingState ClientConnecting { get; private set; } = null!;

    internal ClientConnectedState ClientConnected { get; private set; } = null!;

    internal ClientReconnectingState ClientReconnecting { get; private set; } = null!;

    internal StartingHostState StartingHost { get; private set; } = null!;

    internal HostingState Hosting { get; private set; } = null!;

    public void Initialise(
        NetSession networkManager, LobbyServiceFacade lobbyServiceFacade, ProfileManager profileManager, LocalLobby localLobby,
        IPublisher<ReconnectMessage> reconnectMessages)
    {
        Log.Information("PVP: ConnectionManager.Initialise - UNSUBSCRIBING old callbacks");
        Unsubscribe();
        (NetworkManager, LobbyServiceFacade, ProfileManager, LocalLobby) = (networkManager, lobbyServiceFacade, profileManager, localLobby);
        (Offline, ClientConnecting, ClientConnected) = (new(this), new(this), new(this));
        (ClientReconnecting, StartingHost, Hosting) = (new(this, reconnectMessages), new(this), new(this));

        LatencyLimit = StaticData.MaxLatency == 0 ? DefaultLatencyLimit : StaticData.MaxLatency;
        Log.Information($"Remote Config latency limit set to {StaticData.MaxLatency}");

        // It isn't entered, which would tear the session down.
        CurrentState = Offline;
        networkManager.Config.SameTemplatesCheck = false;

        Log.Information("PVP: ConnectionManager.Initialise - SUBSCRIBING new callbacks");
        networkManager.ClientConnected += OnClientConnectedCallback;
        networkManager.ClientDisconnected += OnClientDisconnectCallback;
        networkManager.ServerStarted += OnServerStarted;
        networkManager.Approve += ApprovalCheck;
        networkManager.TransportFailed += OnTransportFailure;
        Log.Information("PVP: ConnectionManager.Initialise complete");
    }

    public void ResetToOffline()
    {
        Log.Information("PVP: ConnectionManager.ResetToOffline");
        ChangeState(Offline);
    }

    public void StartClientLobby(string playerName) => CurrentState.StartClientLobby(playerName);

    public void StartHostLobby(string playerName) => CurrentState.StartHostLobby(playerName);

    public void StartClientIp(string playerName, string address, ushort port) => CurrentState.StartClientIP(playerName, address, port);

    public void StartHostIp(string playerName, string address, ushort port) => CurrentState.StartHostIP(playerName, address, port);

    public void RequestShutdown() => CurrentState.OnUserRequestedShutdown();

    public void LeaveLobby() => CurrentState.LeaveLobby();

    public void LockLobby() => CurrentState.LockLobby();

    public void DestroyNetworkObject() => SceneObject.Destroy();

    /// <summary>Allocates a relay, unless there is one, and publishes it in the lobby. The host's start then uses it.</summary>
    public async Task SetupRelayForMatchmaking(string playerName, bool forceNew)
    {
        Log.Information($"PVP: SetupRelayForMatchmaking - creating relay allocation (forceNew={forceNew})");
        await CreateLobbyMethod(playerName).SetupHostConnectionAsync(configureTransport: false, forceNew);
        Log.Information("PVP: SetupRelayForMatchmaking - relay allocated, lobby updated with RelayJoinCode");
    }

    public void ClearCachedRelay()
    {
        LocalLobby?.CachedRelayAllocation = null;
        Log.Information("PVP: Cleared cached relay allocation");
    }

    /// <summary>Starts the running host again, on the relay that was allocated last.</summary>
    public async Task RebindServerToNewRelay(string playerName)
    {
        if (NetworkManager is not { IsServer: true })
        {
            Log.Warning("PVP: RebindServerToNewRelay called but server not running");
            return;
        }

        CancellationToken left = UntilStateLeft;
        IsRebinding = true;
        try
        {
            Log.Information("PVP: Shutting down server to rebind to new relay");
            NetworkManager.Shutdown();
            await GameHost.Current.Delay(RebindPause);
            left.ThrowIfCancellationRequested();

            Log.Information("PVP: Reconfiguring NetworkManager with new relay");
            await CreateLobbyMethod(playerName).SetupHostConnectionAsync();
            InitialiseTemplates("RebindServerToNewRelay");
            NetworkManager.Config.SceneManagement = true;
            Log.Information("PVP: Starting server on new relay");
            if (!NetworkManager.StartHost())
            {
                Log.Error("PVP: RebindServerToNewRelay - StartHost returned false");
                throw new InvalidOperationException("Failed to start host on new relay");
            }
        }
        finally
        {
            IsRebinding = false;
        }

        Log.Information($"PVP: Server rebound to new relay - IsListening={NetworkManager.IsListening}, ConnectedClients={NetworkManager.ConnectedClients.Count}");
    }

    internal void ChangeState(ConnectionState next)
    {
        EndState();
        CurrentState.Exit();
        CurrentState = next;
        next.Enter();
    }

    /// <summary>
    /// An opponent has been found, and the screen's buttons are gone. If it still covers the battle when the time is up,
    /// the player is brought home.
    /// </summary>
    internal void WatchMatchStart() => _matchStartLimit ??= CallAfter(LongestMatchStartInS, () =>
    {
        if (MatchmakingScreens.IsAnyShown)
            MatchmakingScreens.Fail("The battle did not start in time", MatchmakingMessages.CouldNotLoadArena);
    });

    internal ConnectionMethodLobby CreateLobbyMethod(string playerName) => new(LobbyServiceFacade, LocalLobby, this, ProfileManager, playerName);

    internal void InitialiseTemplates(string who)
    {
        if (DynamicPrefabLoadingUtilities.HashOfDynamicPrefabGUIDs != DynamicPrefabLoadingUtilities.EmptyDynamicPrefabHash)
            return;

        Log.Information($"PVP: {who} - before DynamicPrefabLoadingUtilities.Init");
        DynamicPrefabLoadingUtilities.Init(NetworkManager);
        Log.Information($"PVP: {who} - after DynamicPrefabLoadingUtilities.Init");
    }

    protected override void OnCreated() => GameHost.Current.Scenes.Keep(SceneObject);

    protected override void OnDisabled()
    {
        if (!IsGone)
            return;
        EndState();
        Unsubscribe();
    }

    private static void OnSceneLoadEventCompleted(SceneLoadResult result)
    {
        if (result.TimedOut.Count > 0)
            Log.Error($"PVP: Scene load timeout - {result.TimedOut.Count} clients failed to load {result.SceneName}");
    }

    private void EndState()
    {
        _matchStartLimit?.Cancel();
        _matchStartLimit = null;
        _stateEnding.Cancel();
        _stateEnding = new CancellationTokenSource();
    }

    private void Unsubscribe()
    {
        if (NetworkManager is not { } session)
            return;

        session.ClientConnected -= OnClientConnectedCallback;
        session.ClientDisconnected -= OnClientDisconnectCallback;
        session.ServerStarted -= OnServerStarted;
        session.Approve -= ApprovalCheck;
        session.TransportFailed -= OnTransportFailure;
    }

    private void OnClientConnectedCallback(ulong clientId) => CurrentState.OnClientConnected(clientId);

    private void OnClientDisconnectCallback(ulong clientId) => CurrentState.OnClientDisconnect(clientId);

    /// <summary>The scenes' events end with this run of the session.</summary>
    private void OnServerStarted()
    {
        NetworkManager.Scenes?.LoadedByAll += OnSceneLoadEventCompleted;
        CurrentState.OnServerStarted();
    }

    private void ApprovalCheck(ApprovalRequest request, ApprovalResponse response) => CurrentState.ApprovalCheck(request, response);

    private void OnTransportFailure() => CurrentState.OnTransportFailure();
}

/// <summary>Why a connection came about or didn't. Its name is what travels as the reason of a disconnect.</summary>
public enum ConnectStatus
{
    Undefined = 0,
    Success = 1,
    ServerFull = 2,
    LoggedInAgain = 3,
    UserRequestedDisconnect = 4,
    GenericDisconnect = 5,
    Reconnecting = 6,
    IncompatibleBuildType = 7,
    HostEndedSession = 8,
    StartHostFailed = 9,
    StartClientFailed = 10,
}

/// <summary>How far a reconnection has come.</summary>
/// <param name="CurrentAttempt">From 0. It equals the maximum when no more attempts are made.</param>
public readonly record struct ReconnectMessage(int CurrentAttempt, int MaxAttempt);

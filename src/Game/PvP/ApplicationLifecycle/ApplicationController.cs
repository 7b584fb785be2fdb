using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.DynamicPrefabs;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Lobbies;
using Ironwake.PvP.Matchplay;
using Ironwake.PvP.Popups;

namespace Ironwake.PvP.ApplicationLifecycle;

/// <summary>
/// The root of an online session: it makes the session's objects and wires them. It comes with a matchmaking scene, and
/// lives until <see cref="SessionObjects.DestroyAll"/>.
/// </summary>
public sealed class ApplicationController : SceneComponent, INetworkObject
{
    public const string ObjectName = "ApplicationController";

    private readonly DisposableGroup _subscriptions = new();
    private ConnectionManager? _connectionManager;
    private LobbyServiceFacade? _lobbyServiceFacade;

    public static ApplicationController? Instance { get => field.Exists() ? field : null; private set; }

    /// <summary>Absent until <see cref="InitialiseServices"/>.</summary>
    public NetSession? NetworkManager { get; private set; }

    public MessageChannel<QuitApplicationMessage> QuitChannel { get; } = new();

    public MessageChannel<NimbusServiceErrorMessage> NimbusServiceErrorChannel { get; } = new();

    public MessageChannel<ConnectStatus> ConnectionStatusChannel { get; } = new();

    public MessageChannel<ReconnectMessage> ReconnectChannel { get; } = new();

    public BufferedMessageChannel<LobbyListFetchedMessage> LobbyListChannel { get; } = new();

    /// <summary>Builds the session, and with it <see cref="PvPBootManager.Instance"/>. A second call does nothing.</summary>
    public void InitialiseServices()
    {
        if (NetworkManager is not null)
            return;

        UpdateRunner updateRunner = Instantiate<UpdateRunner>(UpdateRunner.ObjectName);
        NetworkManager = Instantiate<NetSession>(IWNetworkManager.ObjectName);
        _connectionManager = Instantiate<ConnectionManager>(ConnectionManager.ObjectName);

        Scene lasting = GameHost.Current.Scenes.Persistent;
        lasting.Create("UIMessageManager").AddComponent<ConnectionStatusMessageUIManager>().Initialize(ConnectionStatusChannel, ReconnectChannel);
        lasting.Create("UIServiceMessageManager").AddComponent<NimbusServicesUIHandler>().Initialize(NimbusServiceErrorChannel);

        (LocalLobbyUser localUser, LocalLobby localLobby) = (new(), new());
        _lobbyServiceFacade = new LobbyServiceFacade(updateRunner, localLobby, localUser, NimbusServiceErrorChannel, LobbyListChannel);
        _connectionManager.Initialise(NetworkManager, _lobbyServiceFacade, new ProfileManager(), localLobby, ReconnectChannel);
        _ = new PvPBootManager(localUser, localLobby, _lobbyServiceFacade, _connectionManager, new AuthenticationServiceFacade(NimbusServiceErrorChannel));

        _subscriptions.Add(QuitChannel.Subscribe(QuitGame));
        GameHost.Current.QuitRequested += OnWantToQuit;
    }

    /// <summary>Returns to offline, and keeps the session's objects.</summary>
    public void ReinitialiseServicesForFLEE()
    {
        Log.Information("PVP: ApplicationController.ReinitialiseServicesForFLEE - lightweight reset (matching organic flow)");
        if (NetworkManager is not { } session)
            return;

        Log.Information($"PVP: NetworkManager state - {Describe(session)}");
        if (session.IsListening)
        {
            Log.Information("PVP: Calling NetworkManager.Shutdown() (keeping instance alive)");
            session.Shutdown();
            Log.Information($"PVP: After Shutdown - {Describe(session)}");
        }

        Log.Information("PVP: Resetting ConnectionManager to OfflineState");
        _connectionManager!.ResetToOffline();
        Log.Information("PVP: Clearing static caches");
        DynamicPrefabLoadingUtilities.Init(session);
        SynchedServerData.ClearInstance();
        Log.Information("PVP: FLEE reset complete - NetworkManager instance preserved");
    }

    public void DestroyNetworkObject()
    {
        _subscriptions.Dispose();
        _lobbyServiceFacade?.EndTracking();
        SceneObject.Destroy();
    }

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        Instance = this;
        GameHost.Current.Scenes.Keep(SceneObject);
    }

    protected override void OnGone() => GameHost.Current.QuitRequested -= OnWantToQuit;

    private static T Instantiate<T>(string name) where T : class =>
        GameHost.Current.Assets.Load<Template>(name).Instantiate(GameHost.Current.Scenes.Persistent).GetRequiredComponent<T>();

    private static string Describe(NetSession session) => $"IsListening={session.IsListening}, IsServer={session.IsServer}, IsClient={session.IsClient}";

    private static void QuitGame(QuitApplicationMessage message) => GameHost.Current.RequestQuit();

    /// <summary>The game waits for the lobby to be left as it waits for its save: at the same time, and not for ever.</summary>
    private void OnWantToQuit(QuitRequest request) => request.WaitFor(_lobbyServiceFacade!.EndTracking());
}

/// <summary>Asks the game to end.</summary>
public sealed record QuitApplicationMessage;

using Ironwake.Engine.Network;

namespace Ironwake.Online;

/// <summary>The services of a game without a server: nobody is signed in, and every request says so.</summary>
internal sealed class OfflineServices
    : IOnlineServices, ISignIn, ILobbies, IRelay, IRegionLatency, IRemoteConfig, IEconomy, ILeaderboards, ICloudSave
{
    private const string Reason = "Not signed in.";

    public event Action? SignedIn { add { } remove { } }

    public event Action? SignedOut { add { } remove { } }

    public event Action? Expired { add { } remove { } }

    public event Action<Exception>? SignInFailed { add { } remove { } }

    public event Action<ConfigOrigin>? Fetched { add { } remove { } }

    public ServicesState State { get; private set; }

    public string ProjectId => "";

    public string? Environment { get; private set; }

    public bool IsReachable => false;

    public ISignIn SignIn => this;

    public ILobbies Lobbies => this;

    public IRelay Relay => this;

    public IRegionLatency Latency => this;

    public IRemoteConfig Config => this;

    public IEconomy Economy => this;

    public ILeaderboards Boards => this;

    public ICloudSave Save => this;

    public bool IsSignedIn => false;

    public bool IsAuthorized => false;

    public string? PlayerId => null;

    public string? AccessToken => null;

    public IReadOnlyList<VirtualPurchase> Purchases => [];

    public Task Initialise(string environment)
    {
        (State, Environment) = (ServicesState.Initialised, environment);
        return Task.CompletedTask;
    }

    public Task<bool> Probe(TimeSpan limit, Uri? address = null) => Task.FromResult(false);

    public Task SignInAnonymously() => Task.FromException(new AuthenticationException(ErrorCodes.Unreachable, "There is no server."));

    public void SignOut() { }

    public void SwitchProfile(string profile) { }

    public Task UpdatePlayerName(string name) => Task.FromException(new AuthenticationException(ErrorCodes.Unauthorised, Reason));

    public Task<Lobby> Create(string name, int maxPlayers, bool isPrivate, LobbyData? playerData, LobbyData? lobbyData) => NoLobby<Lobby>();

    public Task<Lobby> JoinById(string id, LobbyData? playerData) => NoLobby<Lobby>();

    public Task<Lobby> JoinByCode(string code, LobbyData? playerData) => NoLobby<Lobby>();

    public Task<Lobby> QuickJoin(IReadOnlyList<LobbyFilter>? filters, LobbyData? playerData) => NoLobby<Lobby>();

    public Task<List<Lobby>> Query(int count, IReadOnlyList<LobbyFilter>? filters, IReadOnlyList<LobbyOrder>? orders) => NoLobby<List<Lobby>>();

    public Task<Lobby> Get(string id) => NoLobby<Lobby>();

    public Task<Lobby> Reconnect(string id) => NoLobby<Lobby>();

    public Task<Lobby> Update(string id, LobbyData? data, bool? isPrivate = null, bool? isLocked = null) => NoLobby<Lobby>();

    public Task<Lobby> UpdatePlayer(string id, string playerId, LobbyData? data, string? allocationId, string? connectionInfo) => NoLobby<Lobby>();

    public Task RemovePlayer(string id, string playerId) => NoLobby<Lobby>();

    Task ILobbies.Delete(string id) => NoLobby<Lobby>();

    public Task Ping(string id) => NoLobby<Lobby>();

    public Task<Allocation> Allocate(int connections, string? region = null) => NoRelay<Allocation>();

    public Task<string> JoinCode(Guid allocation) => NoRelay<string>();

    public Task<JoinAllocation> Join(string code) => NoRelay<JoinAllocation>();

    public ITransport CreateTransport(RelayServerData server) => throw new RelayServiceException(ErrorCodes.Unauthorised, Reason);

    public Task<List<RegionResult>> Measure(string service, IReadOnlyList<string>? regions = null) => Task.FromResult<List<RegionResult>>([]);

    public Task<ConfigOrigin> Fetch() => Task.FromResult(ConfigOrigin.Default);

    public string Json(string key, string fallback) => fallback;

    public string Text(string key, string fallback) => fallback;

    public bool Flag(string key, bool fallback) => fallback;

    public Task Sync() => NoEconomy<bool>();

    public Task<List<Balance>> Balances() => NoEconomy<List<Balance>>();

    public Task<List<OwnedItem>> Inventory() => NoEconomy<List<OwnedItem>>();

    public Task SetBalance(string currency, long value) => NoEconomy<bool>();

    public Task<PurchaseResult> Buy(string purchaseId) => NoEconomy<PurchaseResult>();

    public Task AddScore(string board, double score) => Refused<bool>();

    public Task<List<LeaderboardEntry>> Scores(string board) => Refused<List<LeaderboardEntry>>();

    public Task<Dictionary<string, string>> Load(IReadOnlyCollection<string> keys) => Refused<Dictionary<string, string>>();

    public Task Put(IReadOnlyDictionary<string, string> values) => Refused<bool>();

    Task ICloudSave.Delete(string key) => Refused<bool>();

    public Task<List<string>> Keys() => Refused<List<string>>();

    private static Task<T> Refused<T>() => Task.FromException<T>(new RequestFailedException(ErrorCodes.Unauthorised, Reason));

    private static Task<T> NoLobby<T>() => Task.FromException<T>(new LobbyServiceException(LobbyExceptionReason.Unauthorised, Reason));

    private static Task<T> NoRelay<T>() => Task.FromException<T>(new RelayServiceException(ErrorCodes.Unauthorised, Reason));

    private static Task<T> NoEconomy<T>() => Task.FromException<T>(new EconomyException(ErrorCodes.Unauthorised, Reason));
}

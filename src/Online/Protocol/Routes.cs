namespace Ironwake.Online.Protocol;

/// <summary>All that client and server say to each other. Only health and sign-in answer without a token.</summary>
public static class Routes
{
    /// <summary>Answers a plain GET with a <see cref="HealthReply"/>.</summary>
    public const string Health = "/health";

    /// <summary>With it begins all that concerns lobbies.</summary>
    public const string Lobbies = "/v1/lobbies/";

    /// <summary>With an allocation's id behind it, the WebSocket that carries <see cref="RelayFrame"/>s.</summary>
    public const string RelaySocket = "/v1/relay/socket/";

    /// <summary>The header that holds the key of a seat at the relay, in Base64.</summary>
    public const string RelayKeyHeader = "Relay-Key";

    public static Route<SignInRequest, SignInReply> SignIn { get; } = new("/v1/accounts/sign-in");

    public static Route<Named, Nothing> SetName { get; } = new("/v1/accounts/name");

    public static Route<List<string>, Dictionary<string, string>> LoadSaves { get; } = new("/v1/saves/load");

    public static Route<Dictionary<string, string>, Nothing> PutSaves { get; } = new("/v1/saves/put");

    public static Route<Named, Nothing> DeleteSave { get; } = new("/v1/saves/delete");

    public static Route<Nothing, List<string>> ListSaves { get; } = new("/v1/saves/keys");

    /// <summary>Gives the JSON text of every document and setting, by key.</summary>
    public static Route<Nothing, Dictionary<string, string>> Configuration { get; } = new("/v1/configuration");

    public static Route<Nothing, List<VirtualPurchase>> Purchases { get; } = new("/v1/economy/purchases");

    public static Route<Nothing, List<Balance>> Balances { get; } = new("/v1/economy/balances");

    public static Route<Nothing, List<OwnedItem>> Inventory { get; } = new("/v1/economy/inventory");

    public static Route<Balance, Nothing> SetBalance { get; } = new("/v1/economy/set-balance");

    public static Route<Named, PurchaseResult> Buy { get; } = new("/v1/economy/buy");

    public static Route<ScoreRequest, Nothing> AddScore { get; } = new("/v1/leaderboards/add");

    public static Route<Named, List<LeaderboardEntry>> Scores { get; } = new("/v1/leaderboards/scores");

    public static Route<CreateLobbyRequest, Lobby> CreateLobby { get; } = new(Lobbies + "create");

    public static Route<JoinLobbyRequest, Lobby> JoinLobbyById { get; } = new(Lobbies + "join-by-id");

    public static Route<JoinLobbyRequest, Lobby> JoinLobbyByCode { get; } = new(Lobbies + "join-by-code");

    public static Route<QuickJoinRequest, Lobby> QuickJoinLobby { get; } = new(Lobbies + "quick-join");

    public static Route<LobbyQuery, List<Lobby>> QueryLobbies { get; } = new(Lobbies + "query");

    public static Route<Named, Lobby> GetLobby { get; } = new(Lobbies + "get");

    public static Route<Named, Lobby> ReconnectToLobby { get; } = new(Lobbies + "reconnect");

    public static Route<UpdateLobbyRequest, Lobby> UpdateLobby { get; } = new(Lobbies + "update");

    public static Route<UpdatePlayerRequest, Lobby> UpdatePlayer { get; } = new(Lobbies + "update-player");

    public static Route<RemovePlayerRequest, Nothing> RemovePlayer { get; } = new(Lobbies + "remove-player");

    public static Route<Named, Nothing> DeleteLobby { get; } = new(Lobbies + "delete");

    public static Route<Named, Nothing> PingLobby { get; } = new(Lobbies + "ping");

    public static Route<AllocateRequest, Allocation> Allocate { get; } = new("/v1/relay/allocate");

    public static Route<Guid, Named> JoinCode { get; } = new("/v1/relay/join-code");

    public static Route<Named, JoinAllocation> JoinRelay { get; } = new("/v1/relay/join");
}

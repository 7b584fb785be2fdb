namespace Ironwake.Online.Protocol;

// The bodies of requests and replies that the game itself never sees. Routes says where each belongs.

/// <summary>The body of a request or reply that has nothing to say.</summary>
public sealed record Nothing
{
    public static Nothing Value { get; } = new();
}

/// <summary>A body of one name, key, id or code.</summary>
public sealed record Named(string Name);

/// <summary>The body of every refusal.</summary>
public sealed record ErrorReply(int Code, string Message);

/// <param name="Region">Where this server's relay stands.</param>
public sealed record HealthReply(string Status, string Region);

/// <param name="Secret">The account: <see cref="SecretLength"/> random bytes.</param>
public sealed record SignInRequest(byte[] Secret)
{
    public const int SecretLength = 32;
}

public sealed record SignInReply(string PlayerId, string AccessToken, int LifetimeInS)
{
    public override string ToString() => PlayerId;
}

public sealed record ScoreRequest(string Board, double Score);

public sealed record CreateLobbyRequest(string Name, int MaxPlayers, bool IsPrivate, LobbyData? PlayerData = null, LobbyData? Data = null);

public sealed record JoinLobbyRequest(string IdOrCode, LobbyData? PlayerData = null);

public sealed record QuickJoinRequest(IReadOnlyList<LobbyFilter>? Filters = null, LobbyData? PlayerData = null);

public sealed record LobbyQuery(int Count, IReadOnlyList<LobbyFilter>? Filters = null, IReadOnlyList<LobbyOrder>? Orders = null);

public sealed record UpdateLobbyRequest(string LobbyId, LobbyData? Data = null, bool? IsPrivate = null, bool? IsLocked = null);

public sealed record UpdatePlayerRequest(
    string LobbyId, string PlayerId, LobbyData? Data = null, string? AllocationId = null, string? ConnectionInfo = null);

public sealed record RemovePlayerRequest(string LobbyId, string PlayerId);

public sealed record AllocateRequest(int Connections);

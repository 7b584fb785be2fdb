namespace Ironwake.Online;

/// <summary>
/// Where players meet before a battle. Joining or creating one ends a player's membership of any other. Every lobby that comes back is the caller's own copy; every failure is a
/// <see cref="LobbyServiceException"/>.
/// </summary>
public interface ILobbies
{
    /// <summary>Opens a lobby with the caller as its host and only member.</summary>
    Task<Lobby> Create(string name, int maxPlayers, bool isPrivate, LobbyData? playerData, LobbyData? lobbyData);

    /// <summary>Joins a public lobby.</summary>
    Task<Lobby> JoinById(string id, LobbyData? playerData);

    Task<Lobby> JoinByCode(string code, LobbyData? playerData);

    /// <summary>Joins the oldest open lobby that passes the filters.</summary>
    Task<Lobby> QuickJoin(IReadOnlyList<LobbyFilter>? filters, LobbyData? playerData);

    /// <summary>
    /// The lobbies that are neither private, locked nor silent, and whose host stands at its relay, with their public
    /// entries only.
    /// </summary>
    Task<List<Lobby>> Query(int count, IReadOnlyList<LobbyFilter>? filters, IReadOnlyList<LobbyOrder>? orders);

    /// <summary>The whole lobby for its members. Others get what a query would show.</summary>
    Task<Lobby> Get(string id);

    /// <summary>The lobby, for a caller who is still a member.</summary>
    Task<Lobby> Reconnect(string id);

    /// <summary>For the host. What is left out stays as it is; an entry without a value is removed.</summary>
    Task<Lobby> Update(string id, LobbyData? data, bool? isPrivate = null, bool? isLocked = null);

    /// <summary>For the player themselves. What is left out stays as it is.</summary>
    Task<Lobby> UpdatePlayer(string id, string playerId, LobbyData? data, string? allocationId, string? connectionInfo);

    /// <summary>
    /// For the player themselves, or the host. A host who leaves hands over; an empty lobby goes. Whom the host has removed
    /// can't come back.
    /// </summary>
    Task RemovePlayer(string id, string playerId);

    /// <summary>For the host.</summary>
    Task Delete(string id);

    /// <summary>For the host: keeps the lobby listed for another 30 seconds.</summary>
    Task Ping(string id);
}

/// <summary>A condition that the lobbies of a query meet.</summary>
public sealed record LobbyFilter(LobbyField Field, FilterOperator Operator, string Value);

/// <summary>How a <see cref="LobbyFilter"/> compares a lobby's field with its value.</summary>
public enum FilterOperator
{
    Equal,
    AtLeast,
    AtMost,
}

/// <summary>One key by which the lobbies of a query are sorted.</summary>
public sealed record LobbyOrder(LobbyField Field, bool IsAscending);

/// <summary>What a query can filter and sort by: two facts of every lobby, and the index slots of its entries.</summary>
public enum LobbyField
{
    AvailableSlots,
    Created,
    String1,
    String2,
    String3,
    Number1,
    Number2,
}

/// <summary>A failed request of <see cref="ILobbies"/>.</summary>
public sealed class LobbyServiceException(LobbyExceptionReason reason, string message, Exception? inner = null)
    : RequestFailedException((int)reason, message, inner)
{
    public LobbyExceptionReason Reason { get; } = reason;
}

/// <summary>Why a lobby request failed.</summary>
public enum LobbyExceptionReason
{
    ValidationError = 16000,
    LobbyNotFound = 16001,
    PlayerNotFound = 16002,

    /// <summary>The player is a member already.</summary>
    LobbyConflict = 16003,
    LobbyFull = 16004,
    LobbyLocked = 16005,
    NoOpenLobbies = 16006,
    Unauthorised = 16401,
    Forbidden = 16403,

    /// <summary>The server didn't answer.</summary>
    RequestTimeOut = 16408,
    RateLimited = 16429,
    Unknown = 16999,
}

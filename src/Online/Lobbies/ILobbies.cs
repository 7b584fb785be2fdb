namespace Ironwake.Online;

/// <summary>
/// Where players meet before a battle. Every lobby that comes back is the caller's own copy; every failure is a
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

    /// <summary>The lobbies that are neither private, locked nor silent, with their public entries only.</summary>
    Task<List<Lobby>> Query(int count, IReadOnlyList<LobbyFilter>? filters, IReadOnlyList<LobbyOrder>? orders);

    /// <summary>The whole lobby for its members. Others get what a query would show.</summary>
    Task<Lobby> Get(string id);

    /// <summary>The lobby, for a caller who is still a member.</summary>
    Task<Lobby> Reconnect(string id);

    /// <summary>For the host. What is left out stays as it is; an entry without a value is removed.</summary>
    Task<Lobby> Update(string id, LobbyData? data, bool? isPrivate = null, bool? isLocked = null);

    /// <summary>For the player themselves. What is left out stays as it is.</summary>
    Task<Lobby> UpdatePlayer(string id, string playerId, LobbyData? data, string? allocationId, string? connectionInfo);

    /// <summary>For the player themselves, or the host. A host who leaves hands over; an empty lobby goes.</summary>
    Task RemovePlayer(string id, string playerId);

    /// <summary>For the host.</summary>
    Task Delete(string id);

    /// <summary>For the host: keeps the lobby listed for another 30 seconds.</summary>
    Task Ping(string id);
}

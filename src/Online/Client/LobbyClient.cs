using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>The server's lobbies.</summary>
internal sealed class LobbyClient(AccountClient account) : ILobbies
{
    public Task<Lobby> Create(string name, int maxPlayers, bool isPrivate, LobbyData? playerData, LobbyData? lobbyData) =>
        Ask(Routes.CreateLobby, new(name, maxPlayers, isPrivate, playerData, lobbyData));

    public Task<Lobby> JoinById(string id, LobbyData? playerData) => Ask(Routes.JoinLobbyById, new(id, playerData));

    public Task<Lobby> JoinByCode(string code, LobbyData? playerData) => Ask(Routes.JoinLobbyByCode, new(code, playerData));

    public Task<Lobby> QuickJoin(IReadOnlyList<LobbyFilter>? filters, LobbyData? playerData) => Ask(Routes.QuickJoinLobby, new(filters, playerData));

    public Task<List<Lobby>> Query(int count, IReadOnlyList<LobbyFilter>? filters, IReadOnlyList<LobbyOrder>? orders) =>
        Ask(Routes.QueryLobbies, new(count, filters, orders));

    public Task<Lobby> Get(string id) => Ask(Routes.GetLobby, new(id));

    public Task<Lobby> Reconnect(string id) => Ask(Routes.ReconnectToLobby, new(id));

    public Task<Lobby> Update(string id, LobbyData? data, bool? isPrivate = null, bool? isLocked = null) =>
        Ask(Routes.UpdateLobby, new(id, data, isPrivate, isLocked));

    public Task<Lobby> UpdatePlayer(string id, string playerId, LobbyData? data, string? allocationId, string? connectionInfo) =>
        Ask(Routes.UpdatePlayer, new(id, playerId, data, allocationId, connectionInfo));

    public Task RemovePlayer(string id, string playerId) => Ask(Routes.RemovePlayer, new(id, playerId));

    public Task Delete(string id) => Ask(Routes.DeleteLobby, new(id));

    public Task Ping(string id) => Ask(Routes.PingLobby, new(id));

    private static LobbyExceptionReason GetReason(int errorCode) => errorCode switch
    {
        ErrorCodes.Unreachable or ErrorCodes.Untrusted => LobbyExceptionReason.RequestTimeOut,
        ErrorCodes.Malformed or ErrorCodes.TooLarge => LobbyExceptionReason.ValidationError,
        ErrorCodes.Unauthorised => LobbyExceptionReason.Unauthorised,
        ErrorCodes.Forbidden => LobbyExceptionReason.Forbidden,
        ErrorCodes.RateLimited => LobbyExceptionReason.RateLimited,
        _ => Enum.IsDefined((LobbyExceptionReason)errorCode) ? (LobbyExceptionReason)errorCode : LobbyExceptionReason.Unknown,
    };

    private Task<TReply> Ask<TRequest, TReply>(Route<TRequest, TReply> route, TRequest request) => account.Ask(route, request,
        failure => new LobbyServiceException(GetReason(failure.ErrorCode), failure.Message, failure.InnerException)
        {
            RetryAfterSeconds = failure.RetryAfterSeconds,
        });
}

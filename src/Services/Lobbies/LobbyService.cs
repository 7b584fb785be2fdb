using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Storage;

namespace Ironwake.Services.Lobbies;

/// <summary>Who may do what with a lobby. A player is in one at a time.</summary>
internal sealed class LobbyService(Database database, ServicesOptions options)
{
    private const string Environment = "production";
    private const int MaxPlayers = 8;
    private const int MaxListed = 100;
    private const int LongestName = 200;

    private readonly Lock _gate = new();

    /// <summary>The reading that is under way or over, and the one that follows it.</summary>
    private Task<List<Lobby>> _listing = Task.FromResult<List<Lobby>>([]);
    private Task<List<Lobby>>? _nextListing;

    public Task<Lobby> Create(string player, CreateLobbyRequest request) => Write(async store =>
    {
        Refusal.UnlessName(request.Name, "A lobby's name", LongestName);
        Refusal.Unless(request.MaxPlayers is >= 1 and <= MaxPlayers, $"A lobby holds 1 to {MaxPlayers} players.");
        await store.DeleteForgotten();
        await LeaveAll(store, player);

        Lobby lobby = new()
        {
            Id = Guid.NewGuid().ToString("N"),
            LobbyCode = await Codes.Draw(async code => await store.FindByCode(code) is not null),
            Name = request.Name,
            EnvironmentId = Environment,
            IsPrivate = request.IsPrivate,
            MaxPlayers = request.MaxPlayers,
            HostId = player,
            Created = options.Time.GetUtcNow(),
            Players = [CreateMember(player, request.PlayerData)],
            Data = new LobbyData().Apply(request.Data),
        };
        await store.Add(lobby);
        return lobby;
    });

    public Task<Lobby> JoinById(string player, JoinLobbyRequest request) =>
        Write(async store => await Join(store, await Find(store, request.IdOrCode, player), player, request.PlayerData));

    public Task<Lobby> JoinByCode(string player, JoinLobbyRequest request) => Write(async store =>
    {
        Refusal.UnlessName(request.IdOrCode, "A lobby's code");
        return await Join(store, await store.FindByCode(request.IdOrCode) ?? throw NotFound(), player, request.PlayerData);
    });

    /// <remarks>It searches first, and not within the write, for which all others would wait.</remarks>
    public async Task<Lobby> QuickJoin(string player, QuickJoinRequest request)
    {
        Lobby lobby = (await FindListed()).Search(request.Filters, null).FirstOrDefault(open => open.AvailableSlots > 0 && !open.HasMember(player))
            ?? throw new Refusal(ErrorCodes.NotFound, "No lobby is open.", (int)LobbyExceptionReason.NoOpenLobbies);
        return await JoinById(player, new JoinLobbyRequest(lobby.Id, request.PlayerData));
    }

    public async Task<List<Lobby>> Query(LobbyQuery query)
    {
        Refusal.Unless(query.Count is >= 1 and <= MaxListed, $"A query asks for 1 to {MaxListed} lobbies.");
        return (await FindListed()).Search(query.Filters, query.Orders).Take(query.Count).Select(lobby => lobby.ForStrangers()).ToList();
    }

    public Task<Lobby> Get(string player, Named id) => Read(async store =>
    {
        Lobby lobby = await Find(store, id.Name, player);
        return lobby.HasMember(player) ? lobby : lobby.ForStrangers();
    });

    public Task<Lobby> Reconnect(string player, Named id) => Read(async store =>
    {
        Lobby lobby = await Find(store, id.Name, player);
        return lobby.HasMember(player) ? lobby : throw NoMember();
    });

    public Task<Lobby> Update(string player, UpdateLobbyRequest request) => AsHost(player, request.LobbyId, async (store, lobby) =>
    {
        lobby.Data.Apply(request.Data);
        lobby.IsPrivate = request.IsPrivate ?? lobby.IsPrivate;
        lobby.IsLocked = request.IsLocked ?? lobby.IsLocked;
        await store.Update(lobby);
        await store.NoteHeartbeat(lobby);
    });

    public Task<Lobby> UpdatePlayer(string player, UpdatePlayerRequest request) => Write(async store =>
    {
        Lobby lobby = await Find(store, request.LobbyId, player);
        if (request.PlayerId != player)
            throw new Refusal(ErrorCodes.Forbidden, "A player changes only their own entries.");

        LobbyPlayer member = lobby.Players.Find(member => member.Id == player) ?? throw NoMember();
        LobbyEntries.RefuseUnfit(request.AllocationId);
        LobbyEntries.RefuseUnfit(request.ConnectionInfo);
        member.Data.Apply(request.Data);
        member.AllocationId = request.AllocationId ?? member.AllocationId;
        member.ConnectionInfo = request.ConnectionInfo ?? member.ConnectionInfo;
        await store.Update(lobby);
        return lobby;
    });

    public Task RemovePlayer(string player, RemovePlayerRequest request) => Write(async store =>
    {
        Lobby lobby = await Find(store, request.LobbyId, player);
        if (request.PlayerId != player && lobby.HostId != player)
            throw new Refusal(ErrorCodes.Forbidden, "Only the host removes other players.");
        if (lobby.Players.RemoveAll(member => member.Id == request.PlayerId) == 0)
            throw NoMember();

        await store.NoteLeaver(lobby, request.PlayerId, byHost: request.PlayerId != player);
        if (lobby.Players.Count > 0 && lobby.HostId == request.PlayerId)
            lobby.HostId = lobby.Players[0].Id;
        await (lobby.Players.Count > 0 ? store.Update(lobby) : store.Delete(lobby));
        return lobby;
    });

    public Task Delete(string player, Named id) => AsHost(player, id.Name, (store, lobby) => store.Delete(lobby));

    public Task Ping(string player, Named id) => AsHost(player, id.Name, (store, lobby) => store.NoteHeartbeat(lobby));

    /// <summary>Whether somebody is a member of a lobby of that host's.</summary>
    public Task<bool> IsGuestOf(string host, string player) =>
        Read(async store => player != host && (await store.FindHostedBy(host)).Exists(lobby => lobby.HasMember(player)));

    /// <summary>One reading at a time. Whoever comes meanwhile shares the next, so that many searches cost little more than one.</summary>
    private Task<List<Lobby>> FindListed()
    {
        lock (_gate)
            return _nextListing ??= ListAfter(_listing);
    }

    private async Task<List<Lobby>> ListAfter(Task former)
    {
        await former.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ForceYielding);
        lock (_gate)
            (_listing, _nextListing) = (_nextListing!, null);
        return await Read(store => store.FindListed());
    }

    private static Refusal NotFound() => new(ErrorCodes.NotFound, "The lobby was not found.", (int)LobbyExceptionReason.LobbyNotFound);

    private static Refusal NoMember() => new(ErrorCodes.NotFound, "The player is not in the lobby.", (int)LobbyExceptionReason.PlayerNotFound);

    private static LobbyPlayer CreateMember(string player, LobbyData? data) => new() { Id = player, Data = new LobbyData().Apply(data) };

    /// <summary>The lobby with that id. A private one exists only for its members.</summary>
    private static async Task<Lobby> Find(LobbyStore store, string id, string player)
    {
        Refusal.UnlessName(id, "A lobby's id");
        return await store.FindById(id) is { } lobby && (!lobby.IsPrivate || lobby.HasMember(player)) ? lobby : throw NotFound();
    }

    private static async Task<Lobby> Join(LobbyStore store, Lobby lobby, string player, LobbyData? data)
    {
        if (lobby.HasMember(player))
            throw new Refusal(ErrorCodes.Conflict, "The player is already a member of the lobby.", (int)LobbyExceptionReason.LobbyConflict);
        if (lobby.AvailableSlots <= 0)
            throw new Refusal(ErrorCodes.Conflict, "The lobby is full.", (int)LobbyExceptionReason.LobbyFull);
        if (lobby.IsLocked)
            throw new Refusal(ErrorCodes.Conflict, "The lobby is locked.", (int)LobbyExceptionReason.LobbyLocked);
        if (await store.HasRemoved(lobby, player))
            throw new Refusal(ErrorCodes.Forbidden, "The host has removed the player.");

        await LeaveAll(store, player);
        lobby.Players.Add(CreateMember(player, data));
        await store.Update(lobby);
        await store.NoteMember(lobby, player);
        return lobby;
    }

    /// <summary>A lobby without its host is no use to anybody.</summary>
    private static async Task LeaveAll(LobbyStore store, string player)
    {
        foreach (Lobby lobby in await store.FindJoinedBy(player))
        {
            if (lobby.HostId == player)
            {
                await store.Delete(lobby);
                continue;
            }

            lobby.Players.RemoveAll(member => member.Id == player);
            await store.Update(lobby);
            await store.NoteLeaver(lobby, player, byHost: false);
        }
    }

    private Task<Lobby> AsHost(string player, string id, Func<LobbyStore, Lobby, Task> change) => Write(async store =>
    {
        Lobby lobby = await Find(store, id, player);
        if (lobby.HostId != player)
            throw new Refusal(ErrorCodes.Forbidden, "Only the host may do that.");
        await change(store, lobby);
        return lobby;
    });

    private Task<T> Read<T>(Func<LobbyStore, Task<T>> read) => database.Read(sql => read(new LobbyStore(sql, options.Time.GetUtcNow())));

    private Task<Lobby> Write(Func<LobbyStore, Task<Lobby>> write) =>
        database.Write(nameof(LobbyService), sql => write(new LobbyStore(sql, options.Time.GetUtcNow())));
}

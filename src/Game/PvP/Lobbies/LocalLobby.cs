using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.PvP.Lobbies;

/// <summary>This device's copy of a lobby, and the relay that its host has allocated.</summary>
public sealed class LocalLobby
{
    private readonly OrderedDictionary<string, LocalLobbyUser> _lobbyUsers = [];

    /// <summary>At every write, also of the same value.</summary>
    public event Action<LocalLobby>? Changed;

    public LocalLobbyData Data { get; private set; }

    /// <summary>By player id.</summary>
    public IReadOnlyDictionary<string, LocalLobbyUser> LobbyUsers => _lobbyUsers;

    public int PlayerCount => _lobbyUsers.Count;

    public string? LobbyID { get => Data.LobbyID; set => Set(Data with { LobbyID = value }); }

    public string? LobbyCode { get => Data.LobbyCode; set => Set(Data with { LobbyCode = value }); }

    public string? RelayJoinCode { get => Data.RelayJoinCode; set => Set(Data with { RelayJoinCode = value }); }

    public string? LobbyName { get => Data.LobbyName; set => Set(Data with { LobbyName = value }); }

    public bool Private { get => Data.Private; set => Set(Data with { Private = value }); }

    public int MaxPlayerCount { get => Data.MaxPlayerCount; set => Set(Data with { MaxPlayerCount = value }); }

    public string? MatchIP { get => Data.MatchIP; set => Set(Data with { MatchIP = value }); }

    public string? MatchPort { get => Data.MatchPort; set => Set(Data with { MatchPort = value }); }

    public string? Region { get => Data.Region; set => Set(Data with { Region = value }); }

    public string? Latency { get => Data.Latency; set => Set(Data with { Latency = value }); }

    public Allocation? CachedRelayAllocation { get; set; }

    public DateTimeOffset CachedRelayAllocationTime { get; set; }

    /// <summary>While a new relay is being published, the service's join code is the old one and isn't taken over.</summary>
    public bool IsRefreshingRelay { get; set; }

    public static LocalLobby Create(Lobby lobby)
    {
        LocalLobby local = new();
        local.ApplyRemoteData(lobby);
        return local;
    }

    public static List<LocalLobby> CreateLocalLobbies(IEnumerable<Lobby> lobbies) => [.. lobbies.Select(Create)];

    public void AddUser(LocalLobbyUser user)
    {
        if (Add(user))
            OnChanged();
        Log.Information($"PVP: LocalLobby.AddUser - User is not null: {true}, User ID is not null: {user.ID is not null}");
    }

    public void RemoveUser(LocalLobbyUser user)
    {
        if (user.ID is null || !Remove(user.ID))
            Log.Warning($"Player {user.DisplayName}({user.ID}) does not exist in lobby: {LobbyID}");
        OnChanged();
    }

    public void CopyDataFrom(LocalLobbyData data, IReadOnlyDictionary<string, LocalLobbyUser> users)
    {
        Data = data;
        foreach ((string id, LocalLobbyUser known) in _lobbyUsers.ToArray())
        {
            if (users.TryGetValue(id, out LocalLobbyUser? user))
                known.CopyDataFrom(user);
            else
                Remove(id);
        }

        foreach (LocalLobbyUser user in users.Values)
            Add(user);
        OnChanged();
    }

    public void ApplyRemoteData(Lobby lobby)
    {
        bool keepsCode = IsRefreshingRelay && !string.IsNullOrEmpty(RelayJoinCode);
        if (keepsCode)
            Log.Information($"PVP: ApplyRemoteData - PRESERVING local RelayJoinCode={RelayJoinCode} (IsRefreshingRelay=true, ignoring remote value)");

        LocalLobbyData data = new(
            lobby.Id, lobby.LobbyCode, keepsCode ? RelayJoinCode : lobby.GetValue(LobbyKeys.RelayJoinCode), lobby.Name, lobby.IsPrivate,
            lobby.MaxPlayers, MatchIP: null, MatchPort: null, lobby.GetValue(LobbyKeys.Region), lobby.GetValue(LobbyKeys.Latency));
        Log.Information(
            $"PVP: Lobby status (Code={data.LobbyCode}, Players={lobby.Players.Count}/{data.MaxPlayerCount}, "
            + $"RelayCode={data.RelayJoinCode ?? "null"}, Region={data.Region}, Latency={data.Latency}ms)");

        OrderedDictionary<string, LocalLobbyUser> users = [];
        foreach (LobbyPlayer player in lobby.Players)
            users[player.Id] = GetUser(player, lobby.HostId);
        CopyDataFrom(data, users);
    }

    /// <summary>Leaves nothing but the local user.</summary>
    public void Reset(LocalLobbyUser localUser)
    {
        Log.Information($"PVP: LocalLobby.Reset - clearing CachedRelayAllocation (was {CachedRelayAllocation?.AllocationId.ToString() ?? "null"})");
        CachedRelayAllocation = null;
        Log.Information("PVP: LocalLobby.Reset - CachedRelayAllocation cleared");
        CopyDataFrom(default, new Dictionary<string, LocalLobbyUser>());
        AddUser(localUser);
    }

    public LobbyData GetDataForNimbusServices() => new()
    {
        [LobbyKeys.RelayJoinCode] = new DataEntry(RelayJoinCode, EntryVisibility.Public, LobbyField.String2),
        [LobbyKeys.Region] = new DataEntry(Region, EntryVisibility.Public, LobbyField.String3),
        [LobbyKeys.Latency] = new DataEntry(Latency, EntryVisibility.Public, LobbyField.Number2),
    };

    /// <summary>A known member stays as it is. So a guest to whom the service hands the lobby over sees that its host has gone.</summary>
    private LocalLobbyUser GetUser(LobbyPlayer player, string hostId) =>
        player.Data.Count > 0 && _lobbyUsers.TryGetValue(player.Id, out LocalLobbyUser? known)
            ? known
            : new LocalLobbyUser { IsHost = player.Id == hostId, DisplayName = player.Data.GetValueOrDefault(LobbyKeys.DisplayName)?.Value, ID = player.Id };

    private bool Add(LocalLobbyUser user)
    {
        if (!_lobbyUsers.TryAdd(user.ID ?? throw new ArgumentException("A member needs a player id.", nameof(user)), user))
            return false;
        user.Changed += OnUserChanged;
        return true;
    }

    private bool Remove(string id)
    {
        if (!_lobbyUsers.Remove(id, out LocalLobbyUser? user))
            return false;
        user.Changed -= OnUserChanged;
        return true;
    }

    private void Set(LocalLobbyData data)
    {
        Data = data;
        OnChanged();
    }

    private void OnUserChanged(LocalLobbyUser user) => OnChanged();

    private void OnChanged() => Changed?.Invoke(this);
}

/// <summary>What a <see cref="LocalLobby"/> knows beside its members.</summary>
/// <param name="Latency">The host's, in milliseconds.</param>
public readonly record struct LocalLobbyData(
    string? LobbyID, string? LobbyCode, string? RelayJoinCode, string? LobbyName, bool Private, int MaxPlayerCount,
    string? MatchIP, string? MatchPort, string? Region, string? Latency);

/// <summary>This device's copy of one member of a lobby.</summary>
public sealed class LocalLobbyUser
{
    private UserData _data;

    /// <summary>Only when a value really changes.</summary>
    public event Action<LocalLobbyUser>? Changed;

    public bool IsHost { get => _data.IsHost; set => Set(_data with { IsHost = value }); }

    public string? DisplayName { get => _data.DisplayName; set => Set(_data with { DisplayName = value }); }

    /// <summary>The player id.</summary>
    public string? ID { get => _data.ID; set => Set(_data with { ID = value }); }

    /// <summary>Is host no longer, and tells nobody.</summary>
    public void ResetState() => _data = _data with { IsHost = false };

    public void CopyDataFrom(LocalLobbyUser other) => Set(other._data);

    public LobbyData GetDataForNimbusServices() => new() { [LobbyKeys.DisplayName] = new DataEntry(DisplayName) };

    private void Set(UserData data)
    {
        if (data == _data)
            return;
        _data = data;
        Changed?.Invoke(this);
    }

    private readonly record struct UserData(bool IsHost, string? DisplayName, string? ID);
}

using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Popups;
using static Ironwake.PvP.Lobbies.LobbyDiagnostics;

namespace Ironwake.PvP.Lobbies;

/// <summary>
/// The game's one way to the lobby service. No operation fails for the service's sake: it answers with nothing. This
/// file finds, joins and changes lobbies.
/// </summary>
public sealed partial class LobbyServiceFacade
{
    private readonly UpdateRunner _updateRunner;
    private readonly LocalLobby _localLobby;
    private readonly LocalLobbyUser _localUser;
    private readonly IPublisher<NimbusServiceErrorMessage> _errors;
    private readonly IPublisher<LobbyListFetchedMessage> _lobbyLists;
    private readonly LobbyAPIInterface _api = new();
    private readonly JoinedLobbyContentHeartbeat _contentHeartbeat;

    public LobbyServiceFacade(
        UpdateRunner updateRunner, LocalLobby localLobby, LocalLobbyUser localUser,
        IPublisher<NimbusServiceErrorMessage> errors, IPublisher<LobbyListFetchedMessage> lobbyLists)
    {
        (_updateRunner, _localLobby, _localUser, _errors, _lobbyLists) = (updateRunner, localLobby, localUser, errors, lobbyLists);
        _contentHeartbeat = new JoinedLobbyContentHeartbeat(localLobby, localUser, updateRunner, this);
    }

    /// <summary>The joined lobby as the service last gave it.</summary>
    public Lobby? CurrentNimbusLobby { get; private set; }

    /// <summary>
    /// Holds back queries, refreshes and pushes. The game arms none of the cool-downs: pushes that follow a refresh closely
    /// would be dropped.
    /// </summary>
    public RateLimitCooldown RateLimitQuery { get; } = new(1);

    public RateLimitCooldown RateLimitJoin { get; } = new(3);

    public RateLimitCooldown RateLimitQuickJoin { get; } = new(10);

    public RateLimitCooldown RateLimitHost { get; } = new(3);

    public void SetRemoteLobby(Lobby lobby)
    {
        CurrentNimbusLobby = lobby;
        _localLobby.ApplyRemoteData(lobby);
    }

    /// <summary>The caller passes the lobby to <see cref="SetRemoteLobby"/>. One that comes after <see cref="EndTracking"/> is deleted.</summary>
    public async Task<Lobby?> TryCreateLobbyAsync(string lobbyName, int maxPlayers, bool isPrivate, LobbyData? hostUserData, LobbyData? lobbyData) =>
        CanCall(RateLimitHost, "Create Lobby hit the rate limit.")
            ? await KeepIfWanted(_api.CreateLobby(lobbyName, maxPlayers, isPrivate, hostUserData, lobbyData))
            : null;

    /// <summary>Joins by the code, if there is one. A lobby that comes after <see cref="EndTracking"/> is left.</summary>
    public async Task<Lobby?> TryJoinLobbyAsync(string? lobbyId, string? lobbyCode)
    {
        const string Location = "LobbyServiceFacade:TryJoinLobbyAsync";
        if (!RateLimitJoin.CanCall || lobbyId is null && lobbyCode is null)
        {
            Log.Warning("Join Lobby hit the rate limit.");
            return null;
        }

        Log.Information($"PVP: LobbyServiceFacade.TryJoinLobbyAsync - JOIN code: {lobbyCode}");
        Record("PVP-PRIV-JOIN", Location, "TryJoinLobbyAsync starting", new
        {
            lobbyId, lobbyCode, env = Env, envId = EnvId, envInfo = EnvInfo, tokenInfo = TokenInfo, lobbyConfig = LobbyConfig,
            cloudProjectId = CloudProjectId, appId = AppId, orbisState = ServicesStateName, playerId = PlayerId,
        });
        try
        {
            if (string.IsNullOrEmpty(lobbyCode))
                return await KeepIfWanted(_api.JoinLobbyById(lobbyId ?? "", _localUser.GetDataForNimbusServices())!);

            Lobby? lobby = await KeepIfWanted(_api.JoinLobbyByCode(lobbyCode, _localUser.GetDataForNimbusServices()));
            Log.Information($"PVP: LobbyServiceFacade.TryJoinLobbyAsync - JoinLobbyByCode returned {lobby is not null}");
            Record("PVP-PRIV-JOIN", Location, "TryJoinLobbyAsync result (by code)", new
            {
                lobbyCode, gotLobby = lobby is not null, returnedLobbyId = lobby?.Id, returnedLobbyCode = lobby?.LobbyCode,
                returnedLobbyEnvironmentId = lobby?.EnvironmentId, env = Env, envId = EnvId, envInfo = EnvInfo, tokenInfo = TokenInfo,
                lobbyConfig = LobbyConfig, cloudProjectId = CloudProjectId, appId = AppId,
            });
            return lobby;
        }
        catch (RequestFailedException exception)
        {
            Log.Warning($"PVP: Failed to join lobby (lobby may have closed or be full): {exception.Message}");
            return null;
        }
    }

    public async Task<Lobby?> TryQuickJoinLobbyAsync(IReadOnlyList<LobbyFilter>? filters) =>
        CanCall(RateLimitQuickJoin, "Quick Join Lobby hit the rate limit.")
            ? await KeepIfWanted(OrNothing(_api.QuickJoinLobby(_localUser.GetDataForNimbusServices(), filters)))
            : null;

    public async Task<List<Lobby>?> QueryLobbyListAsync(IReadOnlyList<LobbyFilter>? filters, IReadOnlyList<LobbyOrder>? orders) =>
        CanCall(RateLimitQuery, "Retrieve Lobby list hit the rate limit. Will try again soon...")
            ? await OrNothing(_api.QueryAllLobbies(filters, orders))
            : null;

    public async Task RetrieveAndPublishLobbyListAsync()
    {
        if (await QueryLobbyListAsync(filters: null, orders: null) is { } lobbies)
            _lobbyLists.Publish(new LobbyListFetchedMessage(LocalLobby.CreateLocalLobbies(lobbies)));
    }

    public Task<Lobby?> ReconnectToLobbyAsync(string lobbyId) => OrNothing(_api.ReconnectToLobby(lobbyId));

    public Task LeaveLobbyAsync(string lobbyId) => Quietly(_api.RemovePlayerFromLobby(PlayerId ?? "", lobbyId));

    public async Task RemovePlayerFromLobbyAsync(string playerId, string lobbyId)
    {
        if (_localUser.IsHost)
            await Quietly(_api.RemovePlayerFromLobby(playerId, lobbyId));
        else
            Log.Information("Only the host can remove other players from the lobby.");
    }

    public async Task DeleteLobbyAsync(string lobbyId)
    {
        if (_localUser.IsHost)
            await Quietly(_api.DeleteLobby(lobbyId));
        else
            Log.Information("PVP: LobbyServiceFacade.DeleteLobbyAsync - Only the host can delete a lobby.");
    }

    public async Task UpdatePlayerDataAsync(LobbyData data)
    {
        if (RateLimitQuery.CanCall && CurrentNimbusLobby is { } lobby)
            Apply(await OrNothing(_api.UpdatePlayer(lobby.Id, PlayerId ?? "", data, allocationId: null, connectionInfo: null)));
    }

    public async Task UpdatePlayerRelayInfoAsync(string allocationId, string? connectionInfo)
    {
        if (RateLimitQuery.CanCall && CurrentNimbusLobby is { } lobby)
            await Quietly(_api.UpdatePlayer(lobby.Id, PlayerId ?? "", [], allocationId, connectionInfo));
    }

    public async Task UpdateLobbyDataAsync(LobbyData data)
    {
        if (!RateLimitQuery.CanCall || CurrentNimbusLobby is not { } lobby)
            return;

        Log.Information($"PVP: UpdateLobbyData ({string.Join(", ", lobby.Data.Select(entry => $"{entry.Key}={entry.Value.Value ?? "NULL"}"))})");

        // An entry without a value would remove the relay's code, which a late refresh may have wiped from the local copy.
        foreach ((string key, DataEntry entry) in data.Where(pair => pair.Value.Value is not null))
            lobby.Data[key] = entry;
        Apply(await OrNothing(_api.UpdateLobby(lobby.Id, CopyData(lobby), shouldLock: false)));
    }

    /// <summary>Makes the lobby private: searches no longer find it, its code still does.</summary>
    public void LockLobby() => LockLobbyAsync().Forget("Locking the lobby");

    /// <summary>Reads the lobby at once, and tells whether that worked.</summary>
    public async Task<bool> RefreshLobbyDataAsync()
    {
        if (CurrentNimbusLobby is null || _localLobby.LobbyID is not [_, ..] lobbyId)
        {
            Log.Warning("PVP: RefreshLobbyDataAsync - No lobby to refresh");
            return false;
        }

        if (!Apply((await _api.GetLobby(lobbyId)).Lobby))
        {
            Log.Warning("PVP: RefreshLobbyDataAsync - GetLobby returned null");
            return false;
        }

        Log.Information($"PVP: RefreshLobbyDataAsync - Refreshed lobby data (RelayCode={_localLobby.RelayJoinCode})");
        return true;
    }

    private static bool CanCall(RateLimitCooldown cooldown, string warning)
    {
        if (!cooldown.CanCall)
            Log.Warning(warning);
        return cooldown.CanCall;
    }

    /// <summary>A request is written out on another thread, while the next push may change the lobby's own entries.</summary>
    private static LobbyData CopyData(Lobby lobby)
    {
        LobbyData copy = [];
        foreach ((string key, DataEntry entry) in lobby.Data)
            copy[key] = entry;
        return copy;
    }

    private static async Task<T?> OrNothing<T>(Task<T> request) where T : class
    {
        await Quietly(request);
        return request.IsCompletedSuccessfully ? request.Result : null;
    }

    private static async Task Quietly(Task request)
    {
        try
        {
            await request;
        }
        catch (RequestFailedException)
        {
            // Whoever needs to tries again.
        }
    }

    private async Task LockLobbyAsync()
    {
        if (CurrentNimbusLobby is { } lobby)
            Apply(await OrNothing(_api.UpdateLobbyWithPrivate(lobby.Id, CopyData(lobby), isPrivate: true)));
    }

    /// <summary>A reply about a lobby that was left meanwhile must not bring it back.</summary>
    private bool Apply(Lobby? reply)
    {
        if (reply is null || reply.Id != CurrentNimbusLobby?.Id)
            return false;

        SetRemoteLobby(reply);
        return true;
    }

    private async Task<Lobby?> KeepIfWanted(Task<Lobby?> entering)
    {
        CancellationToken ended = UntilEnded;
        Lobby? lobby = await entering;
        if (lobby is null || !ended.IsCancellationRequested)
            return lobby;

        await (lobby.HostId == PlayerId ? Quietly(_api.DeleteLobby(lobby.Id)) : LeaveLobbyAsync(lobby.Id));
        return null;
    }
}

/// <summary>The lobbies that a query has found, in its order.</summary>
public readonly record struct LobbyListFetchedMessage(IReadOnlyList<LocalLobby> LocalLobbies);

/// <summary>A time, in real seconds, during which a request is not to be made again.</summary>
public sealed class RateLimitCooldown(float cooldownTimeLength)
{
    private float _cooldownFinishedTime = -1;

    public float CooldownTimeLength { get; } = cooldownTimeLength;

    public bool CanCall => GameHost.Current.Clock.RealTime > _cooldownFinishedTime;

    public void PutOnCooldown(float? length = null) => _cooldownFinishedTime = GameHost.Current.Clock.RealTime + (length ?? CooldownTimeLength);
}

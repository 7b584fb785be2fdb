/*
 * Runs a match's server on a NetSession that it is given. OpenConnection starts the session, then
 * ConfigureServer loads the battle scene and makes the record; it throws if the session has no
 * scenes yet. From then on ApprovalCheck reads each joining player's payload, writes it into the
 * record and books the player in two maps, one from connection to player id and one from player id
 * to data. OnClientDisconnect takes these entries out again. Dispose unhooks both handlers and
 * ends the session.
 */
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Matchplay.Shared;
using Ironwake.Utils;

namespace Ironwake.PvP.Matchplay.Server;

/// <summary>A server at which nobody plays: it loads the battle, lets players in and fills the match record.</summary>
public sealed class MatchplayNetworkServer : IDisposable
{
    private static readonly TimeSpan LongestSceneLoad = TimeSpan.FromSeconds(50);
    /// <summary>
    /// The time between telling a client that it must go and cutting it off, so that the message
    /// can still go out.
    /// </summary>
    private static readonly TimeSpan TimeToSayGoodbye = TimeSpan.FromMilliseconds(500);
    private static readonly TimeSpan PlayerPollPeriod = TimeSpan.FromMilliseconds(100);

    private readonly NetSession _session;
    /// <summary>
    /// Keyed by player id, with the latest login of each. Its count also decides which side of the
    /// record the next player fills.
    /// </summary>
    private readonly Dictionary<string, UserData> _clientData = [];
    /// <summary>
    /// While an old login waits to be cut off, two connections lead to the same player id here.
    /// </summary>
    private readonly Dictionary<ulong, string> _networkIdToAuth = [];
    /// <summary>
    /// Null until the scene has loaded, and ApprovalCheck turns everybody away as long as it is.
    /// </summary>
    private SynchedServerData? _record;

    public MatchplayNetworkServer(NetSession networkManager)
    {
        _session = networkManager;
        (_session.Config.Approval, _session.Config.SameTemplatesCheck) = (true, false);
        _session.Approve += ApprovalCheck;
        _session.ClientDisconnected += OnClientDisconnect;
        DynamicPrefabs.DynamicPrefabLoadingUtilities.Init(_session);
    }

    public event Action<Matchplayer>? OnServerPlayerSpawned;

    public event Action<UserData>? OnPlayerLeft;

    public event Action<UserData>? OnPlayerJoined;

    /// <summary>
    /// Counts connections and not players' entries, so an old login still counts until the session
    /// drops it.
    /// </summary>
    public int PlayerCount => _session.ConnectedClients.Count;

    public bool OpenConnection(string ip, int port, GameInfo startingGameInfo)
    {
        Log.Information($"Starting server at {ip}:{port}\nWith: {startingGameInfo}");
        return OpenConnection(new AddressTransport(ip, port));
    }

    public bool OpenConnection(ITransport transport)
    {
        // The session needs its transport before it starts, so this order matters.
        _session.Transport = transport;
        return _session.StartServer();
    }

    /// <summary>Loads the battle and makes the record. Until then nobody is let in.</summary>
    /// <returns>None if the scene doesn't come.</returns>
    public async Task<SynchedServerData?> ConfigureServer(GameInfo startingGameInfo)
    {
        // The handler is hooked before the load begins, so that it can't miss the end of it.
        // TrySetResult lets the event come more than once, where SetResult would throw the second
        // time.
        TaskCompletionSource loaded = new();
        NetScenes scenes = _session.Scenes ?? throw new InvalidOperationException("The server isn't open.");
        scenes.LoadedByAll += _ => loaded.TrySetResult();
        scenes.Load(SceneNames.PvP_BATTLE_SCENE);
        if (!await GameHost.Current.EndsWithinAsync(loaded.Task, LongestSceneLoad))
        {
            Log.Warning("Timed out waiting for Server Scene Loading: Not able to Load Scene");
            return null;
        }

        _record = SynchedServerData.Create();
        (_record.Map.Value, _record.GameMode.Value, _record.GameQueue.Value) = (startingGameInfo.Map, startingGameInfo.GameMode, startingGameInfo.GameQueue);
        Log.Information($"Synched Server Values: {_record.Map.Value} - {_record.GameMode.Value} - {_record.GameQueue.Value}");
        return _record;
    }

    /// <summary>Names a player's object, as soon as there is one.</summary>
    public async Task SetupPlayerPrefab(ulong clientId, string playerName)
    {
        // Ends in one of two ways: the player's object is there, or the client has left. The
        // lookup after the loop tells them apart, and a client that left gets neither a name nor
        // an event.
        while (_session.ConnectedClients.Contains(clientId) && GetNetworkedMatchPlayer(clientId) is null)
            await GameHost.Current.Delay(PlayerPollPeriod);
        if (GetNetworkedMatchPlayer(clientId) is not { } player)
            return;

        player.PlayerName.Value = playerName;
        OnServerPlayerSpawned?.Invoke(player);
    }

    public Matchplayer? GetNetworkedMatchPlayer(ulong clientId) => _session.Objects?.FindPlayerObject(clientId)?.GetComponent<Matchplayer>();

    public void Dispose()
    {
        // The handlers go first, so that a disconnect raised by the shutdown no longer reaches the
        // maps or the listeners.
        _session.Approve -= ApprovalCheck;
        _session.ClientDisconnected -= OnClientDisconnect;
        _session.Shutdown();
    }

    private static void SendClientConnected(ulong clientId, MatchplayConnectStatus status)
    {
        Log.Information($"Send Network Client Connected to : {clientId}");
        Send(NetworkMessage.LocalClientConnected, clientId, status);
    }

    private static void SendClientDisconnected(ulong clientId, MatchplayConnectStatus status)
    {
        Log.Information($"Send networkClient Disconnected to : {clientId}");
        Send(NetworkMessage.LocalClientDisconnected, clientId, status);
    }

    /// <summary>
    /// The status is the whole content of both messages. The messenger sends through
    /// NetSession.Current and not through this server's own field.
    /// </summary>
    private static void Send(NetworkMessage message, ulong clientId, MatchplayConnectStatus status)
    {
        NetWriter writer = new();
        writer.Write(status);
        MatchplayNetworkMessenger.SendMessageTo(message, clientId, writer);
    }

    private void ApprovalCheck(ApprovalRequest request, ApprovalResponse response)
    {
        // The length is checked before the JSON is read, so an oversized payload costs no parsing.
        // Both early returns leave the response as it came, because only the last line approves
        // it.
        if (request.Payload.Length > PayloadJson.MaxLength)
        {
            Log.Error($"Connection payload was too big! : {request.Payload.Length} / {PayloadJson.MaxLength}");
            return;
        }

        if (_record is null || ReadUser(request) is not { } user)
            return;

        Log.Information($"Host ApprovalCheck: connecting client: ({request.ClientId}) - {user}");
        // Must come before the player is added to _clientData, since FillRecord picks the side by
        // the count: with 0 entries it writes PlayerA, with 1 PlayerB.
        FillRecord(_record, user);
        if (_clientData.TryGetValue(user.UserAuthId, out UserData? old))
        {
            Log.Information($"Duplicate ID Found : {user.UserAuthId}, Disconnecting Old User");
            SendClientDisconnected(old.NetworkId, MatchplayConnectStatus.LoggedInAgain);
            // Not awaited, so that the new login needn't wait until the old one is gone.
            WaitToDisconnect(old.NetworkId).Forget("Disconnecting an old login");
        }

        SendClientConnected(request.ClientId, MatchplayConnectStatus.Success);
        _networkIdToAuth[request.ClientId] = user.UserAuthId;
        // Replaces the entry of an earlier login. Its NetworkId is now the new connection's, which
        // OnClientDisconnect relies on.
        _clientData[user.UserAuthId] = user;
        OnPlayerJoined?.Invoke(user);
        response.Approved = true;
    }

    /// <summary>Anybody can claim a player id. Only one that the transport vouches for takes the place of its holder.</summary>
    private UserData? ReadUser(ApprovalRequest request) =>
        PayloadJson.TryRead<UserData>(request.Payload) is { } user
        && PlayerChecks.IsHull(user.HullID) && PlayerChecks.IsCaptain(user.CaptainPrefabName)
        && (request.Identity is { } identity ? identity == user.UserAuthId : !_clientData.ContainsKey(user.UserAuthId))
            ? user with { NetworkId = request.ClientId, UserName = PlayerChecks.CleanName(user.UserName) }
            : null;

    private void FillRecord(SynchedServerData record, UserData user)
    {
        if (_clientData.Count >= ConnectionManager.MaxConnectedPlayers)
            return;

        new ConnectionPayload(
                user.UserAuthId, user.UserName, user.HullID, user.Score, user.NetworkId, user.CaptainPrefabName, PlayerGameMap: 0, PlayerRating: 0,
                BodykitData.None, user.Bounty)
            .WriteTo(_clientData.Count == 0 ? record.PlayerA : record.PlayerB);
    }

    private async Task WaitToDisconnect(ulong clientId)
    {
        await GameHost.Current.Delay(TimeToSayGoodbye);
        _session.Disconnect(clientId);
    }

    private void OnClientDisconnect(ulong clientId)
    {
        SendClientDisconnected(clientId, MatchplayConnectStatus.GenericDisconnect);
        // A client that was never approved has no entry, so its leaving raises no event.
        if (!_networkIdToAuth.Remove(clientId, out string? authId) || !_clientData.TryGetValue(authId, out UserData? user))
            return;

        OnPlayerLeft?.Invoke(user);
        // Keeps a newer login's entry. If a player joins as 5 and again as 9, the entry holds 9:
        // when 5 goes, 5 and 9 differ and the entry stays, and only when 9 goes is it removed.
        if (user.NetworkId == clientId)
            _clientData.Remove(authId);
    }
}

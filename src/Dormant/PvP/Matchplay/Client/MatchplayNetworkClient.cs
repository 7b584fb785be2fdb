/*
 * Connects a player's device to a dedicated server, and records why the connection ended.
 * StartClient registers listeners for two status messages, hands the transport and the user's data
 * to the session, and starts it. Each message is recorded in DisconnectReason, unless it reports a
 * successful connection, and then passed on as an event. DisconnectClient and a disconnect
 * reported by the session both end in NetworkShutdown, which removes the listeners; Dispose only
 * lets go of the session's event.
 */
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Matchplay.Shared;

namespace Ironwake.PvP.Matchplay.Client;

/// <summary>A player's end of the connection to a dedicated server.</summary>
public sealed class MatchplayNetworkClient : IDisposable
{
    private readonly NetSession _session = NetSession.Current ?? throw new InvalidOperationException("There is no network session.");

    public MatchplayNetworkClient() => _session.ClientDisconnected += RemoteDisconnect;

    /// <summary>
    /// Static, so it serves all clients and holds its subscribers until they unsubscribe.
    /// NetworkShutdown raises it, so it also comes when the player chose to leave.
    /// </summary>
    public static event Action? OnConnectionFailed;

    public event Action<MatchplayConnectStatus>? OnLocalConnection;

    public event Action<MatchplayConnectStatus>? OnLocalDisconnection;

    public DisconnectReason DisconnectReason { get; } = new();

    public bool StartClient(ITransport transport, UserData user)
    {
        // The listeners come before the start, so that a status message finds them in place.
        MatchplayNetworkMessenger.RegisterListener(NetworkMessage.LocalClientConnected, ReceiveLocalClientConnectStatus);
        MatchplayNetworkMessenger.RegisterListener(NetworkMessage.LocalClientDisconnected, ReceiveLocalClientDisconnectStatus);
        (_session.Transport, _session.Config.Payload) = (transport, PayloadJson.Write(user));
        return _session.StartClient();
    }

    public void DisconnectClient()
    {
        // Set first, so that handlers of OnConnectionFailed can already read it.
        DisconnectReason.SetDisconnectReason(MatchplayConnectStatus.UserRequestedDisconnect);
        NetworkShutdown();
    }

    public void Dispose() => _session.ClientDisconnected -= RemoteDisconnect;

    private void NetworkShutdown()
    {
        Log.Information("PVP: MatchplayNetworkClient.NetworkShutdown - A disconnect event occurred.");
        OnConnectionFailed?.Invoke();
        // A session that also acts as server is left running; only the listeners go.
        if (!_session.IsServer)
            _session.Shutdown(discardQueue: true);
        MatchplayNetworkMessenger.UnRegisterListener(NetworkMessage.LocalClientConnected);
        MatchplayNetworkMessenger.UnRegisterListener(NetworkMessage.LocalClientDisconnected);
    }

    /// <summary>A guest hears of no disconnect but the loss of its server.</summary>
    private void RemoteDisconnect(ulong clientId)
    {
        // Sets no reason of its own: the last one recorded stays.
        Log.Information($"PVP: Got Client Disconnect callback for {clientId}");
        NetworkShutdown();
    }

    private void ReceiveLocalClientConnectStatus(ulong senderId, NetReader reader)
    {
        MatchplayConnectStatus status = reader.Read<MatchplayConnectStatus>();
        Log.Information($"ReceiveLocalClientConnectStatus: {status}");
        // A success leaves the recorded reason alone, but the event is raised for every status.
        if (status != MatchplayConnectStatus.Success)
            DisconnectReason.SetDisconnectReason(status);
        OnLocalConnection?.Invoke(status);
    }

    private void ReceiveLocalClientDisconnectStatus(ulong senderId, NetReader reader)
    {
        MatchplayConnectStatus status = reader.Read<MatchplayConnectStatus>();
        Log.Information($"ReceiveLocalClientDisconnectStatus: {status}");
        DisconnectReason.SetDisconnectReason(status);
        OnLocalDisconnection?.Invoke(status);
    }
}

/// <summary>
/// Why the connection to a dedicated server has ended. The one of <c>DynamicPrefabs</c> is about templates.
/// </summary>
public sealed class DisconnectReason
{
    public MatchplayConnectStatus Reason { get; private set; }

    public bool HasTransitionReason => Reason != MatchplayConnectStatus.Undefined;

    public void SetDisconnectReason(MatchplayConnectStatus reason) => Reason = reason;

    public void Clear() => Reason = MatchplayConnectStatus.Undefined;
}

using Ironwake.Engine.Network;

namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>Sends and hears a dedicated server's named messages. Without a session it does nothing.</summary>
public static class MatchplayNetworkMessenger
{
    private static NetMessages? Messages => NetSession.Current?.Messages;

    public static void SendMessageToAll(NetworkMessage message, NetWriter writer) => Messages?.SendToAll(message.ToString(), writer);

    public static void SendMessageTo(NetworkMessage message, ulong clientId, NetWriter writer) => Messages?.Send(message.ToString(), clientId, writer);

    public static void RegisterListener(NetworkMessage message, Action<ulong, NetReader> listener) => Messages?.Register(message.ToString(), listener);

    public static void UnRegisterListener(NetworkMessage message) => Messages?.Unregister(message.ToString());
}

/// <summary>The named messages of a dedicated server.</summary>
public enum NetworkMessage
{
    LocalClientConnected = 0,
    LocalClientDisconnected = 1,
}

/// <summary>What a dedicated server tells a client of its connection.</summary>
public enum MatchplayConnectStatus
{
    Undefined = 0,
    Success = 1,
    ServerFull = 2,
    LoggedInAgain = 3,
    UserRequestedDisconnect = 4,
    GenericDisconnect = 5,
    Timeout = 6,
}

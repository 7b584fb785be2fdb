using Ironwake.Online;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>Turns a seat at a relay into what a transport needs.</summary>
public static class RelayAllocationUtils
{
    public static RelayServerData ToRelayServerData(Allocation allocation, string connectionType)
    {
        ArgumentNullException.ThrowIfNull(allocation);
        RelayEndpoint endpoint = FindEndpoint(allocation.ServerEndpoints, connectionType);
        return new RelayServerData(
            endpoint.Host, endpoint.Port, allocation.AllocationId, allocation.ConnectionData,
            (allocation as JoinAllocation)?.HostConnectionData ?? allocation.ConnectionData, allocation.Key,
            IsSecure(connectionType), IsWebSocket(connectionType));
    }

    public static RelayEndpoint FindEndpoint(IReadOnlyList<RelayEndpoint>? endpoints, string connectionType) => endpoints is not [_, ..]
        ? throw new ArgumentException("Allocation has no server endpoints.")
        : endpoints.FirstOrDefault(endpoint => endpoint.ConnectionType == connectionType)
            ?? throw new ArgumentException($"No Relay server endpoint found for connection type '{connectionType}'.");

    public static bool IsSecure(string connectionType) => connectionType is RelayEndpoint.Dtls or "wss";

    public static bool IsWebSocket(string connectionType) => connectionType is "ws" or "wss";
}

namespace Ironwake.Online;

/// <summary>All that a transport needs to take a seat at a relay.</summary>
/// <param name="HostConnectionData">For the host, its own <paramref name="ConnectionData"/>.</param>
public sealed record RelayServerData(
    string Host, int Port, Guid AllocationId, byte[] ConnectionData, byte[] HostConnectionData, byte[] Key,
    bool IsSecure, bool IsWebSocket);

namespace Ironwake.Online;

/// <summary>One way to reach a relay.</summary>
public sealed record RelayEndpoint(string ConnectionType, string Host, int Port)
{
    /// <summary>The one type that our relay offers. It is a WebSocket, encrypted whenever it leaves the machine.</summary>
    public const string Dtls = "dtls";
}

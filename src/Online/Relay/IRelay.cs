using Ironwake.Engine.Network;

namespace Ironwake.Online;

/// <summary>Carries a battle's messages between players. Every failure is a <see cref="RelayServiceException"/>.</summary>
public interface IRelay
{
    /// <summary>Reserves a relay with the caller as its host.</summary>
    /// <param name="connections">How many guests may be connected at a time.</param>
    Task<Allocation> Allocate(int connections, string? region = null);

    /// <summary>The code by which others join the caller's allocation.</summary>
    Task<string> JoinCode(Guid allocation);

    /// <summary>Takes a seat at a relay. Only for those who share a lobby with its host.</summary>
    Task<JoinAllocation> Join(string code);

    /// <summary>A link through the relay, not yet started. It vouches for its peers with their player ids.</summary>
    ITransport CreateTransport(RelayServerData server);
}

/// <summary>A player's seat at a relay.</summary>
public record Allocation
{
    public required Guid AllocationId { get; init; }

    public required string Region { get; init; }

    /// <summary>Where the relay that carries this match listens.</summary>
    public required List<RelayEndpoint> ServerEndpoints { get; init; }

    /// <summary>Names the seat. No secret.</summary>
    public required byte[] ConnectionData { get; init; }

    /// <summary>Opens the seat. A secret: never to be logged.</summary>
    public required byte[] Key { get; init; }
}

/// <summary>A guest's seat at a relay.</summary>
public sealed record JoinAllocation : Allocation
{
    public required byte[] HostConnectionData { get; init; }
}

/// <summary>One way to reach a relay.</summary>
public sealed record RelayEndpoint(string ConnectionType, string Host, int Port)
{
    /// <summary>The one type that our relay offers. It is a WebSocket, encrypted whenever it leaves the machine.</summary>
    public const string Dtls = "dtls";
}

/// <summary>All that a transport needs to take a seat at a relay.</summary>
/// <param name="HostConnectionData">For the host, its own <paramref name="ConnectionData"/>.</param>
public sealed record RelayServerData(
    string Host, int Port, Guid AllocationId, byte[] ConnectionData, byte[] HostConnectionData, byte[] Key,
    bool IsSecure, bool IsWebSocket);

/// <summary>A failed request of <see cref="IRelay"/>.</summary>
public sealed class RelayServiceException(int errorCode, string message, Exception? inner = null)
    : RequestFailedException(errorCode, message, inner)
{
    /// <summary>The error code of a join code that is unknown, or not the caller's to use.</summary>
    public const int JoinCodeNotFound = 15009;

    /// <summary>The error code in a word, for the log.</summary>
    public string Reason => ErrorCode switch
    {
        JoinCodeNotFound => nameof(JoinCodeNotFound),
        ErrorCodes.Unreachable => nameof(ErrorCodes.Unreachable),
        ErrorCodes.Untrusted => nameof(ErrorCodes.Untrusted),
        ErrorCodes.Nonsense => nameof(ErrorCodes.Nonsense),
        _ => ((System.Net.HttpStatusCode)ErrorCode).ToString(),
    };
}

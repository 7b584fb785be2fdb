namespace Ironwake.Online;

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

namespace Ironwake.Online;

/// <summary>A member of a lobby.</summary>
public sealed record LobbyPlayer
{
    public required string Id { get; init; }

    public LobbyData Data { get; init; } = [];

    public string? AllocationId { get; set; }

    public string? ConnectionInfo { get; set; }
}

namespace Ironwake.Online;

/// <summary>A lobby as the server last knew it.</summary>
public sealed record Lobby
{
    public required string Id { get; init; }

    /// <summary>What a friend types to join: capitals and digits. Only members are told.</summary>
    public string? LobbyCode { get; init; }

    public string Name { get; init; } = "";

    public string EnvironmentId { get; init; } = "";

    /// <summary>Not listed, and joined by code only.</summary>
    public bool IsPrivate { get; set; }

    /// <summary>Not listed, and not joined at all.</summary>
    public bool IsLocked { get; set; }

    public int MaxPlayers { get; init; }

    public int AvailableSlots => MaxPlayers - Players.Count;

    public required string HostId { get; set; }

    public DateTimeOffset Created { get; init; }

    public List<LobbyPlayer> Players { get; init; } = [];

    public LobbyData Data { get; init; } = [];
}

namespace Ironwake.Online;

/// <summary>A lobby as the server last knew it.</summary>
public sealed record Lobby
{
    /// <summary>The entry that holds the join code of the host's relay. Without the right one no search finds the lobby.</summary>
    public const string RelayCodeKey = "RelayJoinCode";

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

/// <summary>A member of a lobby.</summary>
public sealed record LobbyPlayer
{
    public required string Id { get; init; }

    public LobbyData Data { get; init; } = [];

    public string? AllocationId { get; set; }

    public string? ConnectionInfo { get; set; }
}

/// <summary>The entries of a lobby or of one of its members, by key.</summary>
public sealed class LobbyData : Dictionary<string, DataEntry>;

/// <summary>One value of a lobby or of a member.</summary>
/// <param name="Value">An entry that is sent without one counts as absent.</param>
/// <param name="Index">The slot under which queries find a lobby's public entry.</param>
public sealed record DataEntry(string? Value, EntryVisibility Visibility = EntryVisibility.Member, LobbyField? Index = null);

/// <summary>Who may read a <see cref="DataEntry"/>.</summary>
public enum EntryVisibility
{
    Member,
    Public,
}

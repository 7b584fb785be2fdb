namespace Ironwake.Online;

/// <summary>One value of a lobby or of a member.</summary>
/// <param name="Value">An entry that is sent without one counts as absent.</param>
/// <param name="Index">The slot under which queries find a lobby's public entry.</param>
public sealed record DataEntry(string? Value, EntryVisibility Visibility = EntryVisibility.Member, LobbyField? Index = null);

namespace Ironwake.Online;

/// <summary>One key by which the lobbies of a query are sorted.</summary>
public sealed record LobbyOrder(LobbyField Field, bool IsAscending);

namespace Ironwake.Online;

/// <summary>A condition that the lobbies of a query meet.</summary>
public sealed record LobbyFilter(LobbyField Field, FilterOperator Operator, string Value);

namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>Who is in a match, and each team's player ids.</summary>
public sealed record MatchProperties(List<TicketPlayer> Players, List<List<string>> Teams, string? BackfillTicketId = null);

namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>A server's request for more players.</summary>
public sealed record BackfillTicket(string? Id, MatchProperties Properties);

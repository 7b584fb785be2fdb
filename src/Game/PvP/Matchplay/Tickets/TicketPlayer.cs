using Ironwake.PvP.Matchplay.Shared;

namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>One player of a ticket.</summary>
public sealed record TicketPlayer(string Id, GameInfo? Preferences);

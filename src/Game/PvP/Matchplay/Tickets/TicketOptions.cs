namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>The queue that a ticket waits in, and what else its rules may ask.</summary>
public sealed record TicketOptions(string QueueName, IReadOnlyDictionary<string, string> Attributes);

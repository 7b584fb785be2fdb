namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>The server that a ticket is given, as far as there is one.</summary>
public sealed record ServerAssignment(AssignmentStatus Status, string Message = "", string? Ip = null, int? Port = null);

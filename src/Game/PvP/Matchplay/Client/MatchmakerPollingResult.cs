namespace Ironwake.PvP.Matchplay.Client;

/// <summary>How waiting for a matchmaker has ended.</summary>
public enum MatchmakerPollingResult
{
    Success = 0,
    TicketCreationError = 1,
    TicketCancellationError = 2,
    TicketRetrievalError = 3,
    MatchAssignmentError = 4,
}

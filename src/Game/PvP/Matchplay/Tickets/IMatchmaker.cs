namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>A service that sends players to dedicated servers. Every failure is a <see cref="MatchmakerServiceException"/>.</summary>
public interface IMatchmaker
{
    /// <returns>The ticket's id.</returns>
    Task<string> CreateTicket(IReadOnlyList<TicketPlayer> players, TicketOptions options);

    /// <returns>None while the ticket only waits.</returns>
    Task<ServerAssignment?> GetTicket(string id);

    Task DeleteTicket(string id);

    /// <param name="connection">Where the server listens.</param>
    /// <returns>The ticket's id.</returns>
    Task<string> CreateBackfillTicket(string connection, string queueName, MatchProperties properties);

    /// <summary>Keeps the ticket open, and gives it back with the players that were found since.</summary>
    Task<BackfillTicket> ApproveBackfillTicket(string id);

    Task UpdateBackfillTicket(string id, BackfillTicket ticket);

    Task DeleteBackfillTicket(string id);
}

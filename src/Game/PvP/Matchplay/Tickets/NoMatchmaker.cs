using Ironwake.Online;

namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>Our services have no matchmaker: players meet in lobbies.</summary>
public sealed class NoMatchmaker : IMatchmaker
{
    public Task<string> CreateTicket(IReadOnlyList<TicketPlayer> players, TicketOptions options) => Refuse<string>();

    public Task<ServerAssignment?> GetTicket(string id) => Refuse<ServerAssignment?>();

    public Task DeleteTicket(string id) => Refuse<bool>();

    public Task<string> CreateBackfillTicket(string connection, string queueName, MatchProperties properties) => Refuse<string>();

    public Task<BackfillTicket> ApproveBackfillTicket(string id) => Refuse<BackfillTicket>();

    public Task UpdateBackfillTicket(string id, BackfillTicket ticket) => Refuse<bool>();

    public Task DeleteBackfillTicket(string id) => Refuse<bool>();

    private static Task<T> Refuse<T>() => Task.FromException<T>(new MatchmakerServiceException(ErrorCodes.Unreachable, "A matchmaker is not available."));
}

using Ironwake.Online;

namespace Ironwake.PvP.Matchplay.Shared;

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

/// <summary>A failed request of <see cref="IMatchmaker"/>.</summary>
public sealed class MatchmakerServiceException(int errorCode, string message) : RequestFailedException(errorCode, message);

/// <summary>One player of a ticket.</summary>
public sealed record TicketPlayer(string Id, GameInfo? Preferences);

/// <summary>The queue that a ticket waits in, and what else its rules may ask.</summary>
public sealed record TicketOptions(string QueueName, IReadOnlyDictionary<string, string> Attributes);

/// <summary>The server that a ticket is given, as far as there is one.</summary>
public sealed record ServerAssignment(AssignmentStatus Status, string Message = "", string? Ip = null, int? Port = null);

/// <summary>How the search for a server stands.</summary>
public enum AssignmentStatus
{
    InProgress = 0,
    Found = 1,
    Failed = 2,
    Timeout = 3,
}

/// <summary>Who is in a match, and each team's player ids.</summary>
public sealed record MatchProperties(List<TicketPlayer> Players, List<List<string>> Teams, string? BackfillTicketId = null);

/// <summary>A server's request for more players.</summary>
public sealed record BackfillTicket(string? Id, MatchProperties Properties);

using Ironwake.PvP.Matchplay.Shared;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>A matchmaker that knows one server, which a ticket is given when it is asked after for the second time.</summary>
public sealed class StandInMatchmaker(ServerAssignment assignment) : IMatchmaker
{
    private BackfillTicket? _backfill;

    public List<string> Heard { get; } = [];

    public Task<string> CreateTicket(IReadOnlyList<TicketPlayer> players, TicketOptions options) => Hear($"create {options.QueueName}", "ticket");

    public Task<ServerAssignment?> GetTicket(string id) => Hear<ServerAssignment?>("get", Heard.Contains("get") ? assignment : new(AssignmentStatus.InProgress));

    public Task DeleteTicket(string id) => Hear($"delete {id}", true);

    public Task<string> CreateBackfillTicket(string connection, string queueName, MatchProperties properties)
    {
        _backfill = new BackfillTicket("backfill", properties);
        return Hear("create backfill", "backfill");
    }

    public Task<BackfillTicket> ApproveBackfillTicket(string id) => Task.FromResult(_backfill!);

    public Task UpdateBackfillTicket(string id, BackfillTicket ticket) => Hear("update", _backfill = ticket);

    public Task DeleteBackfillTicket(string id) => DeleteTicket(id);

    private Task<T> Hear<T>(string request, T answer)
    {
        Heard.Add(request);
        return Task.FromResult(answer);
    }
}

namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>How the search for a server stands.</summary>
public enum AssignmentStatus
{
    InProgress = 0,
    Found = 1,
    Failed = 2,
    Timeout = 3,
}

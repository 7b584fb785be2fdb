namespace Ironwake.Online;

/// <summary>One row of a leaderboard.</summary>
/// <param name="Rank">Counted from 0.</param>
/// <param name="PlayerName">As the player published it; empty if they never did.</param>
public sealed record LeaderboardEntry(int Rank, string PlayerId, string PlayerName, double Score);

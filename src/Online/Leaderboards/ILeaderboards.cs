namespace Ironwake.Online;

/// <summary>Who stands where.</summary>
public interface ILeaderboards
{
    /// <summary>Replaces the player's score, also by a lower one.</summary>
    Task AddScore(string board, double score);

    /// <summary>The best players, highest first.</summary>
    Task<List<LeaderboardEntry>> Scores(string board);
}

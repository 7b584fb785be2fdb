using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>The server's leaderboards.</summary>
internal sealed class LeaderboardClient(AccountClient account) : ILeaderboards
{
    public Task AddScore(string board, double score) => double.IsFinite(score)
        ? account.Ask(Routes.AddScore, new ScoreRequest(board, score))
        : Task.FromException(new RequestFailedException(ErrorCodes.Malformed, "A score is a number."));

    public Task<List<LeaderboardEntry>> Scores(string board) => account.Ask(Routes.Scores, new Named(board));
}

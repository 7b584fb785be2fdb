using Dapper;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Storage;

namespace Ironwake.Services.Leaderboards;

/// <summary>Keeps each player's latest score on each board: ratings fall as well as rise.</summary>
internal sealed class LeaderboardService(Database database)
{
    private const int PageLength = 50;
    private const int MaxBoardsPerPlayer = 8;

    /// <summary>A victory over somebody far weaker gains next to nothing, so no rating comes near this.</summary>
    private const double HighestScore = 10_000;

    public Task Add(string player, ScoreRequest request)
    {
        Refusal.UnlessName(request.Board, "A board's name");
        Refusal.Unless(request.Score is >= 0 and <= HighestScore, $"A score is a number from 0 to {HighestScore}.");
        return database.Write(player, async sql =>
        {
            await sql.ExecuteAsync(
                "INSERT INTO scores VALUES (@player, @Board, @Score) ON CONFLICT (player_id, board) DO UPDATE SET score = excluded.score",
                new { player, request.Board, request.Score });
            long numOfBoards = await sql.ExecuteScalarAsync<long>("SELECT COUNT(*) FROM scores WHERE player_id = @player", new { player });
            Refusal.Unless(numOfBoards <= MaxBoardsPerPlayer, $"A player stands on at most {MaxBoardsPerPlayer} boards.");
        });
    }

    public async Task<List<LeaderboardEntry>> Scores(Named board)
    {
        Refusal.UnlessName(board.Name, "A board's name");
        IEnumerable<(string Player, string Name, double Score)> rows = await database.Read(sql => sql.QueryAsync<(string, string, double)>(
            "SELECT player_id, name, score FROM scores JOIN accounts USING (player_id) WHERE board = @board ORDER BY score DESC, player_id LIMIT @count",
            new { board = board.Name, count = PageLength }));
        return [.. rows.Select((row, rank) => new LeaderboardEntry(rank, row.Player, row.Name, row.Score))];
    }
}

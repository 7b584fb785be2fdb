using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.PostBattleScreen;

/// <summary>Knows which rank a lifetime's destruction earns, and shows its badge.</summary>
public sealed class DestructionRanker : SceneComponent
{
    private const long ScoreStep = 2500;

    /// <summary>One object for each rank, with the children "RankNameText" and "RankImage".</summary>
    public required IReadOnlyList<SceneObject> DestructionRanks { get; init; }

    public static int CalculateRank(long score)
    {
        int rank = 0;
        while (rank < Constants.MAX_RANK && score >= CalculateLevelXP(rank))
            rank++;
        return rank;
    }

    /// <summary>The score at which a rank ends and the next begins.</summary>
    public static long CalculateLevelXP(int rank) => ScoreStep * rank * rank + ScoreStep;

    public static long CalculateXpToNextLevel(long score) =>
        CalculateRank(score) is var rank and < Constants.MAX_RANK ? CalculateLevelXP(rank) - score : 0;

    public static string GetBadgeAddress(int rank) => $"Assets/Resources_moved/Sprites/UI/ScreensScene/DestructionScore/Rank{rank}.png";

    public void DisplayRank(long score)
    {
        int rank = CalculateRank(score);
        for (int i = 0; i < DestructionRanks.Count; i++)
            DestructionRanks[i].IsActive = i == rank;
    }
}

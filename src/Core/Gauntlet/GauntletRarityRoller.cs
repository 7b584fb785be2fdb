using Ironwake.Utils;

namespace Ironwake.Gauntlet;

/// <summary>Rolls grades. The later the round, the better they are.</summary>
public static class GauntletRarityRoller
{
    private const int BetterClustersFromRound = 10;
    private const int BestClustersFromRound = 30;

    // For common, rare, epic and legendary.
    private static readonly (int FromRound, int[] Weights)[] WeightTableByRound =
    [
        (1, [65, 30, 5, 0]),
        (5, [50, 38, 10, 2]),
        (10, [35, 42, 20, 3]),
        (15, [22, 40, 30, 8]),
        (20, [12, 35, 40, 13]),
        (25, [5, 30, 45, 20]),
        (30, [0, 0, 65, 35]),
        (40, [0, 0, 50, 50]),
    ];

    public static IReadOnlyList<int> GetWeightsForRound(int round) => WeightTableByRound.Last(row => row.FromRound <= Math.Max(1, round)).Weights;

    public static GauntletGrade RollFromWeights(IReadOnlyList<int> weights, SeededRandom random)
    {
        int total = weights.Sum();
        if (total == 0)
            return GauntletGrade.Epic;

        int grade = 0;
        for (int roll = random.Next(total); roll >= weights[grade]; grade++)
            roll -= weights[grade];
        return (GauntletGrade)grade;
    }

    public static GauntletGrade RollGrade(int round, SeededRandom random, GauntletGrade floor = GauntletGrade.Common)
    {
        GauntletGrade grade = RollFromWeights(GetWeightsForRound(round), random);
        return grade > floor ? grade : floor;
    }

    public static float GetPerkBonusMultiplier(GauntletGrade grade) => grade switch
    {
        GauntletGrade.Common => 1.1f,
        GauntletGrade.Rare => 1.2f,
        GauntletGrade.Epic => 1.33f,
        GauntletGrade.Legendary => 1.5f,
        _ => throw new ArgumentOutOfRangeException(nameof(grade), grade, null),
    };

    public static GauntletGrade GetClusterFloor(int round) => round switch
    {
        < BetterClustersFromRound => GauntletGrade.Common,
        < BestClustersFromRound => GauntletGrade.Rare,
        _ => GauntletGrade.Epic,
    };

    /// <summary>Freight is one grade better.</summary>
    public static GauntletGrade GetFreightClusterFloor(int round) => GetClusterFloor(round) + 1;
}

/// <summary>How good a card or perk is. The numbers are part of the saved game.</summary>
public enum GauntletGrade
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}

using Ironwake.Data.Settings;
using Ironwake.Utils;

namespace Ironwake.Buildables.BuildProgress;

/// <summary>How fast the computer's cruiser builds.</summary>
public sealed class BuildSpeedCalculator
{
    private const float BOOST_PER_LEVEL = 0.01f;

    public float FindAIBuildSpeed(Difficulty difficulty) => difficulty switch
    {
        Difficulty.Normal => BuildSpeedMultipliers.POINT_7_DEFAULT,
        Difficulty.Hard => BuildSpeedMultipliers.DEFAULT,
        Difficulty.Harder => BuildSpeedMultipliers.ONE_AND_A_QUARTER_DEFAULT,
        _ => throw Unknown(difficulty),
    };

    /// <summary>In levels and side quests it begins slower and grows with their number.</summary>
    public float FindIncrementalAICruiserBuildSpeed(Difficulty difficulty, int levelNum, bool isSideQuest) =>
        FindBaseBuildSpeedMultiplier(difficulty) + FindLevelBoost(difficulty, levelNum, isSideQuest);

    public float FindBaseBuildSpeedMultiplier(Difficulty difficulty) => difficulty switch
    {
        Difficulty.Normal => BuildSpeedMultipliers.POINT_65_DEFAULT,
        Difficulty.Hard => BuildSpeedMultipliers.POINT_93_DEFAULT,
        Difficulty.Harder => BuildSpeedMultipliers.ONE_AND_A_QUARTER_DEFAULT,
        _ => throw Unknown(difficulty),
    };

    /// <param name="levelNum">Levels count from 1, side quests from 0.</param>
    public float FindLevelBoost(Difficulty difficulty, int levelNum, bool isSideQuest) => difficulty switch
    {
        Difficulty.Normal or Difficulty.Hard => (isSideQuest ? levelNum : levelNum - 1) * BOOST_PER_LEVEL,
        Difficulty.Harder => 0,
        _ => throw Unknown(difficulty),
    };

    private static ArgumentException Unknown(Difficulty difficulty) => new($"Unknown difficulty: {difficulty}");
}

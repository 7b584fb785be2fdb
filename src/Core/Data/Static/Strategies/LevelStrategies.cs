namespace Ironwake.Data.Static.Strategies;

public interface ILevelStrategies
{
    /// <summary>A strategy that the caller may change.</summary>
    Strategy GetAdaptiveStrategy(int levelNum);
}

/// <summary>The opponents' strategies of the campaign levels, which count from 1.</summary>
public sealed class LevelStrategies : ILevelStrategies
{
    public Strategy GetAdaptiveStrategy(int levelNum) => StaticData.LevelRows[levelNum - 1].CreateStrategy();
}

/// <summary>The opponents' strategies of the side quests, which count from 0.</summary>
public sealed class SideQuestStrategies : ILevelStrategies
{
    public Strategy GetAdaptiveStrategy(int levelNum) => StaticData.SideQuestRows[levelNum].CreateStrategy();
}

namespace Ironwake.Data.Static.Strategies.Helper;

/// <summary>Takes the strategy of a campaign level or side quest from its table.</summary>
public sealed class DefaultStrategyFactory(
    ILevelStrategies levelStrategies, ILevelStrategies sideQuestStrategies, int levelNum, bool isSideQuest)
    : IStrategyFactory
{
    public Strategy GetAdaptiveStrategy() =>
        (isSideQuest ? sideQuestStrategies : levelStrategies).GetAdaptiveStrategy(levelNum);
}

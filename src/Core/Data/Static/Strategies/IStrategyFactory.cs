using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;

namespace Ironwake.Data.Static.Strategies;

/// <summary>Chooses the opponent's strategy for one battle.</summary>
public interface IStrategyFactory
{
    /// <summary>A strategy that the caller may change.</summary>
    Strategy GetAdaptiveStrategy();
}

/// <summary>Takes the strategy of a campaign level or side quest from its table.</summary>
public sealed class DefaultStrategyFactory(
    ILevelStrategies levelStrategies, ILevelStrategies sideQuestStrategies, int levelNum, bool isSideQuest)
    : IStrategyFactory
{
    public Strategy GetAdaptiveStrategy() =>
        (isSideQuest ? sideQuestStrategies : levelStrategies).GetAdaptiveStrategy(levelNum);
}

/// <summary>Makes up a strategy in the style that was chosen for a skirmish.</summary>
public sealed class SkirmishStrategyFactory(StrategyType strategyType, bool canUseUltras) : IStrategyFactory
{
    public Strategy GetAdaptiveStrategy() => new(
        GetBaseStrategy(),
        RandomGenerator.RandomItem(OffensiveRequestsProvider.GetRequests(strategyType, canUseUltras)));

    private IReadOnlyList<BuildingKey?> GetBaseStrategy() => strategyType switch
    {
        StrategyType.Balanced => StaticBuildOrders.Balanced,
        StrategyType.Rush => StaticBuildOrders.Rush,
        StrategyType.Boom => StaticBuildOrders.Boom,
        _ => throw new InvalidOperationException($"Unknown strategy type: {strategyType}"),
    };
}

/// <summary>An opponent's style in a skirmish. The numbers are part of the saved game.</summary>
public enum StrategyType
{
    Balanced = 0,
    Rush = 1,
    Boom = 2,
}

using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static.Strategies.Requests;
using Ironwake.Utils;

namespace Ironwake.Data.Static.Strategies.Helper;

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

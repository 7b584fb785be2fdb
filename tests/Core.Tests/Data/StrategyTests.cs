using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;

namespace Ironwake.Tests.Data;

public sealed class StrategyTests
{
    public StrategyTests() => StaticData.Initialise();

    [Fact]
    public void EveryBattleHasAStrategy()
    {
        LevelStrategies levels = new();
        SideQuestStrategies sideQuests = new();

        for (int level = 1; level <= StaticData.NUM_OF_LEVELS; level++)
            Assert.NotEmpty(levels.GetAdaptiveStrategy(level).Offensives);
        for (int sideQuest = 0; sideQuest < StaticData.NUM_OF_SIDEQUESTS; sideQuest++)
            Assert.NotEmpty(sideQuests.GetAdaptiveStrategy(sideQuest).Offensives);

        Assert.Equal(16, levels.GetAdaptiveStrategy(37).Offensives.Count);
        Assert.Equal([StaticPrefabKeys.Buildings.NukeLauncher], levels.GetAdaptiveStrategy(37).AdditionalUltraBans);
    }

    [Fact]
    public void ABattleCannotSpoilTheTables()
    {
        LevelStrategies levels = new();
        Strategy first = levels.GetAdaptiveStrategy(1);
        first.BaseStrategy.Clear();
        first.Offensives[0].NumOfSlotsToUse = 3;

        Strategy second = levels.GetAdaptiveStrategy(1);
        Assert.Equal(StaticBuildOrders.Balanced, second.BaseStrategy);
        Assert.Equal(0, second.Offensives[0].NumOfSlotsToUse);
    }

    [Fact]
    public void BuildOrdersLeaveRoomForAttacks()
    {
        Assert.Equal((18, 4), Count(StaticBuildOrders.Balanced));
        Assert.Equal((77, 50), Count(StaticBuildOrders.Find("LV032")!));
        Assert.Equal((97, 38), Count(StaticBuildOrders.Find("LV037EvilAdmiral")!));
        Assert.Equal((136, 20), Count(StaticBuildOrders.Find("LV040EvenNewerSouthWales")!));

        static (int Places, int Attacks) Count(IReadOnlyList<object?> order) =>
            (order.Count, order.Count(key => key is null));
    }

    [Theory]
    [InlineData(StrategyType.Balanced, 8, 6)]
    [InlineData(StrategyType.Rush, 6, 4)]
    [InlineData(StrategyType.Boom, 6, 1)]
    public void APlayerWithoutUltrasMeetsNoneInASkirmish(StrategyType style, int all, int withoutUltras)
    {
        Assert.Equal(all, OffensiveRequestsProvider.GetRequests(style, withUltras: true).Count);
        Assert.Equal(withoutUltras, OffensiveRequestsProvider.GetRequests(style, withUltras: false).Count);
        Assert.DoesNotContain(
            new SkirmishStrategyFactory(style, canUseUltras: false).GetAdaptiveStrategy().Offensives,
            request => request.Type == OffensiveType.Ultras);
    }
}

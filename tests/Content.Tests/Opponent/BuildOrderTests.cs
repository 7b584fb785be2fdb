using Ironwake.AI;
using Ironwake.AI.BuildOrders;
using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using NSubstitute;
using static Ironwake.Data.Static.StaticPrefabKeys.Buildings;

namespace Ironwake.Content.Tests.Opponent;

public sealed class BuildOrderTests : CruiserFixture
{
    public BuildOrderTests() => DataProvider.Initialise();

    [Fact]
    public void TheFirstLevelLeavesOutWhatIsLockedAndFillsItsGapsInTheOrderOfItsRequests()
    {
        Start();
        BuildOrderFactory factory = CreateFactory(StaticData.Strategies.GetAdaptiveStrategy(1));
        LevelInfo level = new(Enemy, Player, 1, IsSequencerBattle: false);

        Assert.Equal(
            [DroneStation, DroneStation, DroneStation, NavalFactory, DroneStation, Artillery, DroneStation, AirFactory, DroneStation, Artillery],
            factory.CreateAdaptiveBuildOrder(level));
        Assert.Equal([AirTurret, AirTurret, AirTurret], factory.CreateAntiAirBuildOrder(level));
        Assert.Equal([ShipTurret, ShipTurret], factory.CreateAntiNavalBuildOrder(level));
    }

    [Fact]
    public void AScriptedBattleOpensTheWholeArsenalAndTakesTheKindsOfSlotInTurn()
    {
        Start();
        BuildOrderFactory factory = CreateFactory(new Strategy([ShieldGenerator, null], [new(OffensiveType.Buildings, OffensiveFocus.High)]));
        LevelInfo level = new(Enemy, Player, 32, IsSequencerBattle: true);

        Assert.Equal([ShieldGenerator, Cannon, MissilePod, IonCannon], factory.CreateAdaptiveBuildOrder(level));
        Assert.Equal([AirTurret, SamSite, SamSite], factory.CreateAntiAirBuildOrder(level));
        Assert.Equal([ShipTurret, Mortar], factory.CreateAntiNavalBuildOrder(level));
    }

    [Fact]
    public void BannedUltrasLeaveTheirGapsEmpty()
    {
        Start();
        Array.ForEach([Ultralisk, KamikazeSignal, NukeLauncher], DataProvider.GameModel.AddUnlockedBuilding);
        Strategy strategy = new([], [new(OffensiveType.Ultras, OffensiveFocus.High)], [NukeLauncher]);

        Assert.Equal([null, null], CreateFactory(strategy).CreateAdaptiveBuildOrder(new LevelInfo(Enemy, Player, 1, IsSequencerBattle: false)));
    }

    [Theory]
    [InlineData(Difficulty.Hard, true, 2)]
    [InlineData(Difficulty.Harder, false, 3)]
    public void TheHardestOpponentSpendsNoSlotsOnStealth(Difficulty difficulty, bool hides, int shipTurrets)
    {
        Start();
        DataProvider.SettingsManager.AIDifficulty = difficulty;
        BuildOrderFactory factory = CreateFactory(new Strategy([StealthGenerator], []));
        LevelInfo level = new(Enemy, Player, 32, IsSequencerBattle: true);

        Assert.Equal(hides, factory.CreateAdaptiveBuildOrder(level).Contains(StealthGenerator));
        Assert.Equal(shipTurrets, factory.CreateAntiNavalBuildOrder(level).Length);
    }

    [Fact]
    public void AHullWithoutADeckHasNoAnswers()
    {
        Start(enemy: StaticPrefabKeys.Hulls.ManOfWarBoss);
        BuildOrderFactory factory = CreateFactory(new Strategy([], []));
        LevelInfo level = new(Enemy, Player, 15, IsSequencerBattle: false);

        Assert.Empty(factory.CreateAntiAirBuildOrder(level));
        Assert.Empty(factory.CreateAntiNavalBuildOrder(level));
    }

    private static BuildOrderFactory CreateFactory(Strategy strategy)
    {
        IStrategyFactory strategies = Substitute.For<IStrategyFactory>();
        strategies.GetAdaptiveStrategy().Returns(strategy);
        return new BuildOrderFactory(new SlotAssigner(), strategies);
    }
}

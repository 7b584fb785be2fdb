using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Utils;
using NSubstitute;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.WorkingBuildings;

public sealed class FactoryTests : BuildingFixture
{
    [Fact]
    public void TheNextUnitWaitsForABreakAndForRoom()
    {
        Factory factory = Produce();
        Run(1);
        IUnit first = factory.UnitUnderConstruction!;
        Vector2 spawnPoint = first.Position;
        Assert.True(spawnPoint.Y > factory.Position.Y + factory.Size.Y / 2);

        first.FinishConstruction();
        while (Vector2.Distance(first.Position, spawnPoint) < first.Size.X && Host.Clock.Time < 10)
        {
            Host.Advance();
            Assert.Null(factory.UnitUnderConstruction);
        }

        Run(3);
        factory.UnitUnderConstruction!.Destroy();
        for (int frame = 0; frame < 29; frame++)
            Host.Advance();
        Assert.Null(factory.UnitUnderConstruction);

        Run(1);
        Assert.Equal([first, factory.UnitUnderConstruction!], Player.UnitMonitor.AliveUnits);
    }

    [Theory]
    [InlineData("Destroyer")]
    [InlineData("SiegeDestroyer")]
    [InlineData("GlassCannoneer")]
    public void ThreeOfTheShipsThatStopFarthestOutFitIntoTheSea(string ship)
    {
        Player.DroneManager.NumOfDrones = 20;
        Factory factory = Build<Factory>(Player, Buildings.NavalFactory);
        factory.StartBuildingUnit(Unit(Units.AllKeys.Single(key => key.PrefabName == ship)));
        for (int count = 1; count <= 3; count++)
        {
            Run(20);
            Assert.Equal(count, Player.UnitMonitor.AliveUnits.Count);
            factory.UnitUnderConstruction!.FinishConstruction();
        }
    }

    [Fact]
    public void APauseFreesTheDronesAndKeepsTheProgress()
    {
        Factory factory = Produce();
        Run(2);
        IUnit unit = factory.UnitUnderConstruction!;
        float progress = unit.BuildProgress;

        factory.PauseBuildingUnit();
        Run(2);
        Assert.Equal((0, progress, true), (factory.NumOfDrones, unit.BuildProgress, factory.IsUnitPaused.Value));

        // It takes its drones back from whatever has got them meanwhile.
        Place<DroneStation>(Player, Buildings.DroneStation);
        factory.ResumeBuildingUnit();
        Assert.Equal((4, BuildableState.InProgress), (factory.NumOfDrones, unit.BuildableState));
    }

    [Fact]
    public void AnUnfinishedUnitEndsWithItsOrderOrItsFactory()
    {
        Factory factory = Produce();
        Run(1);
        IUnit bomber = factory.UnitUnderConstruction!;
        factory.StartBuildingUnit(Unit(Units.Bomber));
        Assert.False(bomber.IsDestroyed);

        factory.StartBuildingUnit(Unit(Units.Fighter));
        Host.Advance();
        Assert.True(bomber.IsDestroyed);
        Assert.Equal(Units.Fighter.PrefabName, factory.UnitUnderConstruction!.PrefabName);

        factory.Destroy();
        Assert.Empty(Player.UnitMonitor.AliveUnits);
        Assert.Empty(Player.DroneManager.DroneConsumers);
    }

    [Theory]
    [InlineData(Constants.POPULATION_LIMIT - 1, true)]
    [InlineData(Constants.POPULATION_LIMIT, false)]
    public void AFullCruiserGetsNoMore(int population, bool isStarted)
    {
        for (int i = 0; i < population; i++)
            Player.UnitMonitor.RegisterExternalUnit(Substitute.For<IUnit>());

        Factory factory = Produce();
        Run(1);
        Assert.Equal(isStarted, factory.UnitUnderConstruction is not null);
    }

    [Fact]
    public void ThePlayersVariantDoesNotSizeTheEnemysDrones()
    {
        ChooseVariant(Units.Bomber, new StatVariant { DroneNum = -1 });
        Factory enemyFactory = Build<Factory>(Enemy, Buildings.AirFactory);
        enemyFactory.StartBuildingUnit(Unit(Units.Bomber));

        int usual = Unit(Units.Bomber).Buildable.NumOfDronesRequired;
        Assert.Equal((usual - 1, usual), (Produce().DroneConsumer!.NumOfDronesRequired, enemyFactory.DroneConsumer!.NumOfDronesRequired));
    }

    private Factory Produce()
    {
        Factory factory = Build<Factory>(Player, Buildings.AirFactory);
        factory.StartBuildingUnit(Unit(Units.Bomber));
        return factory;
    }
}

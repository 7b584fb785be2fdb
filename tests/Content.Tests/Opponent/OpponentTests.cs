using Ironwake.AI;
using Ironwake.AI.FactoryManagers;
using Ironwake.AI.ThreatMonitors;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Content.Tests.Battles;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Time;
using NSubstitute;
using static Ironwake.AI.FactoryManagers.FactoryManagerFactory;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Opponent;

/// <summary>The whole opponent, in the real battle.</summary>
public sealed class OpponentTests() : BattleFixture(isDrawn: false)
{
    [Fact]
    public void TheFirstOpponentAnswersBombersWithAirTurrets()
    {
        Start();
        Player.MakeInvincible();
        Run(30);
        Assert.Equal(0, Count(Keys.Buildings.AirTurret));

        ((IFactory)Build(Player, Keys.Buildings.AirFactory)).StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(Keys.Units.Bomber));

        RunUntil(() => Count(Keys.Buildings.AirTurret, BuildableState.Completed) == 2, seconds: 90);
        Run(60);
        Assert.Equal((2, 0), (Count(Keys.Buildings.AirTurret), Count(Keys.Buildings.ShipTurret)));
    }

    [Fact]
    public void AHalfBuiltRocketLauncherGetsOneCoilAndStealthGetsASpy()
    {
        Array.ForEach(
            [Keys.Buildings.TeslaCoil, Keys.Buildings.StealthGenerator, Keys.Buildings.SpySatelliteLauncher],
            DataProvider.GameModel.AddUnlockedBuilding);
        Start();
        Run(30);
        Player.DroneManager.NumOfDrones = 20;
        IBuilding launcher = Player.ConstructBuilding(
            PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.RocketLauncher), Player.SlotAccessor.GetFreeSlots(SlotType.Platform)[0]);

        RunUntil(() => Count(Keys.Buildings.TeslaCoil) == 1, seconds: 40);
        Assert.InRange(launcher.BuildProgress, 0.5f, 0.6f);

        Build(Player, Keys.Buildings.StealthGenerator);
        RunUntil(() => Count(Keys.Buildings.SpySatelliteLauncher) == 1, seconds: 90);
    }

    [Fact]
    public void ALostFactoryIsBegunAgainOnItsOnlySlotUnlessItWasUnfinished()
    {
        Start();
        Player.MakeInvincible();
        RunUntil(() => Count(Keys.Buildings.NavalFactory, BuildableState.Completed) == 1, seconds: 120);
        Slot bow = Assert.Single(Enemy.SlotAccessor.GetAllSlots(SlotType.Bow));

        bow.Building.Value!.Destroy();
        Run(3);
        Assert.Equal((1, 0), (Count(Keys.Buildings.NavalFactory), Count(Keys.Buildings.NavalFactory, BuildableState.Completed)));

        bow.Building.Value!.Destroy();
        Run(3);
        Assert.True(bow.IsFree);
    }

    [Fact]
    public void ARepairUnderSteadyFireDoesNotKeepAllDronesForGood()
    {
        Start();
        Player.MakeInvincible();
        RunUntil(() => Count(Keys.Buildings.DroneStation, BuildableState.Completed) == 1, seconds: 60);
        IBuilding underFire = Enemy.BuildingMonitor.AliveBuildings[0];

        RunUntil(
            () =>
            {
                if (underFire.Health > underFire.MaxHealth / 2)
                    underFire.TakeDamage(1, Player);
                return Count(Keys.Buildings.DroneStation, BuildableState.Completed) == 3;
            },
            seconds: 90);
    }

    [Fact]
    public void ABuildingForWhichTheDronesAreGoneDoesNotHoldUpTheOthers()
    {
        Start();
        Player.MakeInvincible();
        RunUntil(() => Count(Keys.Buildings.Artillery) == 1, seconds: 120);

        RunUntil(
            () =>
            {
                foreach (IBuilding station in Enemy.BuildingMonitor.AliveBuildings.OfType<DroneStation>().ToArray())
                    station.Destroy();
                return Count(Keys.Buildings.AirFactory) == 1;
            },
            seconds: 30);
    }

    [Fact]
    public void AFactoryWithoutRoomIsPausedUntilThereIsSome()
    {
        Start();
        Player.MakeInvincible();
        RunUntil(() => Enemy.BuildingMonitor.AliveBuildings.OfType<IFactory>().Any(each => each.UnitUnderConstruction is not null), seconds: 120);
        IFactory factory = Enemy.BuildingMonitor.AliveBuildings.OfType<IFactory>().Single();
        Run(14.5f);
        factory.UnitUnderConstruction!.FinishConstruction();
        Run(1);
        Assert.Equal((null, false), (factory.UnitUnderConstruction, factory.IsUnitPaused.Value));

        RunUntil(() => factory.UnitUnderConstruction is not null, seconds: 10);
        ShipController ship = (ShipController)factory.UnitUnderConstruction!;
        ship.FinishConstruction();
        ship.DisableMovement();
        ship.StopMoving();
        RunUntil(() => factory.IsUnitPaused.Value, seconds: 30);

        ship.Destroy();
        RunUntil(() => factory.UnitUnderConstruction is not null, seconds: 20);
    }

    [Fact]
    public void AFactoryGivesUpAShipForWhichTheDronesAreGone()
    {
        DataProvider.GameModel.AddUnlockedUnit(Keys.Units.Frigate);
        Start();
        Player.MakeInvincible();
        RunUntil(() => Count(Keys.Buildings.NavalFactory, BuildableState.Completed) == 1, seconds: 120);
        IFactory factory = Enemy.BuildingMonitor.AliveBuildings.OfType<IFactory>().Single();
        Enemy.DroneManager.NumOfDrones = 8;
        RunUntil(() => factory.UnitUnderConstruction?.PrefabName == Keys.Units.Frigate.PrefabName, seconds: 60);

        Enemy.DroneManager.NumOfDrones = 4;
        RunUntil(() => factory.UnitUnderConstruction?.PrefabName == Keys.Units.AttackBoat.PrefabName, seconds: 5);
    }

    [Fact]
    public void ANewFactoryHasTheDronesForItsFirstUnitsAndThenLetsTheNextBuildingGoOn()
    {
        Start();
        RunUntil(() => Count(Keys.Buildings.Artillery) == 1, seconds: 120);
        IBuilding artillery = Enemy.BuildingMonitor.AliveBuildings[^1];
        IFactory factory = Enemy.BuildingMonitor.AliveBuildings.OfType<IFactory>().Single();
        Assert.Equal(Enemy.DroneManager.NumOfDrones, factory.NumOfDrones);

        RunUntil(() => artillery.BuildProgress > 0, seconds: 60);

        Assert.InRange(Enemy.UnitMonitor.AliveUnits.Count(unit => unit.BuildableState == BuildableState.Completed), 2, 4);
        Assert.NotEqual(0, factory.NumOfDrones);
    }

    [Theory]
    [InlineData(NavalUnitChooserMode.CycleEscalating)]
    [InlineData(NavalUnitChooserMode.RandomAffordable)]
    public void AFactoryManagerServesNewFactoriesUntilItIsDisposed(NavalUnitChooserMode mode)
    {
        StartWithoutOpponent();
        ThreatMonitorFactory threats = new(Player, TimeIW.Instance, FactoryProvider.DeferrerProvider.Deferrer);
        IManagedDisposable manager =
            new FactoryManagerFactory(DataProvider.GameModel, threats).CreateNavalFactoryManager(Enemy, bypassUnlocks: true, mode);
        IFactory factory = (IFactory)Build(Enemy, Keys.Buildings.NavalFactory);
        Assert.NotNull(factory.UnitWrapper);

        manager.DisposeManagedState();
        factory.Destroy();
        Run(2);
        Assert.Null(((IFactory)Build(Enemy, Keys.Buildings.NavalFactory)).UnitWrapper);
    }

    [Fact]
    public void TheAttackSignalPointsAtTheRearmostBuildingEveryHalfMinute()
    {
        StartWithoutOpponent();
        IUserChosenTargetManager weapons = Substitute.For<IUserChosenTargetManager>();
        IBuilding atTheBow = Build(Player, Keys.Buildings.NavalFactory);
        God.SceneObject.AddComponent(new AIAttackSignalController()).Initialise(weapons, Player);

        Run(2);
        IBuilding astern = Build(Player, Keys.Buildings.DroneStation);
        Run(28);
        weapons.Received(1).Target = atTheBow;
        weapons.DidNotReceive().Target = astern;

        Run(2);
        weapons.Received(1).Target = astern;
    }

    private int Count(BuildingKey key, BuildableState? state = null) => Enemy.BuildingMonitor.AliveBuildings.Count(
        building => building.PrefabName == key.PrefabName && (state is null || building.BuildableState == state));
}

using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Fetchers;
using NSubstitute;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.WorkingBuildings;

/// <summary>Orders as they might come from a stranger.</summary>
public sealed class OrderTests : BuildingFixture
{
    [Fact]
    public void ABuildingNeedsAFreeSlotOfItsKindDronesAndAPlaceInTheLoadout()
    {
        SlotId utility = FirstSlot(Player, SlotType.Utility);
        (string Fault, Order Order)[] refused =
        [
            ("the other side", Place(FirstSlot(Enemy, SlotType.Utility), Buildings.DroneStation)),
            ("no such slot", Place(utility with { Number = 99 }, Buildings.DroneStation)),
            ("the wrong kind of slot", Place(FirstSlot(Player, SlotType.Bow), Buildings.DroneStation)),
            ("too few drones", Place(FirstSlot(Player, SlotType.Platform), Buildings.Artillery)),
            ("not in the loadout", Place(FirstSlot(Player, SlotType.Deck), Buildings.Mortar)),
            ("no such building", new Order.PlaceBuilding(utility, "../Hulls/Raptor")),
        ];
        Assert.All(refused, entry => Assert.False(Orders.TryCarryOut(entry.Order), entry.Fault));

        Assert.True(Orders.TryCarryOut(Place(utility, Buildings.DroneStation)));
        Assert.False(Orders.TryCarryOut(Place(utility, Buildings.DroneStation)));
        Assert.Single(Player.BuildingMonitor.AliveBuildings);
        Assert.Empty(Enemy.BuildingMonitor.AliveBuildings);
    }

    [Fact]
    public void InTheGauntletABuildingIsACardThatCostsNoWork()
    {
        Orders.CanPlayCard = Buildings.Artillery.Equals;
        Orders.Give(Place(FirstSlot(Player, SlotType.Utility), Buildings.DroneStation));
        Orders.Give(Place(FirstSlot(Player, SlotType.Platform), Buildings.Artillery));
        Assert.Equal(BuildableState.Completed, Assert.Single(Player.BuildingMonitor.AliveBuildings).BuildableState);
    }

    [Fact]
    public void OnlyOwnBuildingsObeyAndOnlyTheEnemysAreTargets()
    {
        IFactory own = Build<IFactory>(Player, Buildings.NavalFactory);
        IFactory foreign = Build<IFactory>(Enemy, Buildings.NavalFactory);
        foreign.StartBuildingUnit(Unit(Units.AttackBoat));
        foreign.TakeDamage(1, null);
        TargetId id = Id(foreign);
        Order[] refused =
        [
            new Order.DeleteBuilding(id), new Order.PauseBuildingUnit(id), new Order.ToggleDroneFocus(id), new Order.ToggleRepair(id),
            new Order.DeleteBuilding(Id(Player)), new Order.ToggleTarget(Id(own)), new Order.ToggleRepair(Id(own)),
            new Order.StartBuildingUnit(Id(own), Units.Bomber.PrefabName), new Order.StartBuildingUnit(Id(own), Units.Destroyer.PrefabName),
        ];
        Assert.All(refused, order => Assert.False(Orders.TryCarryOut(order)));

        Orders.ToggleTarget(foreign);
        Weapons.Received(1).ToggleChosenTarget(foreign);
    }

    [Fact]
    public void ALateOrderDoesNotReachTheNextBuildingOnTheSlot()
    {
        IBuilding first = Build<IBuilding>(Player, Buildings.NavalFactory);
        Order delete = new Order.DeleteBuilding(Id(first));
        Assert.True(Orders.TryCarryOut(delete));
        Run(2);

        IBuilding second = Build<IBuilding>(Player, Buildings.NavalFactory);
        Assert.False(Orders.TryCarryOut(delete));
        Assert.True(first.IsDestroyed && !second.IsDestroyed);
    }

    [Fact]
    public void AnUpgradeMustBeBiggerAndAffordableWithoutTheOldStation()
    {
        DataProvider.Initialise();
        DataProvider.GameModel.AddUnlockedBuilding(Buildings.DroneStation4);
        IBuilding station = Build<IBuilding>(Player, Buildings.DroneStation);
        Slot slot = Player.SlotAccessor.GetSlot(station)!;
        int cost = DroneStationUpgrade.GetDiscountedDroneCost(
            PrefabFactory.GetBuildingWrapperPrefab(Buildings.DroneStation4).Buildable.NumOfDronesRequired);
        bool TryUpgrade(BuildingKey key, int drones)
        {
            Player.DroneManager.NumOfDrones = drones;
            return Orders.TryCarryOut(new Order.UpgradeDroneStation(Id(station), key.PrefabName));
        }

        Assert.False(TryUpgrade(Buildings.DroneStation, drones: 50));
        Assert.False(TryUpgrade(Buildings.DroneStation8, drones: 50));
        Assert.False(TryUpgrade(Buildings.DroneStation4, drones: cost + 1));
        Assert.True(TryUpgrade(Buildings.DroneStation4, drones: cost + 2));

        Run(1.5f);
        Assert.True(station.IsDestroyed);
        Assert.Equal((Buildings.DroneStation4.PrefabName, cost), (slot.Building.Value!.PrefabName, slot.Building.Value.NumOfDronesRequired));
    }

    [Fact]
    public void AHullThatCannotBeRepairedAnyMoreCanStillBeOrderedTo()
    {
        Player.TakeDamage(100, null);
        Player.MakeInvincible();
        Run(1);

        Orders.ToggleRepair(Player);

        Assert.Equal(0, Player.Status.GetRepairDrones(Player).Value);
    }

    [Fact]
    public void AnUnfinishedFactoryKeepsItsDronesAndNoUnitStopsAFinishedOne()
    {
        IFactory factory = Place<IFactory>(Player, Buildings.NavalFactory);
        factory.StartBuildingUnit(Unit(Units.AttackBoat));
        RunUntil(() => factory.BuildableState == BuildableState.Completed, seconds: 60);
        Assert.Empty(Player.DroneManager.DroneConsumers);

        Orders.ToggleUnit(factory, Unit(Units.AttackBoat));
        RunUntil(() => factory.UnitUnderConstruction is not null, seconds: 5);
        factory.StartBuildingUnit(null);
        Assert.Empty(Player.DroneManager.DroneConsumers);
    }

    [Fact]
    public void ABuildingThatWasLostUnfinishedStaysLost()
    {
        IBuilding station = Place<IBuilding>(Player, Buildings.DroneStation);
        station.Destroy();
        station.FinishConstruction();
        Assert.Equal((true, Player.NumOfDrones), (station.IsDestroyed, Player.Status.NumOfDrones.Value));
    }

    private static Order.PlaceBuilding Place(SlotId slot, BuildingKey key) => new(slot, key.PrefabName);

    private static SlotId FirstSlot(Cruiser cruiser, SlotType type) => cruiser.SlotAccessor.GetAllSlots(type)[0].Id;

    private static TargetId Id(ITarget target) => TargetId.Of(target)!.Value;
}

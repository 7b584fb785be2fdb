using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Orders;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine.Network;
using Ironwake.PvP.Battle;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.PvP.Tests;

/// <summary>The guest commands its cruiser from afar, and the host trusts nothing.</summary>
public sealed class OrderTests : DuelFixture
{
    private static IPlayerOrders Orders => FactoryProvider.Orders;

    private static string Everything => string.Join(
        ' ', Left.BuildingMonitor.AliveBuildings.Concat(Right.BuildingMonitor.AliveBuildings)
            .Select(building => $"{building} {(building as IFactory)?.UnitWrapper} {building.DroneConsumer?.NumOfDrones}"));

    [Fact]
    public void APlacementShowsItsOutlineAtOnceAndItsBuildingWithinTheRoundTrip()
    {
        Network.DelayInS = 0.1f;
        StartBattle();
        Guest.Do(_ =>
        {
            God.UIManager.SelectBuildingFromMenu(PrefabFactory.GetBuildingWrapperPrefab(Buildings.ShipTurret));
            FreeSlotFor(Right, Buildings.ShipTurret).OnPointerClick(default!);
        });

        Assert.True(HasOutline());
        RunUntil(() => Guest.Ask(_ => Right.BuildingMonitor.AliveBuildings.Count == 1) && !HasOutline(), seconds: 2 * Network.DelayInS + 0.15f);

        bool HasOutline() => Guest.Ask(game => game.Host.Scenes.Active.Find<PvPBuildableOutlineController>() is not null);
    }

    [Fact]
    public void ARefusedPlacementGivesTheSlotBackToTheChosenBuilding()
    {
        Network.DelayInS = 0.1f;
        StartBattle();
        Guest.Do(_ => God.UIManager.SelectBuildingFromMenu(PrefabFactory.GetBuildingWrapperPrefab(Buildings.ShipTurret)));
        int numOfSlots = CountMarkedSlots();

        Host.Do(_ => Right.DroneManager.NumOfDrones = 1);
        Guest.Do(_ => FreeSlotFor(Right, Buildings.ShipTurret).OnPointerClick(default!));
        Run(3);

        Assert.Equal(0, Guest.Ask(_ => Right.BuildingMonitor.AliveBuildings.Count));
        Assert.Equal(numOfSlots, CountMarkedSlots());

        int CountMarkedSlots() => Guest.Ask(_ => Right.SlotAccessor.GetEverySlot().Count(slot => slot.IsVisible));
    }

    [Fact]
    public void EveryOrderOfTheGuestIsCarriedOutAndSeen()
    {
        StartBattle();
        Host.Do(_ =>
        {
            Right.DroneManager.NumOfDrones += 6;
            Build(Right, Buildings.NavalFactory);
            Build(Right, Buildings.DroneStation);
            Build(Left, Buildings.DroneStation);
        });
        Run(Moment);

        Expect(() => Guest.Do(_ => Orders.ToggleUnit(Own<IFactory>(), Boat())), _ => Own<IFactory>().UnitUnderConstruction is not null);
        Expect(() => Guest.Do(_ => Orders.ToggleUnit(Own<IFactory>(), Boat())), _ => Own<IFactory>().IsUnitPaused.Value);
        Expect(() => Guest.Do(_ => Orders.ToggleUnit(Own<IFactory>(), Boat())), _ => !Own<IFactory>().IsUnitPaused.Value);
        Expect(
            () => Guest.Do(_ => Orders.UpgradeDroneStation(Own<DroneStation>(), PrefabFactory.GetBuildingWrapperPrefab(Buildings.DroneStation4))),
            _ => Own<DroneStation>() is { NumOfDronesProvided: 4, NumOfDronesRequired: 5 });

        Host.Do(_ => Right.TakeDamage(Right.MaxHealth / 2, damageSource: null));
        Run(Moment);
        Expect(() => Guest.Do(_ => FocusTwice(() => Orders.ToggleRepair(Right))), _ => Right.Status.GetRepairDrones(Right).Value == 10);
        Expect(() => Guest.Do(_ => Orders.ToggleDroneFocus(Own<DroneStation>())), _ => Own<DroneStation>().DroneConsumer!.NumOfDrones >= 5);
        Expect(
            () => Guest.Do(_ => Orders.DeleteBuilding(Own<DroneStation>())),
            _ => Right.SlotAccessor.GetEverySlot().Count(slot => !slot.IsFree) == 1);

        Guest.Do(_ => Orders.ToggleTarget(Left.BuildingMonitor.AliveBuildings[0]));
        Assert.True(Guest.Ask(_ => God.TargetHelper.UserChosenTarget is DroneStation));
        RunUntil(() => Host.Ask(_ => ChosenByGuest() is DroneStation), Moment);
        Guest.Do(_ => Orders.ToggleTarget(Left.BuildingMonitor.AliveBuildings[0]));
        RunUntil(() => Host.Ask(_ => ChosenByGuest() is null), Moment);

        static IBuildableWrapper<IUnit> Boat() => PrefabFactory.GetUnitWrapperPrefab(Units.AttackBoat);

        static void FocusTwice(Action toggle)
        {
            toggle();
            if (Right.Status.GetRepairDrones(Right).Value == 0)
                toggle();
        }

        void Expect(Action give, Func<GameDevice, bool> hasEffect)
        {
            give();
            RunUntil(() => Host.Ask(hasEffect) && Guest.Ask(hasEffect), Moment);
        }
    }

    [Fact]
    public void AChoiceThatComesTooLateLeavesNoEarlierOneBehind()
    {
        Network.DelayInS = 0.1f;
        StartBattle();
        Host.Do(_ => Build(Left, Buildings.DroneStation));
        Run(Moment);
        Guest.Do(_ => Orders.ToggleTarget(Left));
        RunUntil(() => Host.Ask(_ => ChosenByGuest() == Left), Moment);

        Guest.Do(_ => Orders.ToggleTarget(Left.BuildingMonitor.AliveBuildings[0]));
        Host.Do(_ => Left.BuildingMonitor.AliveBuildings[0].Destroy());
        Run(Moment);

        Assert.Equal((true, true), (Guest.Ask(_ => God.TargetHelper.UserChosenTarget is null), Host.Ask(_ => ChosenByGuest() is null)));
    }

    [Fact]
    public void TheHostTooUpgradesToAStationThatItHasOnlyInItsMenu()
    {
        StartBattle();
        Host.Do(_ =>
        {
            Left.DroneManager.NumOfDrones += 6;
            Orders.UpgradeDroneStation(Build(Left, Buildings.DroneStation), PrefabFactory.GetBuildingWrapperPrefab(Buildings.DroneStation4));
        });

        Assert.Equal(4, Host.Ask(_ => ((DroneStation)Left.BuildingMonitor.AliveBuildings[0]).NumOfDronesProvided));
    }

    [Fact]
    public void TheHostIgnoresWhatTheGuestMayNotOrder()
    {
        Guest.Do(_ => DataProvider.GameModel.PlayerLoadout.AddUnit(Units.TeslaTurtle));
        StartBattle();
        Host.Do(_ =>
        {
            Build(Left, Buildings.NavalFactory);
            Build(Right, Buildings.NavalFactory);
            Build(Right, Buildings.ShipTurret);
        });
        Run(Moment);
        string before = Host.Ask(_ => Everything);

        Guest.Do(_ =>
        {
            TargetId enemy = TargetId.Of(Left.BuildingMonitor.AliveBuildings[0])!.Value;
            TargetId factory = TargetId.Of(Own<IFactory>())!.Value;
            TargetId turret = TargetId.Of(Own<TurretController>())!.Value;
            SlotId deck = FreeSlotFor(Right, Buildings.ShipTurret).Id;
            Order[] forbidden =
            [
                new Order.PlaceBuilding(FreeSlotFor(Left, Buildings.ShipTurret).Id, nameof(Buildings.ShipTurret)),
                new Order.PlaceBuilding(turret.Slot, nameof(Buildings.ShipTurret)),
                new Order.PlaceBuilding(deck with { Number = int.MinValue }, nameof(Buildings.ShipTurret)),
                new Order.PlaceBuilding(deck, Buildings.DroneStation.PrefabName),
                new Order.PlaceBuilding(FreeSlotFor(Right, Buildings.Artillery).Id, nameof(Buildings.Artillery)),
                new Order.PlaceBuilding(deck, "../../Hulls/Trident"),
                new Order.DeleteBuilding(enemy),
                new Order.DeleteBuilding(turret with { Placement = 2 }),
                new Order.DeleteBuilding(TargetId.Of(Right)!.Value),
                new Order.StartBuildingUnit(enemy, nameof(Units.AttackBoat)),
                new Order.StartBuildingUnit(factory, nameof(Units.Bomber)),
                new Order.StartBuildingUnit(factory, nameof(Units.Frigate)),
                new Order.UpgradeDroneStation(turret, Buildings.DroneStation8.PrefabName),
            ];

            Array.ForEach(forbidden, Orders.Give);
            SynchedServerData.Instance!.SetUserChosenTargetToServer(isAvailable: true, Right.GetComponent<NetObject>()!.Id, Team.RIGHT);
        });
        Run(Moment);
        Assert.Equal(before, Host.Ask(_ => Everything));
        Assert.True(Host.Ask(_ => ChosenByGuest() is null));

        // With drones enough, the online tables still hold.
        Host.Do(_ => Right.DroneManager.NumOfDrones = 20);
        Guest.Do(_ => Orders.ToggleUnit(Own<IFactory>(), PrefabFactory.GetUnitWrapperPrefab(Units.TeslaTurtle)));
        Run(Moment);
        Assert.Equal(before, Host.Ask(_ => Everything));
    }

    [Fact]
    public void OfAFloodLittleIsCarriedOutAndTheBattleGoesOn()
    {
        StartBattle();
        Host.Do(_ => Build(Right, Buildings.NavalFactory));
        Run(Moment);
        int numOfLines = Host.Ask(game => game.Lines.Length);

        Guest.Do(_ =>
        {
            SlotId deck = FreeSlotFor(Right, Buildings.ShipTurret).Id;
            for (int placement = 1; placement <= 500; placement++)
            {
                Orders.Give(new Order.PlaceBuilding(deck, nameof(Buildings.ShipTurret)));
                Orders.Give(new Order.DeleteBuilding(new TargetId(deck, placement)));
                SynchedServerData.Instance!.SetUserChosenTargetToServer(isAvailable: true, objectID: 99_999, Team.RIGHT);
            }
        });
        Run(3);

        Assert.InRange(Host.Ask(_ => Right.SlotAccessor.GetEverySlot().Max(slot => slot.NumOfPlacements)), 1, 20);
        Assert.InRange(Host.Ask(game => game.Lines.Length) - numOfLines, 0, 50);
        Guest.Do(_ => Orders.DeleteBuilding(Own<IFactory>()));
        RunUntil(() => Guest.Ask(_ => !Right.BuildingMonitor.AliveBuildings.OfType<IFactory>().Any()), Moment);
    }

    [Fact]
    public void ALoadoutFromAStrangerHoldsNoMoreThanTheMenusCan() => Host.Do(_ =>
    {
        SentLoadout greedy = new(
            [.. Buildings.AllKeys.Select(key => key.PrefabName), "Nonsense"], [nameof(Units.TeslaTurtle), nameof(Units.Frigate)], [-7, 26, 26, 99_999]);

        Loadout loadout = greedy.ToLoadout(Hulls.Trident, bodykit: 99_999);

        Assert.All(loadout.SelectedBuildings.Values, menu => Assert.Equal(5, menu.Count));
        Assert.Equal([Units.Frigate], loadout.Units.Selectable);
        Assert.Equal([26], loadout.SelectedVariants);
        Assert.Equal(BodykitData.None, loadout.SelectedBodykit);
    });

    private static T Own<T>() => Right.BuildingMonitor.AliveBuildings.OfType<T>().First();

    private static ITarget? ChosenByGuest() => PvPBattleSceneGodServer.Instance!.PlayerBCruiserUserChosenTargetManager.Target;
}

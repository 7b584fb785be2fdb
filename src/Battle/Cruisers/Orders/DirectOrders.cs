using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Cruisers.Orders;

/// <summary>
/// Checks the orders of one commander and carries them out at once, on the device that simulates the battle. It trusts
/// nothing in them, for they may come from a stranger. Until it has a cruiser to command it drops them all.
/// </summary>
public sealed class DirectOrders : IPlayerOrders
{
    private ICruiser _cruiser = null!;
    private Loadout _loadout = null!;
    private IUserChosenTargetHelper _weapons = null!;

    /// <summary>Set where buildings are cards, which cost neither drones nor time. It says which may be placed now.</summary>
    public Predicate<BuildingKey>? CanPlayCard { get; set; }

    private bool AreBuildingsCards => CanPlayCard is not null;

    /// <param name="loadout">What the commander may build.</param>
    /// <param name="weapons">Takes the commander's choice of a target.</param>
    public void TakeCommand(ICruiser cruiser, Loadout loadout, IUserChosenTargetHelper weapons)
    {
        _cruiser = cruiser;
        _loadout = loadout;
        _weapons = weapons;
    }

    public void Give(Order order) => TryCarryOut(order);

    /// <returns>False if the order was refused; then nothing has changed.</returns>
    public bool TryCarryOut(Order order) => _cruiser.IsAlive() && order switch
    {
        Order.PlaceBuilding place => TryPlace(place),
        Order.UpgradeDroneStation upgrade => TryUpgrade(upgrade),
        Order.DeleteBuilding delete => TryOnOwn<IBuilding>(delete.Building, building => building.Destroy()),
        Order.StartBuildingUnit start => TryStartUnit(start),
        Order.PauseBuildingUnit pause => TryOnOwn<IFactory>(pause.Factory, factory => factory.PauseBuildingUnit()),
        Order.ResumeBuildingUnit resume => TryOnOwn<IFactory>(resume.Factory, factory => factory.ResumeBuildingUnit()),
        Order.ToggleDroneFocus focus => TryFocus(focus),
        Order.ToggleRepair repair => TryRepair(repair),
        Order.ToggleTarget target => TryTarget(target),
        _ => throw new ArgumentOutOfRangeException(nameof(order), order, null),
    };

    private bool TryPlace(Order.PlaceBuilding order)
    {
        if (_cruiser.SlotAccessor.FindSlot(order.Slot) is not { IsFree: true } slot
            || FindKey(StaticPrefabKeys.Buildings.AllKeys, order.Building) is not { } key
            || !(CanPlayCard?.Invoke(key) ?? _loadout.Buildings.IsSelected(key)))
            return false;

        IBuildableWrapper<IBuilding> building = PrefabFactory.GetBuildingWrapperPrefab(key);
        if (building.Buildable.SlotSpecification.SlotType != slot.Type
            || !(AreBuildingsCards || CanAfford(_cruiser.FindDronesRequired(building.Buildable))))
            return false;

        _cruiser.ConstructBuilding(building, slot, ignoreBuildTime: AreBuildingsCards, ignoreDroneRequirement: AreBuildingsCards);
        return true;
    }

    private bool TryUpgrade(Order.UpgradeDroneStation order)
    {
        if (order.Station.FindOn(_cruiser) is not DroneStation station
            || FindKey(DroneStationUpgrade.GetUpgradeKeys(station.NumOfDronesProvided, IsUnlocked), order.Upgrade) is not { } key)
            return false;

        IBuildableWrapper<IBuilding> upgrade = PrefabFactory.GetBuildingWrapperPrefab(key);
        int cost = DroneStationUpgrade.GetDiscountedDroneCost(_cruiser.FindDronesRequired(upgrade.Buildable));
        if (!CanAfford(cost + station.TotalDronesProvided))
            return false;

        Slot slot = _cruiser.SlotAccessor.GetSlot(station)!;
        slot.ClearForReplacement();
        station.Destroy();
        _cruiser.SelectedBuildingPrefab = upgrade;
        _cruiser.ConstructSelectedBuilding(slot, droneCostMultiplier: DroneStationUpgrade.CostMultiplier);
        return true;
    }

    private bool TryStartUnit(Order.StartBuildingUnit order)
    {
        if (order.Factory.FindOn(_cruiser) is not IFactory { BuildableState: BuildableState.Completed } factory
            || FindKey(_loadout.Units.GetSelected(factory.UnitCategory), order.Unit) is not { } key)
            return false;

        IBuildableWrapper<IUnit> unit = PrefabFactory.GetUnitWrapperPrefab(key);
        if (!CanAfford(_cruiser.FindDronesRequired(unit.Buildable)))
            return false;

        factory.StartBuildingUnit(unit);
        return true;
    }

    private bool TryFocus(Order.ToggleDroneFocus order)
    {
        if (order.Building.FindOn(_cruiser) is not IBuilding { ToggleDroneConsumerFocusCommand: { CanExecute: true } command })
            return false;

        command.Execute();
        return true;
    }

    private bool TryRepair(Order.ToggleRepair order)
    {
        if (order.Damaged.FindOn(_cruiser) is not { RepairCommand.CanExecute: true } damaged
            || _cruiser.RepairManager.FindDroneConsumer(damaged) is not { } repair)
            return false;

        _cruiser.DroneFocuser.ToggleDroneConsumerFocus(repair, isTriggeredByPlayer: true);
        return true;
    }

    private bool TryTarget(Order.ToggleTarget order)
    {
        if (order.Target.FindOn(_cruiser.CruiserSpecificFactories.EnemyCruiser) is not { } target)
            return false;

        _weapons.ToggleChosenTarget(target);
        return true;
    }

    private bool TryOnOwn<TBuilding>(TargetId id, Action<TBuilding> carryOut)
    {
        if (id.FindOn(_cruiser) is not TBuilding building)
            return false;

        carryOut(building);
        return true;
    }

    private bool CanAfford(int numOfDrones) => _cruiser.DroneManager.CanSupportDroneConsumer(numOfDrones);

    /// <summary>The saved game speaks only for the player at this device, whose menus may hold more.</summary>
    private bool IsUnlocked(BuildingKey key) => _cruiser.IsPlayerCruiser
        ? _loadout.Buildings.IsSelected(key) || DroneStationUpgrade.IsUnlocked(key)
        : _loadout.Buildings.Selectable.Contains(key);

    private static TKey? FindKey<TKey>(IEnumerable<TKey> keys, string name) where TKey : PrefabKey =>
        keys.FirstOrDefault(key => key.PrefabName == name);
}

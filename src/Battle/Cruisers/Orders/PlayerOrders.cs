using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Cruisers.Orders;

/// <summary>
/// Takes what the player tells the crew to do. Taps, buttons and keys change the battle in no other way, so a device that
/// doesn't simulate only has to pass orders on. <see cref="PlayerOrdersExtensions"/> puts them into words.
/// </summary>
public interface IPlayerOrders
{
    /// <summary>An order that can't be carried out is dropped. One that can may take effect only later.</summary>
    void Give(Order order);
}

/// <summary>Turns the things that the player has pointed at into an <see cref="Order"/>, and gives it.</summary>
public static class PlayerOrdersExtensions
{
    public static void PlaceBuilding(this IPlayerOrders orders, Slot slot, IBuildableWrapper<IBuilding> building) =>
        orders.Give(new Order.PlaceBuilding(slot.Id, building.Buildable.PrefabName));

    public static void UpgradeDroneStation(this IPlayerOrders orders, IBuilding station, IBuildableWrapper<IBuilding> upgrade) =>
        orders.GiveFor(station, id => new Order.UpgradeDroneStation(id, upgrade.Buildable.PrefabName));

    public static void DeleteBuilding(this IPlayerOrders orders, IBuilding building) =>
        orders.GiveFor(building, id => new Order.DeleteBuilding(id));

    /// <summary>Lets a factory make this unit from now on. If it does so already, it pauses or goes on.</summary>
    public static void ToggleUnit(this IPlayerOrders orders, IFactory factory, IBuildableWrapper<IUnit> unit)
    {
        if (factory.UnitWrapper != unit)
            orders.GiveFor(factory, id => new Order.StartBuildingUnit(id, unit.Buildable.PrefabName));
        else if (factory.IsUnitPaused.Value)
            orders.GiveFor(factory, id => new Order.ResumeBuildingUnit(id));
        else
            orders.GiveFor(factory, id => new Order.PauseBuildingUnit(id));
    }

    /// <summary>A unit under construction works with the drones of its factory.</summary>
    public static void ToggleDroneFocus(this IPlayerOrders orders, IBuildable buildable) =>
        orders.GiveFor(buildable.FindFactory() ?? buildable, id => new Order.ToggleDroneFocus(id));

    public static void ToggleRepair(this IPlayerOrders orders, ITarget damaged) =>
        orders.GiveFor(damaged, id => new Order.ToggleRepair(id));

    public static void ToggleTarget(this IPlayerOrders orders, ITarget target) =>
        orders.GiveFor(target, id => new Order.ToggleTarget(id));

    private static void GiveFor(this IPlayerOrders orders, ITarget target, Func<TargetId, Order> createOrder)
    {
        if (TargetId.Of(target) is { } id)
            orders.Give(createOrder(id));
    }
}

using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Utils.Factories;

namespace Ironwake.UI;

/// <summary>Decides what a double click on a battle object does.</summary>
public interface IDoubleClickHandler<in T>
{
    void OnDoubleClick(T clicked);
}

/// <summary>Sends drones to what the player's building needs first, its own work or repair, or back.</summary>
public sealed class PlayerBuildingDoubleClickHandler : IDoubleClickHandler<IBuilding>
{
    public void OnDoubleClick(IBuilding clicked)
    {
        if (clicked.ToggleDroneConsumerFocusCommand.CanExecute)
            FactoryProvider.Orders.ToggleDroneFocus(clicked);
        else if (clicked.RepairCommand.CanExecute)
            FactoryProvider.Orders.ToggleRepair(clicked);
    }
}

/// <summary>Sends drones to repair the player's cruiser, or back.</summary>
public sealed class PlayerCruiserDoubleClickHandler : IDoubleClickHandler<ICruiser>
{
    public void OnDoubleClick(ICruiser clicked)
    {
        if (clicked.RepairCommand.CanExecute)
            FactoryProvider.Orders.ToggleRepair(clicked);
    }
}

/// <summary>Tells the player's whole cruiser to attack the enemy's building or cruiser, or to stop it.</summary>
public sealed class TargetDoubleClickHandler : IDoubleClickHandler<ITarget>
{
    public void OnDoubleClick(ITarget clicked) => FactoryProvider.Orders.ToggleTarget(clicked);
}

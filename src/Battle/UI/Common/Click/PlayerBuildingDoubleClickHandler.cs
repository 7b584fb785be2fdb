using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Orders;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.Common.Click;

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

using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Utils.Factories;

namespace Ironwake.UI.Common.Click;

/// <summary>Sends drones to repair the player's cruiser, or back.</summary>
public sealed class PlayerCruiserDoubleClickHandler : IDoubleClickHandler<ICruiser>
{
    public void OnDoubleClick(ICruiser clicked)
    {
        if (clicked.RepairCommand.CanExecute)
            FactoryProvider.Orders.ToggleRepair(clicked);
    }
}

using Ironwake.Cruisers;

namespace Ironwake.UI.Common.Click;

/// <summary>Sends drones to repair the player's cruiser, or back.</summary>
public sealed class PlayerCruiserDoubleClickHandler : IDoubleClickHandler<ICruiser>
{
    public void OnDoubleClick(ICruiser clicked)
    {
        if (clicked.RepairCommand.CanExecute)
            clicked.DroneFocuser.ToggleDroneConsumerFocus(clicked.RepairManager.GetDroneConsumer(clicked), isTriggeredByPlayer: true);
    }
}

using Ironwake.Buildables.Buildings;

namespace Ironwake.UI.Common.Click;

/// <summary>Sends drones to what the player's building needs first, its own work or repair, or back.</summary>
public sealed class PlayerBuildingDoubleClickHandler : IDoubleClickHandler<IBuilding>
{
    public void OnDoubleClick(IBuilding clicked)
    {
        if (clicked.ToggleDroneConsumerFocusCommand.CanExecute)
        {
            clicked.ToggleDroneConsumerFocusCommand.Execute();
        }
        else if (clicked.RepairCommand.CanExecute && clicked.ParentCruiser is { } cruiser)
        {
            cruiser.DroneFocuser.ToggleDroneConsumerFocus(
                cruiser.RepairManager.GetDroneConsumer(clicked), isTriggeredByPlayer: true);
        }
    }
}

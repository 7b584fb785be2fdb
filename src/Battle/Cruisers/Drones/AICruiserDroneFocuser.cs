namespace Ironwake.Cruisers.Drones;

/// <summary>Focuses the opponent's drones without a word.</summary>
public sealed class AICruiserDroneFocuser(DroneManager droneManager) : IDroneFocuser
{
    /// <summary>Never raised: no player commands this cruiser.</summary>
    public event EventHandler? PlayerTriggeredRepair
    {
        add { }
        remove { }
    }

    public void ToggleDroneConsumerFocus(IDroneConsumer droneConsumer, bool isTriggeredByPlayer) =>
        droneManager.ToggleDroneConsumerFocus(droneConsumer);
}

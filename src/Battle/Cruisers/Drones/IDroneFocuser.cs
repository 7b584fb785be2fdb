namespace Ironwake.Cruisers.Drones;

/// <summary>Sends all spare drones to one work, or back.</summary>
public interface IDroneFocuser
{
    event EventHandler? PlayerTriggeredRepair;

    void ToggleDroneConsumerFocus(IDroneConsumer droneConsumer, bool isTriggeredByPlayer);
}

using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Cruisers.Drones;

/// <summary>Focuses the player's drones and says what came of it.</summary>
public sealed class PlayerCruiserDroneFocuser(DroneManager droneManager, IPrioritisedSoundPlayer soundPlayer) : IDroneFocuser
{
    // Repairs are the only work that needs a single drone.
    private const int NumOfDronesForRepair = 1;

    public event EventHandler? PlayerTriggeredRepair;

    public void ToggleDroneConsumerFocus(IDroneConsumer droneConsumer, bool isTriggeredByPlayer)
    {
        DroneConsumerState preFocusState = droneConsumer.State;
        droneManager.ToggleDroneConsumerFocus(droneConsumer);
        if (!isTriggeredByPlayer)
            return;

        PrioritisedSoundKey? sound = DroneFocusSoundPicker.PickSound(preFocusState, droneConsumer.State);
        if (sound is null)
            return;

        soundPlayer.PlaySound(sound);
        if (droneConsumer.NumOfDronesRequired == NumOfDronesForRepair)
            PlayerTriggeredRepair?.Invoke(this, EventArgs.Empty);
    }
}

using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using static Ironwake.Cruisers.Drones.DroneConsumerState;
using DroneSounds = Ironwake.UI.Sound.PrioritisedSoundKeys.Events.Drones;

namespace Ironwake.Cruisers.Drones;

/// <summary>Sends all spare drones to one work, or back.</summary>
public interface IDroneFocuser
{
    event EventHandler? PlayerTriggeredRepair;

    void ToggleDroneConsumerFocus(IDroneConsumer droneConsumer, bool isTriggeredByPlayer);
}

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
        if (!isTriggeredByPlayer || DroneFocusSoundPicker.PickSound(preFocusState, droneConsumer.State) is not { } sound)
            return;

        soundPlayer.PlaySound(sound);
        if (droneConsumer.NumOfDronesRequired == NumOfDronesForRepair)
            PlayerTriggeredRepair?.Invoke(this, EventArgs.Empty);
    }
}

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

/// <summary>Finds the words for what focusing has done to a consumer.</summary>
public static class DroneFocusSoundPicker
{
    /// <summary>Nothing when the order had no effect.</summary>
    public static PrioritisedSoundKey? PickSound(DroneConsumerState preFocusState, DroneConsumerState postFocusState) =>
        (preFocusState, postFocusState) switch
        {
            (_, AllFocused) => DroneSounds.AllFocused,
            _ when preFocusState == postFocusState => null,
            (_, Idle) => DroneSounds.NotEnoughDronesToFocus,
            (Focused, Active) or (AllFocused, Active or Focused) => DroneSounds.Dispersing,
            (Active, Focused) or (Idle, Active or Focused) => DroneSounds.Focusing,
            _ => throw new ArgumentOutOfRangeException(nameof(preFocusState), preFocusState, null),
        };
}

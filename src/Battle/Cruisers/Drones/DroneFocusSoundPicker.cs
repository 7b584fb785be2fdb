using Ironwake.UI.Sound;
using static Ironwake.Cruisers.Drones.DroneConsumerState;
using DroneSounds = Ironwake.UI.Sound.PrioritisedSoundKeys.Events.Drones;

namespace Ironwake.Cruisers.Drones;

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

namespace Ironwake.UI.Sound;

/// <summary>An announcement. Two are the same only if they are the same object.</summary>
/// <param name="droneWhistle">What is played instead while the drones whistle their reports.</param>
public sealed class PrioritisedSoundKey(SoundKey key, SoundPriority priority, SoundKey? droneWhistle = null)
{
    public SoundKey Key => PrioritisedSoundKeys.UsesDroneWhistles && droneWhistle is not null ? droneWhistle : key;

    public SoundPriority Priority { get; } = priority;
}

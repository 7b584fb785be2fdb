namespace Ironwake.UI.Sound;

/// <summary>The announcements of a battle.</summary>
public static partial class PrioritisedSoundKeys
{
    /// <summary>Whether the drones whistle their reports instead of speaking them.</summary>
    public static bool UsesDroneWhistles { get; private set; }

    /// <summary>Chooses the voice of all announcements, from the next one on.</summary>
    public static void SetSoundKeys(bool usingDroneWhistles) => UsesDroneWhistles = usingDroneWhistles;
}

/// <summary>An announcement. Two are the same only if they are the same object.</summary>
/// <param name="droneWhistle">What is played instead while the drones whistle their reports.</param>
public sealed class PrioritisedSoundKey(SoundKey key, SoundPriority priority, SoundKey? droneWhistle = null)
{
    public SoundKey Key => PrioritisedSoundKeys.UsesDroneWhistles && droneWhistle is not null ? droneWhistle : key;

    public SoundPriority Priority { get; } = priority;
}

/// <summary>How urgent an announcement is.</summary>
public enum SoundPriority
{
    VeryLow = 1,
    Low = 2,
    Normal = 3,
    High = 4,
    VeryHigh = 5,
}

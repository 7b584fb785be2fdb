namespace Ironwake.UI.Sound;

/// <summary>The announcements of a battle.</summary>
public static partial class PrioritisedSoundKeys
{
    /// <summary>Whether the drones whistle their reports instead of speaking them.</summary>
    public static bool UsesDroneWhistles { get; private set; }

    /// <summary>Chooses the voice of all announcements, from the next one on.</summary>
    public static void SetSoundKeys(bool usingDroneWhistles) => UsesDroneWhistles = usingDroneWhistles;
}

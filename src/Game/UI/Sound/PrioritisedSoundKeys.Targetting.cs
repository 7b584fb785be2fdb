namespace Ironwake.UI.Sound;

/// <summary>The announcements of a battle.</summary>
public static partial class PrioritisedSoundKeys
{
    public static partial class Events
    {
        /// <summary>What the player hears on choosing a target for the whole cruiser.</summary>
        public static class Targetting
        {
            public static PrioritisedSoundKey NewTarget { get; set; } =
                new(new SoundKey(SoundType.Events, "targeting-new-target"), SoundPriority.Normal);

            public static PrioritisedSoundKey TargetCleared { get; set; } =
                new(new SoundKey(SoundType.Events, "targeting-untargeted"), SoundPriority.Normal);
        }
    }
}

namespace Ironwake.UI.Sound;

public static partial class PrioritisedSoundKeys
{
    public static partial class Events
    {
        /// <summary>What the player hears about the builder drones.</summary>
        public static class Drones
        {
            public static PrioritisedSoundKey NewDronesReady { get; set; } = Create("drones-new-drones-ready", SoundPriority.VeryLow);

            public static PrioritisedSoundKey Idle { get; set; } = Create("drones-idle", SoundPriority.Normal);

            public static PrioritisedSoundKey NotEnoughDronesToBuild { get; set; } =
                Create("drones-not-enough-drones-to-build", SoundPriority.VeryHigh);

            public static PrioritisedSoundKey NotEnoughDronesToFocus { get; set; } =
                Create("drones-not-enough-drones-to-focus", SoundPriority.High);

            public static PrioritisedSoundKey Focusing { get; set; } = Create("drones-focusing", SoundPriority.High);

            public static PrioritisedSoundKey AllFocused { get; set; } = Create("drones-all-focused", SoundPriority.High);

            public static PrioritisedSoundKey Dispersing { get; set; } = Create("drones-dispersing", SoundPriority.High);
        }
    }
}

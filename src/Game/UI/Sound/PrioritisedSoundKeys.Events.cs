namespace Ironwake.UI.Sound;

public static partial class PrioritisedSoundKeys
{
    public static partial class Events
    {
        public static PrioritisedSoundKey EnemyStartedUltra { get; set; } = Create("enemy-started-ultra", SoundPriority.VeryHigh);

        public static PrioritisedSoundKey IncompleteFactory { get; set; } =
            Create("wait-for-factory-to-complete", SoundPriority.VeryHigh);

        public static PrioritisedSoundKey PopulationLimitReached { get; set; } =
            Create("population-limit-reached", SoundPriority.VeryHigh);

        private static PrioritisedSoundKey Create(string name, SoundPriority priority) =>
            new(new SoundKey(SoundType.Events, name), priority);

        /// <summary>What the player hears about the cruiser.</summary>
        public static class Cruiser
        {
            public static PrioritisedSoundKey UnderAttack { get; set; } = Create("cruiser-under-attack", SoundPriority.Normal);

            public static PrioritisedSoundKey SignificantlyDamaged { get; set; } =
                Create("cruiser-significantly-damaged", SoundPriority.High);

            public static PrioritisedSoundKey NoBuildingSlotsLeft { get; set; } =
                Create("no-building-slots-left", SoundPriority.VeryHigh);
        }
    }
}

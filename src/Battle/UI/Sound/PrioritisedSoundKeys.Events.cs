using static Ironwake.UI.Sound.SoundPriority;
using Spoken = Ironwake.Data.Static.SoundKeys.Events;
using Whistled = Ironwake.Data.Static.SoundKeys.AltDrones;

namespace Ironwake.UI.Sound;

public static partial class PrioritisedSoundKeys
{
    public static class Events
    {
        public static PrioritisedSoundKey EnemyStartedUltra { get; } =
            new(Spoken.EnemyStartedUltra, VeryHigh, Whistled.EnemyBuildingUltraAlt);

        public static PrioritisedSoundKey IncompleteFactory { get; } =
            new(Spoken.FactoryIncomplete, VeryHigh, Whistled.WaitForFactoryToCompleteAlt);

        public static PrioritisedSoundKey PopulationLimitReached { get; } =
            new(Spoken.PopulationLimitReached, VeryHigh, Whistled.PopCapReachedAlt);

        /// <summary>What the player hears about the cruiser.</summary>
        public static class Cruiser
        {
            public static PrioritisedSoundKey UnderAttack { get; } =
                new(Spoken.CruiserUnderAttack, Normal, Whistled.CruiserUnderAttackAlt);

            public static PrioritisedSoundKey SignificantlyDamaged { get; } =
                new(Spoken.CruiserSignificantlyDamaged, High, Whistled.CruiserSignificantlyDamagedAlt);

            public static PrioritisedSoundKey NoBuildingSlotsLeft { get; } =
                new(Spoken.NoBuildingSlotsLeft, VeryHigh, Whistled.NowhereToBuildAlt);
        }

        /// <summary>What the player hears about the builder drones.</summary>
        public static class Drones
        {
            public static PrioritisedSoundKey NewDronesReady { get; } =
                new(Spoken.DronesNewDronesReady, VeryLow, Whistled.BuildersReadyAlt);

            public static PrioritisedSoundKey Idle { get; } = new(Spoken.DronesIdle, Normal, Whistled.DronesIdleAlt);

            public static PrioritisedSoundKey NotEnoughDronesToBuild { get; } =
                new(Spoken.DronesNotEnoughDronesToBuild, VeryHigh, Whistled.InsufficientBuildersAlt);

            public static PrioritisedSoundKey NotEnoughDronesToFocus { get; } =
                new(Spoken.DronesNotEnoughDronesToFocus, High, Whistled.InsufficientBuildersAlt);

            public static PrioritisedSoundKey Focusing { get; } = new(Spoken.DronesFocusing, High, Whistled.FocusingAlt);

            public static PrioritisedSoundKey AllFocused { get; } = new(Spoken.DronesAllFocused, High, Whistled.AllDronesFocused);

            public static PrioritisedSoundKey Dispersing { get; } = new(Spoken.DronesDispersing, High, Whistled.DispersingAlt);
        }

        /// <summary>What the player hears on choosing a target for the whole cruiser.</summary>
        public static class Targetting
        {
            public static PrioritisedSoundKey NewTarget { get; } = new(Spoken.TargettingNewTarget, Normal, Whistled.TargetingAlt);

            public static PrioritisedSoundKey TargetCleared { get; } =
                new(Spoken.TargettingDeselected, Normal, Whistled.UntargetAlt);
        }
    }
}

using Ironwake.Data.Static;
using static Ironwake.UI.Sound.SoundPriority;
using Clips = Ironwake.Data.Static.SoundKeys.Completed;
using Spoken = Ironwake.Data.Static.SoundKeys.Events;
using Whistled = Ironwake.Data.Static.SoundKeys.AltDrones;

namespace Ironwake.UI.Sound;

/// <summary>The announcements of a battle.</summary>
public static class PrioritisedSoundKeys
{
    /// <summary>Whether the drones whistle their reports instead of sounding horns.</summary>
    public static bool UsesDroneWhistles { get; private set; }

    /// <summary>Chooses the voice of all announcements, from the next one on.</summary>
    public static void SetSoundKeys(bool usingDroneWhistles) => UsesDroneWhistles = usingDroneWhistles;

    /// <summary>What greets finished buildings.</summary>
    public static class Completed
    {
        public static PrioritisedSoundKey Ultra { get; } =
            new(Clips.Ultra, SoundPriority.VeryHigh, SoundKeys.AltDrones.UltraReadyAlt);

        /// <summary>In the order of <see cref="CompletedSound"/>, beginning with nothing for none.</summary>
        public static PrioritisedSoundKey?[] AllCompletedSounds() =>
        [
            null, Buildings.AirFactory, Buildings.AirTurret, Buildings.ShipTurret, Buildings.Artillery, Buildings.Booster,
            Buildings.ControlTower, Buildings.DroneStation, Buildings.Mortar, Buildings.NavalFactory, Buildings.LasCannon,
            Buildings.RocketLauncher, Buildings.SamSite, Buildings.Shields, Buildings.SpySatellite, Buildings.StealthGenerator,
            Buildings.TeslaCoil, Ultra,
        ];

        /// <summary>The announcement that content names; nothing for <see cref="CompletedSound.None"/>.</summary>
        public static PrioritisedSoundKey? CompletedSoundToKey(CompletedSound completedSound) =>
            AllCompletedSounds()[completedSound - CompletedSound.None];

        public static class Buildings
        {
            public static PrioritisedSoundKey AirFactory { get; } = Ready(Clips.AircraftReady);
            public static PrioritisedSoundKey AirTurret { get; } = Ready(Clips.AirTurret);
            public static PrioritisedSoundKey ShipTurret { get; } = Ready(Clips.ShipTurret);
            public static PrioritisedSoundKey Artillery { get; } = Ready(Clips.Artillery);
            public static PrioritisedSoundKey Booster { get; } = Ready(Clips.Booster);
            public static PrioritisedSoundKey ControlTower { get; } = Ready(Clips.ControlTower);
            public static PrioritisedSoundKey DroneStation { get; } = Ready(Clips.DroneStation);
            public static PrioritisedSoundKey Mortar { get; } = Ready(Clips.Mortar);
            public static PrioritisedSoundKey NavalFactory { get; } = Ready(Clips.NavalFactory);
            public static PrioritisedSoundKey LasCannon { get; } = Ready(Clips.LasCannon);
            public static PrioritisedSoundKey RocketLauncher { get; } = Ready(Clips.RocketLauncher);
            public static PrioritisedSoundKey SamSite { get; } = Ready(Clips.SamSite);
            public static PrioritisedSoundKey Shields { get; } = Ready(Clips.Shields);
            public static PrioritisedSoundKey SpySatellite { get; } = Ready(Clips.SpySatellite);
            public static PrioritisedSoundKey StealthGenerator { get; } = Ready(Clips.StealthGenerator);
            public static PrioritisedSoundKey TeslaCoil { get; } = Ready(Clips.TeslaCoil);

            private static PrioritisedSoundKey Ready(SoundKey key) =>
                new(key, SoundPriority.VeryLow, SoundKeys.AltDrones.BuildingReadyAlt);
        }
    }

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

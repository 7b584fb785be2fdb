using Ironwake.Data.Static;
using Clips = Ironwake.Data.Static.SoundKeys.Completed;

namespace Ironwake.UI.Sound;

public static partial class PrioritisedSoundKeys
{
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
}

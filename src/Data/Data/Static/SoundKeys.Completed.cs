/*
 * Builds the sound keys for finished buildings, ships and aircraft once, when the class is first
 * used. Each property passes a sound name through one private helper, which adds the sound type.
 */
using Ironwake.UI.Sound;

namespace Ironwake.Data.Static;

public static partial class SoundKeys
{
    /// <summary>What is heard when something has been built.</summary>
    public static class Completed
    {
        public static SoundKey AirFactory { get; } = Key("air-factory");
        /// <summary>
        /// The string selects the sound, and it need not resemble the property: AirTurret uses
        /// "anti-air", DroneStation "builders" and LasCannon "railgun". Renaming a property is
        /// therefore harmless to the sound, but changing its string is not.
        /// </summary>
        public static SoundKey AirTurret { get; } = Key("anti-air");
        public static SoundKey ShipTurret { get; } = Key("anti-surface");
        public static SoundKey Artillery { get; } = Key("artillery");
        public static SoundKey Booster { get; } = Key("booster");
        public static SoundKey DroneStation { get; } = Key("builders");
        public static SoundKey ControlTower { get; } = Key("control-tower");
        public static SoundKey Mortar { get; } = Key("mortar");
        public static SoundKey NavalFactory { get; } = Key("naval-factory");
        public static SoundKey LasCannon { get; } = Key("railgun");
        public static SoundKey RocketLauncher { get; } = Key("rocket-launcher");
        public static SoundKey SamSite { get; } = Key("sam-site");
        public static SoundKey Shields { get; } = Key("shields");
        public static SoundKey StealthGenerator { get; } = Key("stealth-field");
        public static SoundKey TeslaCoil { get; } = Key("tesla-coil");
        public static SoundKey AircraftReady { get; } = Key("AircraftReadyWhoosh");
        public static SoundKey ShipReady { get; } = Key("ShipReadyWhoosh");
        public static SoundKey SpySatellite { get; } = Key("satellite");
        public static SoundKey Ultra { get; } = Key("ultra");

        /// <summary>
        /// Fixes the type, which matters because "artillery" and "rocket-launcher" are also names
        /// under SoundType.Firing.
        /// </summary>
        private static SoundKey Key(string name) => new(SoundType.Completed, name);
    }
}

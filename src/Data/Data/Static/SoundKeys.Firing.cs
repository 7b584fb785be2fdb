/*
 * Turns the firing sound that content names into a sound key. The enum value serves directly as an
 * index into Firing.All, so the enum and that list have to change together.
 */
using Ironwake.UI.Sound;

namespace Ironwake.Data.Static;

public static partial class SoundKeys
{
    /// <summary>The sound with which a weapon fires. Content names it.</summary>
    public enum FiringSound
    {
        /// <summary>
        /// These numbers are positions in Firing.All. A new sound takes the next number and goes to
        /// the end of the list; inserting one in the middle would shift the sounds after it.
        /// </summary>
        AntiAir = 0,
        Artillery = 1,
        AttackBoat = 2,
        BigCannon = 3,
        Broadsides = 4,
        Laser = 5,
        Lightning = 6,
        Missile = 7,
        PneumaticSlug = 8,
        RailCannon = 9,
        RocketLauncher = 10,
    }

    public static class Firing
    {
        public static SoundKey AntiAir { get; } = Key("anti-air");
        public static SoundKey Artillery { get; } = Key("artillery");
        public static SoundKey AttackBoat { get; } = Key("small-cannon");
        public static SoundKey BigCannon { get; } = Key("big-cannon");
        public static SoundKey Broadsides { get; } = Key("broadsides");
        public static SoundKey Laser { get; } = Key("laser");
        public static SoundKey Lightning { get; } = Key("TeslaCoil");
        public static SoundKey Missile { get; } = Key("SAMFiring");
        public static SoundKey PneumaticSlug { get; } = Key("PneumaticSlug");
        public static SoundKey RailCannon { get; } = Key("RailCannon");
        public static SoundKey RocketLauncher { get; } = Key("rocket-launcher");

        /// <summary>In the order of <see cref="FiringSound"/>.</summary>
        public static IReadOnlyList<SoundKey> All { get; } =
        [
            AntiAir, Artillery, AttackBoat, BigCannon, Broadsides, Laser, Lightning, Missile, PneumaticSlug, RailCannon,
            RocketLauncher,
        ];

        /// <summary>
        /// Lightning is 6, and All[6] is the key named "TeslaCoil". A value outside 0 to 10 has no
        /// entry and throws.
        /// </summary>
        public static SoundKey FiringSoundToKey(FiringSound firingSound) => All[(int)firingSound];

        private static SoundKey Key(string name) => new(SoundType.Firing, name);
    }
}

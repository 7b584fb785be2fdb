/*
 * Names the battle's spoken reports and their whistled variants in two separate classes. Both
 * build their keys with the type SoundType.Events, so only the name string tells a spoken report
 * from a whistled one. No index or shared name links the two classes, so code that switches
 * between them has to pair the properties itself.
 */
using Ironwake.UI.Sound;

namespace Ironwake.Data.Static;

public static partial class SoundKeys
{
    /// <summary>What the battle reports in words.</summary>
    public static class Events
    {
        public static SoundKey CruiserUnderAttack { get; } = Key("cruiser-under-attack");
        public static SoundKey CruiserSignificantlyDamaged { get; } = Key("cruiser-significantly-damaged");
        public static SoundKey NoBuildingSlotsLeft { get; } = Key("no-building-slots-left");
        public static SoundKey DronesNewDronesReady { get; } = Key("drones-new-drones-ready");
        public static SoundKey DronesIdle { get; } = Key("drones-idle");
        /// <summary>
        /// Building and focusing have separate shortage reports here, whereas AltDrones has a
        /// single InsufficientBuildersAlt.
        /// </summary>
        public static SoundKey DronesNotEnoughDronesToBuild { get; } = Key("drones-not-enough-drones-to-build");
        public static SoundKey DronesNotEnoughDronesToFocus { get; } = Key("drones-not-enough-drones-to-focus");
        public static SoundKey DronesFocusing { get; } = Key("drones-focusing");
        public static SoundKey DronesAllFocused { get; } = Key("drones-all-focused");
        public static SoundKey DronesDispersing { get; } = Key("drones-dispersing");
        public static SoundKey EnemyStartedUltra { get; } = Key("enemy-started-ultra");
        /// <summary>
        /// The string is worded as an instruction, unlike the property; the whistled counterpart,
        /// WaitForFactoryToCompleteAlt, follows the string.
        /// </summary>
        public static SoundKey FactoryIncomplete { get; } = Key("wait-for-factory-to-complete");
        public static SoundKey PopulationLimitReached { get; } = Key("population-limit-reached");
        /// <summary>
        /// The properties spell "Targetting" with a double t, the sound names "targeting" with one.
        /// The strings must keep their spelling, since they are what the key carries.
        /// </summary>
        public static SoundKey TargettingNewTarget { get; } = Key("targeting-new-target");
        public static SoundKey TargettingDeselected { get; } = Key("targeting-untargeted");

        private static SoundKey Key(string name) => new(SoundType.Events, name);
    }

    /// <summary>The same reports as the drones whistle them.</summary>
    public static class AltDrones
    {
        /// <summary>
        /// The one property here without the Alt suffix; its sound name still has it.
        /// </summary>
        public static SoundKey AllDronesFocused { get; } = Key("AllDronesFocusedAlt");
        public static SoundKey BuildersReadyAlt { get; } = Key("BuildersReadyAlt");
        /// <summary>
        /// This key and UltraReadyAlt have no counterpart in Events, so a lookup from whistled to
        /// spoken reports cannot cover every entry.
        /// </summary>
        public static SoundKey BuildingReadyAlt { get; } = Key("BuildingReadyAlt");
        public static SoundKey CruiserSignificantlyDamagedAlt { get; } = Key("CruiserSignificantlyDamagedAlt");
        public static SoundKey CruiserUnderAttackAlt { get; } = Key("CruiserUnderAttackAlt");
        public static SoundKey DispersingAlt { get; } = Key("DispersingAlt");
        public static SoundKey DronesIdleAlt { get; } = Key("DronesIdleAlt");
        public static SoundKey EnemyBuildingUltraAlt { get; } = Key("EnemyBuildingUltraAlt");
        public static SoundKey FocusingAlt { get; } = Key("FocusingAlt");
        public static SoundKey InsufficientBuildersAlt { get; } = Key("InsufficientBuildersAlt");
        public static SoundKey NowhereToBuildAlt { get; } = Key("NowhereToBuildAlt");
        public static SoundKey PopCapReachedAlt { get; } = Key("PopCapReachedAlt");
        public static SoundKey TargetingAlt { get; } = Key("TargetingAlt");
        public static SoundKey UntargetAlt { get; } = Key("UntargetAlt");
        public static SoundKey WaitForFactoryToCompleteAlt { get; } = Key("WaitForFactoryToCompleteAlt");
        public static SoundKey UltraReadyAlt { get; } = Key("UltraReadyAlt");

        /// <summary>
        /// Uses the same type as Events.Key, so a name must be unique across both classes to mean a
        /// different sound.
        /// </summary>
        private static SoundKey Key(string name) => new(SoundType.Events, name);
    }
}

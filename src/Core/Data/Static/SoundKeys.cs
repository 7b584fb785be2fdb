using Ironwake.UI.Sound;

namespace Ironwake.Data.Static;

/// <summary>The keys of the game's fixed sounds.</summary>
public static class SoundKeys
{
    public static class Music
    {
        public static SoundKey MainTheme { get; } = Key("main-theme");
        public static SoundKey Victory { get; } = Key("victory");
        public static SoundKey Defeat { get; } = Key("defeat");
        public static SoundKey TrashTalk { get; } = Key("TrashTalk");
        public static SoundKey Cutscene { get; } = Key("ColdHorizon");
        public static SoundKey Credits { get; } = Key("IronTide");
        public static SoundKey Matchmaking { get; } = Key("Lookout");
        public static SoundKey OpponentFound { get; } = Key("SailHo");

        private static SoundKey Key(string name) => new(SoundType.Music, name);

        /// <summary>The music of battles.</summary>
        public static class Background
        {
            public static SoundKeyPair Bobby { get; } = Track("bobby");
            public static SoundKeyPair Confusion { get; } = Track("confusion");
            public static SoundKeyPair Experimental { get; } = Track("experimental");
            public static SoundKeyPair Againagain { get; } = Track("againagain");
            public static SoundKeyPair Juggernaut { get; } = Track("juggernaut");
            public static SoundKeyPair Nothing { get; } = Track("nothing");
            public static SoundKeyPair Sleeper { get; } = Track("sleeper");
            public static SoundKeyPair Fortress { get; } = Track("fortress");
            public static SoundKeyPair Boss { get; } = Track("fortress");

            /// <summary>What battles without music of their own choose from.</summary>
            public static IReadOnlyList<SoundKeyPair> All { get; } =
                [Bobby, Confusion, Experimental, Juggernaut, Nothing, Sleeper, Fortress, Boss];

            /// <summary>The music of that name, or nothing if there is none.</summary>
            public static SoundKeyPair? Find(string name) => All.Append(Againagain)
                .FirstOrDefault(track => track.ToString().Equals(name, StringComparison.OrdinalIgnoreCase));

            private static SoundKeyPair Track(string name) => new(Key($"{name}-base"), Key($"{name}-danger"));
        }
    }

    public static class UI
    {
        public static SoundKey Click { get; } = Key("default-click");
        public static SoundKey ChunkyClick { get; } = Key("chunky-click");
        public static SoundKey Delete { get; } = Key("delete");
        public static SoundKey Sell { get; } = Key("sell");
        public static SoundKey ScreenChange { get; } = Key("screen-change");
        public static SoundKey Stamp { get; } = Key("stamp");
        public static SoundKey Promotion { get; } = Key("promotion");
        public static SoundKey Purchase { get; } = Key("purchase");
        public static SoundKey Reward { get; } = Key("reward");

        private static SoundKey Key(string name) => new(SoundType.UI, name);

        /// <summary>What is heard when a cruiser is tapped.</summary>
        public static class Selected
        {
            public static SoundKey EnemyCruiser { get; } = Key("EnemyCruiserSelected");
            public static SoundKey FriendlyCruiser { get; } = Key("FriendlyCruiserSelected");
        }
    }

    public static class Explosions
    {
        public static SoundKey Bomb { get; } = new(SoundType.Explosions, "bomb");
        public static SoundKey Default { get; } = new(SoundType.Explosions, "default");
    }

    public static class Shields
    {
        public static SoundKey FullyCharged { get; } = new(SoundType.Shields, "shields-blinking-on");
        public static SoundKey HitWhileActive { get; } = new(SoundType.Shields, "shield-bracing");
        public static SoundKey FullyDepleted { get; } = new(SoundType.Shields, "shields-broken");
    }

    /// <summary>What the battle reports in words.</summary>
    public static class Events
    {
        public static SoundKey CruiserUnderAttack { get; } = Key("cruiser-under-attack");
        public static SoundKey CruiserSignificantlyDamaged { get; } = Key("cruiser-significantly-damaged");
        public static SoundKey NoBuildingSlotsLeft { get; } = Key("no-building-slots-left");
        public static SoundKey DronesNewDronesReady { get; } = Key("drones-new-drones-ready");
        public static SoundKey DronesIdle { get; } = Key("drones-idle");
        public static SoundKey DronesNotEnoughDronesToBuild { get; } = Key("drones-not-enough-drones-to-build");
        public static SoundKey DronesNotEnoughDronesToFocus { get; } = Key("drones-not-enough-drones-to-focus");
        public static SoundKey DronesFocusing { get; } = Key("drones-focusing");
        public static SoundKey DronesAllFocused { get; } = Key("drones-all-focused");
        public static SoundKey DronesDispersing { get; } = Key("drones-dispersing");
        public static SoundKey EnemyStartedUltra { get; } = Key("enemy-started-ultra");
        public static SoundKey FactoryIncomplete { get; } = Key("wait-for-factory-to-complete");
        public static SoundKey PopulationLimitReached { get; } = Key("population-limit-reached");
        public static SoundKey TargettingNewTarget { get; } = Key("targeting-new-target");
        public static SoundKey TargettingDeselected { get; } = Key("targeting-untargeted");

        private static SoundKey Key(string name) => new(SoundType.Events, name);
    }

    /// <summary>The same reports as the drones whistle them.</summary>
    public static class AltDrones
    {
        public static SoundKey AllDronesFocused { get; } = Key("AllDronesFocusedAlt");
        public static SoundKey BuildersReadyAlt { get; } = Key("BuildersReadyAlt");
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

        private static SoundKey Key(string name) => new(SoundType.Events, name);
    }

    /// <summary>What is heard when something has been built.</summary>
    public static class Completed
    {
        public static SoundKey AirFactory { get; } = Key("air-factory");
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

        private static SoundKey Key(string name) => new(SoundType.Completed, name);
    }

    /// <summary>The sound with which a weapon fires. Content names it.</summary>
    public enum FiringSound
    {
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

        public static SoundKey FiringSoundToKey(FiringSound firingSound) => All[(int)firingSound];

        private static SoundKey Key(string name) => new(SoundType.Firing, name);
    }
}

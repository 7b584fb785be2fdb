/*
 * Records which level or side quest makes each building, unit and hull available, and answers
 * questions in both directions: from an item to its number, and from a number to its items or
 * loot. BuildUnlocks fills six tables, one for each kind of item by level and one by side quest,
 * and the public methods only pass their arguments on to these. Levels are counted from 1 and side
 * quests from 0. An item that a side quest grants stands in the level table too, with Never, so
 * that no level hands it out as well.
 */
using Ironwake.Data.Models.PrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>Stands for a level that doesn't exist: no level unlocks the item.</summary>
    private const int Never = 95;

    /// <summary>
    /// The level tables also list the items that no level offers, so a lookup by item finds a
    /// number for those as well, namely Never.
    /// </summary>
    private static UnlockTable<BuildingKey> BuildingLevels { get => Built(field); set; }

    private static UnlockTable<UnitKey> UnitLevels { get => Built(field); set; }

    private static UnlockTable<HullKey> HullLevels { get => Built(field); set; }

    /// <summary>
    /// The side quest tables hold only the items that a quest grants, so most items are missing
    /// from them. Look up an item here only if it is known to come from a side quest.
    /// </summary>
    private static UnlockTable<BuildingKey> BuildingSideQuests { get => Built(field); set; }

    private static UnlockTable<UnitKey> UnitSideQuests { get => Built(field); set; }

    private static UnlockTable<HullKey> HullSideQuests { get => Built(field); set; }

    /// <summary>The buildings that a level is the first to offer.</summary>
    public static List<BuildingKey> GetBuildingsUnlockedInLevel(int levelFirstAvailableIn) =>
        BuildingLevels.UnlockedBy(levelFirstAvailableIn);

    /// <summary>The units that a level is the first to offer.</summary>
    public static List<UnitKey> GetUnitsUnlockedInLevel(int levelFirstAvailableIn) =>
        UnitLevels.UnlockedBy(levelFirstAvailableIn);

    /// <summary>The hulls that a level is the first to offer.</summary>
    public static List<HullKey> GetHullsUnlockedInLevel(int levelFirstAvailableIn) =>
        HullLevels.UnlockedBy(levelFirstAvailableIn);

    /// <summary>All buildings that are on offer in a level.</summary>
    public static List<BuildingKey> BuildingsUnlockedBeforeLevel(int levelFirstAvailableIn) =>
        BuildingLevels.UnlockedUpTo(levelFirstAvailableIn);

    /// <summary>All units that are on offer in a level.</summary>
    public static List<UnitKey> UnitsUnlockedBeforeLevel(int levelFirstAvailableIn) =>
        UnitLevels.UnlockedUpTo(levelFirstAvailableIn);

    /// <summary>
    /// For a building that is known to be in the table; the TryGet version below is the one with an
    /// answer of -1. Never comes back like any other number, so TeslaField gives 95, and a caller
    /// that shows or compares levels has to allow for that.
    /// </summary>
    public static int BuildingUnlockLevel(BuildingKey buildingKey) => BuildingLevels[buildingKey];

    /// <summary>
    /// Follows the same rule as the lookup for buildings: TeslaTurtle, which no level offers, gives
    /// 95.
    /// </summary>
    public static int UnitUnlockLevel(UnitKey unitKey) => UnitLevels[unitKey];

    /// <summary>The level that is the first to offer the building, or -1.</summary>
    public static int TryGetBuildingUnlockLevel(BuildingKey? buildingKey) => BuildingLevels.Find(buildingKey);

    /// <summary>The level that is the first to offer the unit, or -1.</summary>
    public static int TryGetUnitUnlockLevel(UnitKey? unitKey) => UnitLevels.Find(unitKey);

    /// <summary>The level that is the first to offer the hull, or -1.</summary>
    public static int TryGetHullUnlockLevel(HullKey? hullKey) => HullLevels.Find(hullKey);

    /// <summary>The side quest that grants the building.</summary>
    public static int BuildingSideQuest(BuildingKey buildingKey) => BuildingSideQuests[buildingKey];

    /// <summary>The side quest that grants the unit.</summary>
    public static int UnitUnlockSideQuest(UnitKey unitKey) => UnitSideQuests[unitKey];

    /// <summary>What completing a level grants: whatever the next level is the first to offer.</summary>
    public static Loot GetLevelLoot(int levelCompleted)
    {
        // Items are filed under the level that first offers them, and the player earns them by
        // finishing the one before. Completing level 2 looks up level 3 and grants Frigate and
        // Mortar; completing level 41 looks up 42, under which nothing is filed.
        int level = levelCompleted + 1;
        return new Loot(HullLevels.UnlockedBy(level), UnitLevels.UnlockedBy(level), BuildingLevels.UnlockedBy(level));
    }

    /// <summary>
    /// Adds no 1, unlike the loot of levels, because items are filed under the very quest that
    /// grants them: quest 8 gives Broadsword. An unknown number matches no row.
    /// </summary>
    public static Loot GetSideQuestLoot(int sideQuestID) => new(
        HullSideQuests.UnlockedBy(sideQuestID),
        UnitSideQuests.UnlockedBy(sideQuestID),
        BuildingSideQuests.UnlockedBy(sideQuestID));

    /// <summary>
    /// The level tables go up to 41, and real levels must stay below Never, or the items that no
    /// level should offer would turn up in one.
    /// </summary>
    private static void BuildUnlocks()
    {
        // Several buildings may share a level, and level 1 holds what is there from the start.
        // Some rows with Never, such as DroneFactory and GlobalBooster, have no side quest in the
        // table further down either, so neither kind of reward grants them.
        BuildingLevels = new()
        {
            { Buildings.AirFactory, 1 },
            { Buildings.NavalFactory, 1 },
            { Buildings.DroneStation, 1 },
            { Buildings.DroneStation4, 27 },
            { Buildings.DroneStation6, Never },
            { Buildings.DroneStation8, 31 },
            { Buildings.DroneFactory, Never },
            { Buildings.CreditGenerator1, Never },
            { Buildings.CreditGenerator2, Never },
            { Buildings.ShieldGenerator, 2 },
            { Buildings.LocalBooster, 9 },
            { Buildings.StealthGenerator, 17 },
            { Buildings.SpySatelliteLauncher, 18 },
            { Buildings.ControlTower, 24 },
            { Buildings.GrapheneBarrier, Never },
            { Buildings.RocketHacker, Never },
            { Buildings.TeslaField, Never },
            { Buildings.GlobalBooster, Never },
            { Buildings.ShipTurret, 1 },
            { Buildings.AirTurret, 1 },
            { Buildings.Mortar, 3 },
            { Buildings.SamSite, 5 },
            { Buildings.TeslaCoil, 21 },
            { Buildings.Coastguard, Never },
            { Buildings.FlakTurret, Never },
            { Buildings.CIWS, Never },
            { Buildings.Artillery, 1 },
            { Buildings.RocketLauncher, 20 },
            { Buildings.LasCannon, 6 },
            { Buildings.MLRS, 29 },
            { Buildings.GatlingMortar, 32 },
            { Buildings.MissilePod, Never },
            { Buildings.IonCannon, Never },
            { Buildings.Cannon, Never },
            { Buildings.BlastVLS, 33 },
            { Buildings.FirecrackerVLS, 40 },
            { Buildings.OrbitalLaser, 7 },
            { Buildings.NukeLauncher, 10 },
            { Buildings.Ultralisk, 14 },
            { Buildings.KamikazeSignal, 22 },
            { Buildings.Broadsides, 25 },
            { Buildings.NovaArtillery, Never },
            { Buildings.UltraCIWS, Never },
            { Buildings.GlobeShield, Never },
            { Buildings.Sledgehammer, Never },
            { Buildings.RailCannon, 41 },
            { Buildings.MissileRevolver, Never },
        };
        // Bomber and AttackBoat start at level 1, so the first level offers one unit for each of
        // the two factories it also offers, air and naval.
        UnitLevels = new()
        {
            { Units.Bomber, 1 },
            { Units.Gunship, 5 },
            { Units.Fighter, 12 },
            { Units.SteamCopter, 28 },
            { Units.Broadsword, Never },
            { Units.StratBomber, Never },
            { Units.SpyPlane, Never },
            { Units.MissileFighter, Never },
            { Units.Kamikazoo, Never },
            { Units.Kamikazee, Never },
            { Units.AttackBoat, 1 },
            { Units.Frigate, 3 },
            { Units.Destroyer, 13 },
            { Units.SiegeDestroyer, Never },
            { Units.GlassCannoneer, Never },
            { Units.GunBoat, Never },
            { Units.Mannowar, 16 },
            { Units.AttackRIB, 30 },
            { Units.RocketTurtle, Never },
            { Units.FlakTurtle, Never },
            { Units.TeslaTurtle, Never },
        };
        // Trident is the only hull at level 1. Hulls share their levels with the other two tables:
        // 40 brings both AlphaSpace and FirecrackerVLS, and the loot for completing level 39 holds
        // the two together.
        HullLevels = new()
        {
            { Hulls.Trident, 1 },
            { Hulls.Raptor, 4 },
            { Hulls.Dozizired, 8 },
            { Hulls.Rockjaw, 11 },
            { Hulls.Eagle, 15 },
            { Hulls.Hammerhead, 19 },
            { Hulls.Longbow, 23 },
            { Hulls.Megalodon, 26 },
            { Hulls.Megalith, Never },
            { Hulls.Rickshaw, Never },
            { Hulls.TasDevil, Never },
            { Hulls.BlackRig, Never },
            { Hulls.Yeti, Never },
            { Hulls.BasicRig, 34 },
            { Hulls.Cricket, 36 },
            { Hulls.Salvage, 37 },
            { Hulls.October, 38 },
            { Hulls.FortNova, Never },
            { Hulls.Zumwalt, Never },
            { Hulls.Yucalux, Never },
            { Hulls.TekGnosis, 35 },
            { Hulls.Orac, Never },
            { Hulls.Middlodon, Never },
            { Hulls.Essex, Never },
            { Hulls.Axiom, Never },
            { Hulls.EndlessWall, 39 },
            { Hulls.AlphaSpace, 40 },
            { Hulls.Arkdeso, Never },
            { Hulls.Microlodon, Never },
            { Hulls.Flea, Never },
            { Hulls.Shepherd, Never },
            { Hulls.Pistol, Never },
            { Hulls.Goatherd, Never },
        };
        // Across this table and the two below, each quest from 0 to 33 appears exactly once, so
        // each side quest grants a single item. To move a reward, swap two numbers; reusing one
        // would give one quest two items and leave another with none.
        BuildingSideQuests = new()
        {
            { Buildings.DroneStation6, 22 },
            { Buildings.Coastguard, 6 },
            { Buildings.CIWS, 10 },
            { Buildings.FlakTurret, 14 },
            { Buildings.GrapheneBarrier, 11 },
            { Buildings.GlobeShield, 23 },
            { Buildings.RocketHacker, 31 },
            { Buildings.TeslaField, 32 },
            { Buildings.MissilePod, 3 },
            { Buildings.IonCannon, 5 },
            { Buildings.Cannon, 28 },
            { Buildings.NovaArtillery, 0 },
            { Buildings.UltraCIWS, 18 },
            { Buildings.Sledgehammer, 30 },
            { Buildings.MissileRevolver, 33 },
        };
        // Every unit here has Never in UnitLevels. Giving one of them a real level there as well
        // would grant it twice, once by level and once by quest.
        UnitSideQuests = new()
        {
            { Units.Broadsword, 8 },
            { Units.StratBomber, 9 },
            { Units.MissileFighter, 24 },
            { Units.SpyPlane, 29 },
            { Units.GlassCannoneer, 16 },
            { Units.SiegeDestroyer, 17 },
            { Units.RocketTurtle, 19 },
            { Units.GunBoat, 20 },
            { Units.FlakTurtle, 21 },
        };
        // The hull a quest grants is often the one its enemy uses: quest 1 is fought against a
        // Raptor but grants Rickshaw, whereas quest 12 both fields and grants Microlodon. The two
        // are set apart from each other, so changing one doesn't change the other.
        HullSideQuests = new()
        {
            { Hulls.Rickshaw, 1 },
            { Hulls.TasDevil, 2 },
            { Hulls.BlackRig, 4 },
            { Hulls.Yeti, 7 },
            { Hulls.Microlodon, 12 },
            { Hulls.Flea, 13 },
            { Hulls.Shepherd, 15 },
            { Hulls.Pistol, 26 },
            { Hulls.Goatherd, 27 },
            { Hulls.Megalith, 25 },
        };
    }
}

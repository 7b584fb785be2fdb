using Ironwake.Content;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>The hulls that players can own, in the order in which menus show them.</summary>
    public static IReadOnlyList<HullKey> HullKeys => Items.Hulls;

    /// <summary>The units that players can own, in the order in which menus show them.</summary>
    public static IReadOnlyList<UnitKey> UnitKeys => Items.Units;

    /// <summary>The buildings that players can own, in the order in which menus show them.</summary>
    public static IReadOnlyList<BuildingKey> BuildingKeys => Items.Buildings;

    /// <summary>The ultra buildings that the computer never builds of its own accord.</summary>
    public static IReadOnlyList<BuildingKey> AIBannedUltrakeys => Items.UltrasBannedForComputer;

    /// <summary>The hulls for ranked online battles; the others fight in private ones.</summary>
    public static IReadOnlySet<HullKey> CompetitivePvPAllowedHulls => Items.RankedHulls;

    private static ItemTable Items { get => Built(field); set; }

    /// <summary>The buildings that a level is the first to offer.</summary>
    public static List<BuildingKey> GetBuildingsUnlockedInLevel(int levelFirstAvailableIn) =>
        Items.BuildingLevels.UnlockedBy(levelFirstAvailableIn);

    /// <summary>The units that a level is the first to offer.</summary>
    public static List<UnitKey> GetUnitsUnlockedInLevel(int levelFirstAvailableIn) =>
        Items.UnitLevels.UnlockedBy(levelFirstAvailableIn);

    /// <summary>The hulls that a level is the first to offer.</summary>
    public static List<HullKey> GetHullsUnlockedInLevel(int levelFirstAvailableIn) =>
        Items.HullLevels.UnlockedBy(levelFirstAvailableIn);

    /// <summary>All buildings that are on offer in a level.</summary>
    public static List<BuildingKey> BuildingsUnlockedBeforeLevel(int levelFirstAvailableIn) =>
        Items.BuildingLevels.UnlockedUpTo(levelFirstAvailableIn);

    /// <summary>All units that are on offer in a level.</summary>
    public static List<UnitKey> UnitsUnlockedBeforeLevel(int levelFirstAvailableIn) =>
        Items.UnitLevels.UnlockedUpTo(levelFirstAvailableIn);

    public static int BuildingUnlockLevel(BuildingKey buildingKey) => Items.BuildingLevels[buildingKey];

    public static int UnitUnlockLevel(UnitKey unitKey) => Items.UnitLevels[unitKey];

    /// <summary>The level that is the first to offer the building, or -1.</summary>
    public static int TryGetBuildingUnlockLevel(BuildingKey? buildingKey) => Items.BuildingLevels.Find(buildingKey);

    /// <summary>The level that is the first to offer the unit, or -1.</summary>
    public static int TryGetUnitUnlockLevel(UnitKey? unitKey) => Items.UnitLevels.Find(unitKey);

    /// <summary>The level that is the first to offer the hull, or -1.</summary>
    public static int TryGetHullUnlockLevel(HullKey? hullKey) => Items.HullLevels.Find(hullKey);

    /// <summary>The side quest that grants the building.</summary>
    public static int BuildingSideQuest(BuildingKey buildingKey) => Items.BuildingSideQuests[buildingKey];

    /// <summary>The side quest that grants the unit.</summary>
    public static int UnitUnlockSideQuest(UnitKey unitKey) => Items.UnitSideQuests[unitKey];

    /// <summary>What completing a level grants: whatever the next level is the first to offer.</summary>
    public static Loot GetLevelLoot(int levelCompleted)
    {
        int level = levelCompleted + 1;
        return new Loot(GetHullsUnlockedInLevel(level), GetUnitsUnlockedInLevel(level), GetBuildingsUnlockedInLevel(level));
    }

    public static Loot GetSideQuestLoot(int sideQuestID) => new(
        Items.HullSideQuests.UnlockedBy(sideQuestID),
        Items.UnitSideQuests.UnlockedBy(sideQuestID),
        Items.BuildingSideQuests.UnlockedBy(sideQuestID));

    private static void BuildItems() => Items = ContentRows.Read<ItemTable>(Catalogue, "Items");

    /// <summary>
    /// What players can own, and what unlocks it: the number of a level or of a side quest. Items come out in the order
    /// in which they stand in their table; loot and the first loadout follow it.
    /// </summary>
    private sealed record ItemTable
    {
        public required IReadOnlyList<HullKey> Hulls { get; init; }

        public required IReadOnlyList<UnitKey> Units { get; init; }

        public required IReadOnlyList<BuildingKey> Buildings { get; init; }

        public required OrderedDictionary<HullKey, int> HullLevels { get; init; }

        public required OrderedDictionary<UnitKey, int> UnitLevels { get; init; }

        public required OrderedDictionary<BuildingKey, int> BuildingLevels { get; init; }

        public required OrderedDictionary<HullKey, int> HullSideQuests { get; init; }

        public required OrderedDictionary<UnitKey, int> UnitSideQuests { get; init; }

        public required OrderedDictionary<BuildingKey, int> BuildingSideQuests { get; init; }

        public required HashSet<HullKey> RankedHulls { get; init; }

        public required IReadOnlyList<BuildingKey> UltrasBannedForComputer { get; init; }
    }
}

/// <summary>Asks a table for what a number unlocks, or for the number that unlocks a thing.</summary>
file static class UnlockTables
{
    /// <summary>The number that unlocks a key, or -1 if nothing does.</summary>
    public static int Find<TKey>(this OrderedDictionary<TKey, int> numbers, TKey? key) where TKey : PrefabKey =>
        key is not null && numbers.TryGetValue(key, out int number) ? number : -1;

    public static List<TKey> UnlockedBy<TKey>(this OrderedDictionary<TKey, int> numbers, int number) where TKey : PrefabKey =>
        [.. numbers.Where(row => row.Value == number).Select(row => row.Key)];

    public static List<TKey> UnlockedUpTo<TKey>(this OrderedDictionary<TKey, int> numbers, int number) where TKey : PrefabKey =>
        [.. numbers.Where(row => row.Value <= number).Select(row => row.Key)];
}

using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Data;

/// <summary>Brings saved games of older versions up to the present content.</summary>
public static class SaveMigrations
{
    /// <summary>The first family of versions whose variants are today's.</summary>
    private const int VariantPurgeTargetFamilyVersion = 651;

    private const int VariantRefundCredits = 1000;

    /// <summary>Before 6.5 the campaign's levels from here on were what are now side quests 0 to 8.</summary>
    internal const int FirstLevelOnceSideQuest = 32;

    private static readonly Dictionary<string, BuildingKey> RenamedBuildings = new()
    {
        ["AntiShipTurret"] = Buildings.ShipTurret,
        ["AntiAirTurret"] = Buildings.AirTurret,
        ["Railgun"] = Buildings.LasCannon,
        ["DeathstarLauncher"] = Buildings.OrbitalLaser,
        ["CoastGuard"] = Buildings.Coastguard,
        ["DroneStation"] = Buildings.DroneStation,
        ["EngineeringBay2"] = Buildings.DroneStation,
    };

    private static readonly Dictionary<string, UnitKey> RenamedUnits = new()
    {
        ["ArchonBattleship"] = Units.Mannowar,
    };

    /// <summary>Old names of templates may have one of these at their end. The first is misspelt there.</summary>
    private static readonly string[] OldEndings = ["Buliding", "Building", "Unit"];

    /// <summary>Changes the game in place and tells whether anything has changed.</summary>
    /// <param name="sourceSaveVersion">The version that the game was saved with.</param>
    public static bool ApplyMigrations(GameModel game, int sourceSaveVersion)
    {
        bool hasChanged = ReplaceOutdatedKeys(game);
        if (HasOutdatedVariants(sourceSaveVersion))
            hasChanged |= PurgeVariants(game, sourceSaveVersion);
        if (sourceSaveVersion < 0 || SaveVersioning.IsBefore65(sourceSaveVersion))
            hasChanged |= MoveLevelsToSideQuests(game, FirstLevelOnceSideQuest);
        if (CampaignCapPolicy.IsLimitedEdition)
            hasChanged |= RemoveWhatLiesBeyondTheCap(game);

        hasChanged |= RecoverCompletedLevelsFromOwnedItems(game);
        hasChanged |= RestoreMissingUnlocks(game);
        hasChanged |= ReplaceLockedHull(game);
        return hasChanged;
    }

    internal static bool HasOutdatedVariants(int saveVersion) =>
        SaveVersioning.ToFamilyVersion(saveVersion) < VariantPurgeTargetFamilyVersion;

    /// <summary>Pays the player for variants that no longer exist.</summary>
    internal static void RefundVariants(GameModel game, int count, int saveVersion)
    {
        int refund = count * VariantRefundCredits;
        game.Credits += refund;
        game.CreditsChange += refund;
        Log.Information($"[SaveMigrations] Purged {count} legacy variants ({DescribeOutdated(saveVersion)}); refunded {refund} credits.");
    }

    private static bool PurgeVariants(GameModel game, int saveVersion)
    {
        bool hadUnpaid = game.PlayerLoadout.SelectedVariants.Count + game.OutstandingVariantTransactions.Count > 0;
        int count = game.RemoveAllVariants();
        if (count > 0)
            RefundVariants(game, count, saveVersion);
        else if (hadUnpaid)
            Log.Information($"[SaveMigrations] Cleared legacy variant selections/transactions ({DescribeOutdated(saveVersion)}); no purchased variants to refund.");
        return count > 0 || hadUnpaid;
    }

    private static string DescribeOutdated(int saveVersion) =>
        $"save v{SaveVersioning.ToFamilyVersion(saveVersion)} < {VariantPurgeTargetFamilyVersion}";

    /// <summary>
    /// Replaces every key by the catalogue's own, whose name or category may have changed: the tesla field was once a
    /// tactical building. What the catalogue lacks goes, for no menu could show it.
    /// </summary>
    internal static bool ReplaceOutdatedKeys(GameModel game)
    {
        bool hasChanged = game.ReviseBuildings(key => FindPresentKey(key, RenamedBuildings, Buildings.AllKeys))
            | game.ReviseUnits(key => FindPresentKey(key, RenamedUnits, Units.AllKeys))
            | game.ReviseHulls(key => FindPresentKey(key, [], Hulls.AllKeys));
        if (hasChanged)
            Log.Information("[SaveMigrations] Migrated legacy prefab renames (ShipTurret/AirTurret/LasCannon/OrbitalLaser/Mannowar).");
        return hasChanged;
    }

    /// <summary>The building that a player can own under this name, or could under an earlier version.</summary>
    internal static BuildingKey? FindBuilding(string name) => FindByAnyName(name, RenamedBuildings, StaticData.BuildingKeys);

    /// <summary>The same for a unit.</summary>
    internal static UnitKey? FindUnit(string name) => FindByAnyName(name, RenamedUnits, StaticData.UnitKeys);

    private static TKey? FindPresentKey<TKey>(TKey old, Dictionary<string, TKey> renamed, IReadOnlyList<TKey> catalogue)
        where TKey : PrefabKey
    {
        TKey? present = FindByAnyName(old.PrefabName, renamed, catalogue);
        if (present is null)
            Log.Warning($"[SaveMigrations] The saved game holds {old.PrefabName}, which this version doesn't have.");
        return present;
    }

    private static TKey? FindByAnyName<TKey>(string name, Dictionary<string, TKey> renamed, IReadOnlyList<TKey> catalogue)
        where TKey : PrefabKey
    {
        if (OldEndings.FirstOrDefault(ending => name.EndsWith(ending, StringComparison.Ordinal)) is { } oldEnding)
            name = name[..^oldEnding.Length];
        return renamed.GetValueOrDefault(name) ?? catalogue.FindNamed(name);
    }

    private static bool MoveLevelsToSideQuests(GameModel game, int firstLevel)
    {
        List<CompletedLevel> levels = [.. game.CompletedLevels.Where(
            level => level.LevelNum >= firstLevel && level.LevelNum <= StaticData.NUM_OF_LEVELS)];
        if (levels.Count == 0)
            return false;

        Log.Information($"[SaveMigrations] Migrating {levels.Count} completed campaign levels (32-40) → sidequests (0-8)");
        foreach (CompletedLevel level in levels)
        {
            game.AddCompletedSideQuest(level with { LevelNum = level.LevelNum - FirstLevelOnceSideQuest });
            game.RemoveCompletedLevel(level.LevelNum);
        }

        return true;
    }

    /// <summary>Whoever owns what a level unlocks has won the levels before it.</summary>
    private static bool RecoverCompletedLevelsFromOwnedItems(GameModel game)
    {
        Loadout loadout = game.PlayerLoadout;
        var units = game.UnlockedUnits.Concat(loadout.SelectedUnits.Values.SelectMany(keys => keys));
        var buildings = game.UnlockedBuildings.Concat(loadout.SelectedBuildings.Values.SelectMany(keys => keys));
        int lastCompleted = units.Select(StaticData.TryGetUnitUnlockLevel)
            .Concat(buildings.Select(StaticData.TryGetBuildingUnlockLevel))
            .Concat(game.UnlockedHulls.Select(StaticData.TryGetHullUnlockLevel))
            .Where(level => level is > 0 and <= StaticData.NUM_OF_LEVELS)
            .DefaultIfEmpty(1)
            .Max() - 1;
        if (game.NumOfLevelsCompleted >= lastCompleted)
            return false;

        Log.Information(
            $"[SaveMigrations] RECOVERY: Inferred max completed level {lastCompleted} from owned items "
            + $"(current completed: {game.NumOfLevelsCompleted}). Reconstructing missing progress.");
        for (int level = game.NumOfLevelsCompleted + 1; level <= lastCompleted; level++)
            game.AddCompletedLevel(new CompletedLevel(level, Difficulty.Normal));
        return true;
    }

    /// <summary>Level 0 stands for what every player starts with.</summary>
    private static bool RestoreMissingUnlocks(GameModel game)
    {
        List<ILootItem> missing =
        [
            .. game.CompletedLevels.Select(level => level.LevelNum).Prepend(0).Select(StaticData.GetLevelLoot)
                .Concat(game.CompletedSideQuests.Select(quest => StaticData.GetSideQuestLoot(quest.LevelNum)))
                .SelectMany(loot => loot.Items)
                .Where(item => !item.IsUnlocked(game)),
        ];
        foreach (ILootItem item in missing)
            item.UnlockItem(game);
        if (missing.Count > 0)
            Log.Information("[SaveMigrations] Restored missing unlocks from completed levels/sidequests.");
        return missing.Count > 0;
    }

    private static bool ReplaceLockedHull(GameModel game)
    {
        if (game.UnlockedHulls.Contains(game.PlayerLoadout.Hull))
            return false;

        game.PlayerLoadout.Hull = game.UnlockedHulls[0];
        return true;
    }

    /// <summary>Takes away what a player can't have in an edition whose campaign ends early.</summary>
    private static bool RemoveWhatLiesBeyondTheCap(GameModel game)
    {
        int cap = CampaignCapPolicy.MaxCampaignLevel;
        HashSet<PrefabKey> allowed = GetItemsWithinCap(cap);
        bool hasChanged = game.ReviseBuildings(KeepAllowed)
            | game.ReviseUnits(KeepAllowed)
            | game.ReviseHulls(KeepAllowed)
            | MoveLevelsToSideQuests(game, Math.Max(cap + 1, FirstLevelOnceSideQuest))
            | ClampProgress(game, cap);
        if (hasChanged)
        {
            Log.Information(
                $"[SaveMigrations] {CampaignCapPolicy.BuildTag} sanitizer removed post-cap campaign content "
                + $"and clamped progression to level {cap}.");
        }

        return hasChanged;

        TKey? KeepAllowed<TKey>(TKey key) where TKey : PrefabKey => allowed.Contains(key) ? key : null;
    }

    private static HashSet<PrefabKey> GetItemsWithinCap(int cap)
    {
        IEnumerable<Loot> loot = Enumerable.Range(0, cap + 1).Select(StaticData.GetLevelLoot)
            .Concat(Enumerable.Range(0, StaticData.NUM_OF_SIDEQUESTS).Select(StaticData.GetSideQuestLoot));
        return
        [
            .. loot.SelectMany(item => item.Items).Select(item => item.ItemKey),
            Buildings.CreditGenerator1, Buildings.CreditGenerator2, Units.Kamikazoo, Units.Kamikazee,
        ];
    }

    private static bool ClampProgress(GameModel game, int cap)
    {
        bool hasChanged = false;
        if (game.SelectedLevel > cap)
        {
            game.SelectedLevel = cap;
            hasChanged = true;
        }

        if (game.LastBattleResult is { } result && result.LevelNum > cap)
        {
            game.LastBattleResult = result with { LevelNum = cap };
            hasChanged = true;
        }

        foreach (CompletedLevel level in game.CompletedLevels.Where(level => level.LevelNum > cap).ToList())
        {
            game.RemoveCompletedLevel(level.LevelNum);
            hasChanged = true;
        }

        return hasChanged;
    }
}

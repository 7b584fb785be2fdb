using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.LevelLoot;
using Ironwake.Engine;

namespace Ironwake.Data;

public static partial class SaveMigrations
{
    /// <summary>Before 6.5 the campaign's levels from here on were what are now side quests 0 to 8.</summary>
    internal const int FirstLevelOnceSideQuest = 32;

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
}

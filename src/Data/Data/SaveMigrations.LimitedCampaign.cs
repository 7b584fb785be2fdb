using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Data.Static.LevelLoot;
using Ironwake.Engine;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Data;

public static partial class SaveMigrations
{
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

/*
 * Completes all levels and side quests, then adds the missing hulls, buildings, units and shop
 * items to the loaded GameModel. Apply does the whole and can save it, while OwnAll does one kind
 * of shop item and leaves the saving to its caller. Both rest on AddMissing, which skips what is
 * owned, so a second run adds no items.
 */
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;

namespace Ironwake.Utils.Debugging;

/// <summary>Gives the saved game everything that can be won or bought.</summary>
public static class CheatUnlockAll
{
    private const int LastBattleLevel = 25;

    public static Result Apply(bool save)
    {
        // Without a loaded game nothing is touched, and the result is all zeros with Saved false.
        if (!DataProvider.IsGameLoaded)
            return default;

        GameModel game = DataProvider.GameModel;
        foreach (Level level in StaticData.Levels)
            game.AddCompletedLevel(new CompletedLevel(level.Num, Difficulty.Normal));
        foreach (SideQuestData sideQuest in StaticData.SideQuests)
            game.AddCompletedSideQuest(new CompletedLevel(sideQuest.SideLevelNum, Difficulty.Normal));

        Result result = new(
            StaticData.Levels.Count,
            StaticData.SideQuests.Count,
            AddMissing(StaticData.HullKeys, game.UnlockedHulls, game.AddUnlockedHull),
            AddMissing(StaticData.BuildingKeys, game.UnlockedBuildings, game.AddUnlockedBuilding),
            AddMissing(StaticData.UnitKeys, game.UnlockedUnits, game.AddUnlockedUnit),
            OwnAll(ShopItemKind.Captain),
            OwnAll(ShopItemKind.Heckle),
            OwnAll(ShopItemKind.Bodykit),
            AddMissing(StaticData.Variants.Where(variant => !variant.IsSpare).Select(variant => variant.Index), game.PurchasedVariants, game.AddVariant),
            Saved: false);

        game.HasAttemptedTutorial = true;
        // Replaces a missing result or one below level 25 with a victory at 25. A result at 24 is
        // replaced, while one at 25 or 31 stays, even if it was a defeat.
        if (game.LastBattleResult is null or { LevelNum: < LastBattleLevel })
            game.LastBattleResult = new BattleResult(LastBattleLevel, true);
        // TrySaveGame is called only if save is true. Saved is false both when no save was asked
        // for and when it failed.
        return result with { Saved = save && DataProvider.TrySaveGame() };
    }

    /// <summary>Tells how many were missing.</summary>
    internal static int OwnAll(ShopItemKind kind)
    {
        // New indices are added straight to this list, so GetOwned must return the model's own
        // list and not a copy.
        List<int> owned = kind.GetOwned(DataProvider.GameModel);
        return AddMissing(Enumerable.Range(0, kind.Count), owned, owned.Add);
    }

    private static int AddMissing<T>(IEnumerable<T> all, IEnumerable<T> owned, Action<T> add)
    {
        // Except also drops duplicates, so nothing is added twice. If all is 0 to 4 and 0 and 2
        // are owned, then 1, 3 and 4 are added and the count is 3. The list is fixed before the
        // first addition, so the count does not depend on what add does.
        List<T> missing = [.. all.Except(owned)];
        missing.ForEach(add);
        return missing.Count;
    }

    /// <summary>Levels and side quests count the catalogue, the others what was added.</summary>
    public readonly record struct Result(
        int Levels, int SideQuests, int Hulls, int Buildings, int Units, int Exos, int Heckles, int Bodykits, int Variants, bool Saved)
    {
        /// <summary>
        /// One line of key=value pairs without spaces. A zero for an item kind means that nothing
        /// was missing, or that no game was loaded.
        /// </summary>
        public string Summary => $"levels={Levels},sideQuests={SideQuests},hulls={Hulls},buildings={Buildings},units={Units},"
            + $"exos={Exos},heckles={Heckles},bodykits={Bodykits},variants={Variants},saved={Saved}";
    }
}

using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Data.Models;

public sealed partial class SaveGameModel
{
    /// <summary>Who has no list of taunts in the cloud gets the first ones, this many.</summary>
    private const int NumOfStartingHeckles = Loadout.NumOfHeckles;

    private static DateTimeOffset Now => GameHost.Current.TimeProvider.GetUtcNow();

    /// <summary>
    /// Brings the record into the game so that neither loses progress. Balances follow only a newer record, or an older
    /// game's into a new one: what was spent here must not come back. The caller saves.
    /// </summary>
    public void SmartMergeToGameModel(GameModel game)
    {
        Log.Information($"[SaveGameModel] SmartMergeToGameModel: Starting smart merge (cloud version: {SaveVersion})...");
        bool isFreshInstall = game.NumOfLevelsCompleted == 0;
        bool isCloudNewer = IsNewerThan(game);

        // This device's own record is a past of the game, unless that was begun anew when its file was lost.
        bool isOfOlderGame = IsOwn ? LifetimeDestructionScore > game.LifetimeDestructionScore : isFreshInstall;
        Log.Information($"  Version: cloud={SaveVersion}, normalized={ValidateCloudSaveVersion()}, setting to current={SaveVersioning.CurrentSaveVersion}");

        game.SaveSequence = Larger(game.SaveSequence, SaveSequence, "Adopted SaveSequence");
        game.LifetimeDestructionScore = Larger(game.LifetimeDestructionScore, LifetimeDestructionScore, "Merged LifetimeDestructionScore");
        game.BattleWinScore = Larger(game.BattleWinScore, BattleWinScore, "Merged BattleWinScore");
        game.Bounty = Larger(game.Bounty, Bounty, "Merged Bounty");
        game.Coins = MergeBalance(game.Coins, Coins, nameof(Coins));
        game.Credits = MergeBalance(game.Credits, Credits, nameof(Credits));
        MergePlayerName(game);

        int numOfItems = MergeVictories(game) + MergeUnlocks(game);
        MergeOwnedItems(game);
        game.AddExo(0);
        bool takesLoadout = isFreshInstall && LevelsCompleted is { Count: > 0 };
        if (takesLoadout)
        {
            Log.Information("  Fresh install detected with cloud progression — applying cloud loadout");
            AssignLoadoutToGameModel(game);
        }

        MergeQuickLoadoutPresetsToGameModel(game, isCloudNewer);

        // The next save stores the loadout in the active slot. In another device's it would replace what is there.
        MergeActiveQuickLoadoutSlot(game, takesLoadout);
        MergeFlagsAndLinks(game);
        TryApplyIncomingChallengeTo(game);
        CompleteMerge(game);
        game.UpdateSaveTimestamp(Now);
        Log.Information($"[SaveGameModel] SmartMergeToGameModel: Completed. Merged ~{numOfItems} items.");

        long MergeBalance(long local, long cloud, string name)
        {
            if (isCloudNewer || isOfOlderGame)
                return Larger(local, cloud, $"Merged {name}", $" (freshInstall={isFreshInstall}, cloudNewer={isCloudNewer})");

            if (cloud != local)
            {
                Log.Information($"  Skipped {name} merge (cloud={cloud}, local={local}, cloudTs={LastSaveTimestamp}, "
                    + $"localTs={game.LastSaveTimestamp}) — local is newer and has spending history");
            }

            return local;
        }
    }

    /// <summary>Pours the whole record into the game, loadouts included, however old it is. The caller saves.</summary>
    public void AssignSaveToGameModel(GameModel game)
    {
        Log.Information($"Assigning save data to GameModel... (original version: {SaveVersion}, normalized: {ValidateCloudSaveVersion()}, "
            + $"will stamp current {SaveVersioning.CurrentSaveVersion} after migrations)");
        game.LifetimeDestructionScore = Larger(game.LifetimeDestructionScore, LifetimeDestructionScore, nameof(LifetimeDestructionScore));
        game.BattleWinScore = Larger(game.BattleWinScore, BattleWinScore, nameof(BattleWinScore));
        game.PvpWinStreak = PvpWinStreak;
        game.TimesLostOnLastLevel = Larger(game.TimesLostOnLastLevel, TimesLostOnLastLevel, "Times lost on last level");
        game.Coins = Larger(game.Coins, Coins, nameof(Coins));
        game.Credits = Larger(game.Credits, Credits, nameof(Credits));
        MergePlayerName(game);

        MergeOwnedItems(game);
        if (PurchasedExos is null)
            game.AddExo(0);
        if (PurchasedHeckles is null && game.PurchasedHeckles.Count < NumOfStartingHeckles)
        {
            for (int heckle = 0; heckle < NumOfStartingHeckles; heckle++)
                game.AddHeckle(heckle);
        }

        MergeVictories(game);
        MergeUnlocks(game);
        AssignLoadoutToGameModel(game);
        MergeQuickLoadoutPresetsToGameModel(game, preferCloudWhenBothFilled: true);
        MergeActiveQuickLoadoutSlot(game, preferCloud: true);
        game.HasAttemptedTutorial |= HasAttemptedTutorial || LevelsCompleted?.ContainsKey(1) == true;
        CompleteMerge(game);
    }

    /// <summary>Hands on a challenge that is still open, and tells whether there was one.</summary>
    public bool TryApplyIncomingChallengeTo(GameModel game)
    {
        string?[] challenger = [IncomingChallengeFromDiscordId, IncomingChallengeLobbyCode, IncomingChallengerPlayerId];
        if (Now.ToUnixTimeSeconds() >= ChallengeExpiry || challenger.All(string.IsNullOrEmpty))
            return false;

        game.IncomingChallengeFromDiscordId = IncomingChallengeFromDiscordId;
        game.IncomingChallengerName = IncomingChallengerName;
        game.IncomingChallengerPlayerId = IncomingChallengerPlayerId;
        game.IncomingChallengeLobbyCode = IncomingChallengeLobbyCode;
        game.ChallengeExpiry = ChallengeExpiry;
        return true;
    }

    /// <summary>By the count of saves, and then by the clock.</summary>
    internal bool IsNewerThan(GameModel game) =>
        (SaveSequence, LastSaveTimestamp).CompareTo((game.SaveSequence, game.LastSaveTimestamp)) > 0;

    private void MergePlayerName(GameModel game)
    {
        if (game.PlayerName != GameModel.DefaultPlayerName || PlayerName is null or "" or GameModel.DefaultPlayerName)
            return;

        game.PlayerName = PlayerName;
        Log.Information($"  Merged PlayerName: {PlayerName}");
    }

    private void MergeFlagsAndLinks(GameModel game)
    {
        game.HasAttemptedTutorial |= HasAttemptedTutorial;
        if (!string.IsNullOrEmpty(LastSeenNewsId))
            game.LastSeenNewsId = LastSeenNewsId;
        if (!string.IsNullOrEmpty(DiscordUserId))
            (game.DiscordUserId, game.DiscordUsername) = (DiscordUserId, DiscordUsername);
        if (!string.IsNullOrEmpty(PendingLinkCode) && LinkCodeExpiry > game.LinkCodeExpiry)
            (game.PendingLinkCode, game.LinkCodeExpiry) = (PendingLinkCode, LinkCodeExpiry);
    }

    private static T Larger<T>(T local, T cloud, string what, string remark = "") where T : IComparisonOperators<T, T, bool>
    {
        if (!(cloud > local))
            return local;

        Log.Information($"  {what}: {cloud}{remark}");
        return cloud;
    }

    // Levels, unlocks and loadouts on their way into the saved game. Only what the catalogue knows gets through, under
    // the catalogue's own key, so the categories that the record names count for nothing.

    /// <summary>Variants were numbered otherwise then. Their owner gets credits in their place.</summary>
    private bool HasOutdatedVariants => SaveMigrations.HasOutdatedVariants(SaveVersion);

    /// <summary>Adds the levels and side quests that were won, and returns how many the record names.</summary>
    private int MergeVictories(GameModel game)
    {
        bool hasOldLevels = SaveVersioning.IsBefore65(SaveVersion);
        foreach ((int level, int difficulty) in (LevelsCompleted ?? []).OrderBy(entry => entry.Key))
        {
            int sideQuest = level - SaveMigrations.FirstLevelOnceSideQuest;
            if (level is < 1 or > StaticData.NUM_OF_LEVELS || !Enum.IsDefined((Difficulty)difficulty))
            {
                Log.Warning($"  Could not merge level {level}: there is no such level or difficulty");
            }
            else if (hasOldLevels && sideQuest >= 0)
            {
                game.AddCompletedSideQuest(new CompletedLevel(sideQuest, (Difficulty)difficulty));
                Log.Information($"  Migrated cloud level {level} → sidequest {sideQuest}");
            }
            else
            {
                // The saved game knows a level by its place, and levels are won in order.
                while (game.NumOfLevelsCompleted < level - 1)
                    game.AddCompletedLevel(new CompletedLevel(game.NumOfLevelsCompleted + 1, Difficulty.Normal));
                game.AddCompletedLevel(new CompletedLevel(level, (Difficulty)difficulty));
            }
        }

        LogMerged(LevelsCompleted?.Count, hasOldLevels ? "completed levels (with 640-649 migration)" : "completed levels");

        foreach ((int sideQuest, int difficulty) in SideQuestsCompleted ?? [])
        {
            if (sideQuest is >= 0 and < StaticData.NUM_OF_SIDEQUESTS && Enum.IsDefined((Difficulty)difficulty))
                game.AddCompletedSideQuest(new CompletedLevel(sideQuest, (Difficulty)difficulty));
            else
                Log.Warning($"  Could not merge sidequest {sideQuest}: there is no such side quest or difficulty");
        }

        LogMerged(SideQuestsCompleted?.Count, "completed sidequests");
        return (LevelsCompleted?.Count ?? 0) + (SideQuestsCompleted?.Count ?? 0);
    }

    /// <summary>Adds the hulls, buildings and units that were unlocked, and returns how many were known.</summary>
    private int MergeUnlocks(GameModel game)
    {
        List<HullKey> hulls = [.. (UnlockedHulls ?? []).Select(FindHull).OfType<HullKey>()];
        hulls.ForEach(game.AddUnlockedHull);
        LogMerged(UnlockedHulls is null ? null : hulls.Count, $"unlocked hulls (of {UnlockedHulls?.Count} in cloud)");

        List<BuildingKey> buildings = FindAll(UnlockedBuildings?.Keys, SaveMigrations.FindBuilding, "building");
        foreach (BuildingKey building in buildings.Where(building => !game.IsBuildingUnlocked(building)))
        {
            game.AddUnlockedBuilding(building);
            game.PlayerLoadout.AddBuilding(building);
        }

        LogMerged(UnlockedBuildings?.Count, "unlocked buildings");

        List<UnitKey> units = FindAll(UnlockedUnits?.Keys, SaveMigrations.FindUnit, "unit");
        foreach (UnitKey unit in units.Where(unit => !game.IsUnitUnlocked(unit)))
        {
            game.AddUnlockedUnit(unit);
            game.PlayerLoadout.AddUnit(unit);
        }

        LogMerged(UnlockedUnits?.Count, "unlocked units");
        return hulls.Count + buildings.Count + units.Count;
    }

    private void MergeOwnedItems(GameModel game)
    {
        Add(PurchasedExos, StaticData.Captains.Count, game.AddExo, "purchased exos");
        Add(PurchasedHeckles, StaticData.Heckles.Count, game.AddHeckle, "purchased heckles");
        Add(UnlockedAchievements, short.MaxValue, game.AddUnlockedAchievement, "unlocked achievements");
        Add(PurchasedBodykits, StaticData.Bodykits.Count, game.AddBodykit, "purchased bodykits");
        if (!HasOutdatedVariants)
            Add(PurchasedVariants, StaticData.Variants.Count, game.AddVariant, "purchased variants");
        else if (PurchasedVariants is [_, ..] && !game.HasRefundOfOldRecord)
        {
            SaveMigrations.RefundVariants(game, PurchasedVariants.Distinct().Count(), SaveVersion);
            game.HasRefundOfOldRecord = true;
        }

        static void Add(List<int>? numbers, int limit, Action<int> add, string what)
        {
            foreach (int number in numbers?.Where(number => number >= 0 && number < limit) ?? [])
                add(number);
            LogMerged(numbers?.Count, what);
        }
    }

    private void AssignLoadoutToGameModel(GameModel game)
    {
        Loadout loadout = new(
            FindHull(CurrentHullKey) ?? StaticPrefabKeys.Hulls.Trident,
            FindAll(CurrentBuildings?.Keys, SaveMigrations.FindBuilding, "current building").Union(game.UnlockedBuildings),
            FindAll(CurrentUnits?.Keys, SaveMigrations.FindUnit, "current unit").Union(game.UnlockedUnits),
            FindSelected<BuildingCategory, BuildingKey>(BuildingsToCategories, SaveMigrations.FindBuilding, "build-limit building"),
            FindSelected<UnitCategory, UnitKey>(UnitsToCategories, SaveMigrations.FindUnit, "unit-limit unit"))
        {
            SelectedVariants = HasOutdatedVariants ? [] : [.. SelectedVariants ?? []],
            SelectedBodykit = game.PurchasedBodykits.Contains(CurrentBodykit) ? CurrentBodykit : BodykitData.None,
            CurrentCaptain = new CaptainExoKey(CurrentCaptain ?? ""),
        };
        if (CurrentHeckles is not null)
            loadout.CurrentHeckles = [.. CurrentHeckles];
        loadout.ValidateSelectedBuildables();
        loadout.ValidateCosmetics();
        loadout.CurrentHeckles.ForEach(game.AddHeckle);
        game.PlayerLoadout = loadout;
    }

    /// <remarks>A local preset is never emptied.</remarks>
    private void MergeQuickLoadoutPresetsToGameModel(GameModel game, bool preferCloudWhenBothFilled)
    {
        for (int slot = 0; slot < LoadoutPresetService.SlotCount; slot++)
        {
            if (QuickLoadoutPresets?.ElementAtOrDefault(slot) is { IsEmpty: false } preset
                && (preferCloudWhenBothFilled || game.QuickLoadoutPresets[slot].IsEmpty))
            {
                game.SetQuickLoadoutPreset(slot, ClonePreset(preset));
            }
        }
    }

    private void MergeActiveQuickLoadoutSlot(GameModel game, bool preferCloud)
    {
        if (preferCloud && LoadoutPresetService.IsValidSlotIndex(ActiveQuickLoadoutSlot))
            game.ActiveQuickLoadoutSlot = ActiveQuickLoadoutSlot;
    }

    /// <remarks>
    /// What an old record's version calls for was done to its own items on their way in. Done to the whole game, it
    /// would cost the player the variants and late levels of this device.
    /// </remarks>
    private static void CompleteMerge(GameModel game)
    {
        game.SaveVersion = SaveVersioning.CurrentSaveVersion;
        SaveMigrations.ApplyMigrations(game, game.SaveVersion);
    }

    private static HullKey? FindHull(string? name) => StaticData.HullKeys.FindNamed(name?.Trim());

    private static List<TKey> FindAll<TKey>(IEnumerable<string>? names, Func<string, TKey?> find, string what) where TKey : PrefabKey
    {
        List<TKey> keys = [];
        foreach (string name in names ?? [])
        {
            if (find(name.Trim()) is not { } key)
                Log.Warning($"[SaveGameModel] Skipping unknown {what} '{name}' from cloud save.");
            else if (!keys.Contains(key))
                keys.Add(key);
        }

        return keys;
    }

    private static Dictionary<TCategory, List<TKey>> FindSelected<TCategory, TKey>(
        OrderedDictionary<string, OrderedDictionary<string, string>>? menus, Func<string, TKey?> find, string what)
        where TCategory : struct, Enum
        where TKey : PrefabKey, ICategorised<TCategory> =>
        FindAll(menus?.Values.Where(menu => menu is not null).SelectMany(menu => menu.Keys), find, what)
            .GroupBy(key => key.Category)
            .ToDictionary(menu => menu.Key, menu => menu.ToList());

    private static void LogMerged(int? count, string what)
    {
        if (count is not null)
            Log.Information($"  Merged {count} {what}");
    }
}

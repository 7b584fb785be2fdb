using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

/// <summary>Decides whether a victory's loot is offered, hands it over, and shows up to two pieces of it.</summary>
public sealed class LootManager(
    ItemDetailsGroupController middleDetailsGroup, ItemDetailsGroupController leftDetailsGroup, ItemDetailsGroupController rightDetailsGroup)
{
    private static GameModel Game => DataProvider.GameModel;

    /// <summary>Ask before the victory is recorded.</summary>
    public static bool ShouldShowLevelLoot(int levelNum) =>
        levelNum == StaticData.MaxCampaignLevel
        || LacksAny(StaticData.GetLevelLoot(levelNum))
        || Game.NumOfLevelsCompleted < levelNum && levelNum <= StaticData.LastLevelWithLoot;

    /// <inheritdoc cref="ShouldShowLevelLoot"/>
    public static bool ShouldShowSideQuestLoot(int sideQuestID) =>
        LacksAny(StaticData.GetSideQuestLoot(sideQuestID)) || Game.NumOfSideQuestsCompleted > 0 && !Game.IsSideQuestCompleted(sideQuestID);

    /// <inheritdoc cref="ShouldShowLevelLoot"/>
    public static bool ShouldShowChainBattleLoot(int levelNum) =>
        LacksAny(StaticData.GetLevelLoot(levelNum)) || Game.CompletedLevels.All(level => level.LevelNum != levelNum);

    public static Loot UnlockLevelLoot(int levelNum)
    {
        Log.Information($"UnlockLevelLoot called for level: {levelNum}");
        return UnlockLootItemsIfMissing(StaticData.GetLevelLoot(levelNum));
    }

    public static Loot UnlockSideQuestLoot(int sideQuestID)
    {
        Log.Information($"UnlockSideQuestLoot called for sideQuestID: {sideQuestID}");
        return UnlockLootItemsIfMissing(StaticData.GetSideQuestLoot(sideQuestID));
    }

    public static Loot UnlockChainBattleLoot(int levelNum)
    {
        Log.Information($"UnlockChainBattleLoot called for ChainBattle level: {levelNum}");
        return UnlockLootItemsIfMissing(StaticData.GetLevelLoot(levelNum));
    }

    public static void RestoreLevelLootIfMissing(int levelNum) => UnlockLootItemsIfMissing(StaticData.GetLevelLoot(levelNum));

    public static void RestoreSideQuestLootIfMissing(int sideQuestID) => UnlockLootItemsIfMissing(StaticData.GetSideQuestLoot(sideQuestID));

    public void ShowLoot(Loot loot)
    {
        if (loot.Items is [ILootItem only])
        {
            middleDetailsGroup.Show(only);
            return;
        }

        if (loot.Items.Count != 2)
            Log.Warning($"Level has {loot.Items.Count} rewards, showing first 2 in UI. All rewards granted to inventory.");

        foreach ((ILootItem item, ItemDetailsGroupController detailsGroup) in loot.Items.Zip([leftDetailsGroup, rightDetailsGroup]))
            detailsGroup.Show(item);
    }

    private static bool LacksAny(Loot loot) => loot.Items.Any(item => !item.IsUnlocked(Game));

    private static Loot UnlockLootItemsIfMissing(Loot loot)
    {
        if (!LacksAny(loot))
            return loot;

        foreach (ILootItem item in loot.Items)
            item.UnlockItem(Game);

        DataProvider.SaveGame();
        return loot;
    }
}

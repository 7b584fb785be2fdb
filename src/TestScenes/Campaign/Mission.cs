using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>A level or a side quest, met at the earliest moment at which a player can reach it.</summary>
/// <param name="LevelsWon">So many levels of the campaign lie behind the player.</param>
/// <param name="SideQuestsWon">Only those that must be won first.</param>
internal sealed record Mission(GameMode Mode, int Number, HullKey Enemy, int LevelsWon, IReadOnlyList<int> SideQuestsWon)
{
    public string Name => $"{(Mode == GameMode.Campaign ? "Level" : "Quest")}{Number:00}";

    public static IEnumerable<Mission> All =>
    [
        .. StaticData.Levels.Select(level => new Mission(GameMode.Campaign, level.Num, level.Hull, level.Num - 1, [])),
        .. StaticData.SideQuests.Select(Of),
    ];

    /// <summary>Brings a new game to this point.</summary>
    public void Reach(GameModel game)
    {
        for (int level = 1; level <= LevelsWon; level++)
        {
            game.AddCompletedLevel(new CompletedLevel(level, Difficulty.Normal));
            Unlock(StaticData.GetLevelLoot(level));
        }

        foreach (int sideQuest in SideQuestsWon)
        {
            game.AddCompletedSideQuest(new CompletedLevel(sideQuest, Difficulty.Normal));
            Unlock(StaticData.GetSideQuestLoot(sideQuest));
        }

        ApplicationModel.Mode = Mode;
        if (Mode == GameMode.Campaign)
            BattleSceneGod.SetEditorSelectedLevel(Number);
        else
            BattleSceneGod.SetEditorSelectedSideQuest(Number);

        void Unlock(Loot loot)
        {
            foreach (ILootItem item in loot.Items)
                item.UnlockItem(game);
        }
    }

    private static Mission Of(SideQuestData quest)
    {
        int levelsWon = Math.Clamp(quest.UnlockRequirementLevel - 1, 0, StaticData.Levels.Count);
        if (StaticData.SideQuests.ElementAtOrDefault(quest.RequiredSideQuestID) is not { } required)
            return new Mission(GameMode.SideQuest, quest.SideLevelNum, quest.Hull, levelsWon, []);

        Mission before = Of(required);
        return new Mission(
            GameMode.SideQuest, quest.SideLevelNum, quest.Hull, Math.Max(levelsWon, before.LevelsWon), [.. before.SideQuestsWon, before.Number]);
    }
}

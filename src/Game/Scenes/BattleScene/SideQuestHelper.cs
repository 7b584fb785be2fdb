using Ironwake.Buildables.BuildProgress;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.BattleScene;

/// <summary>A battle like the campaign's, against the enemy of the selected side quest.</summary>
public sealed class SideQuestHelper(IDeferrer deferrer) : NormalHelper(deferrer)
{
    /// <summary>The last side quest with hints.</summary>
    private const int IN_GAME_HINTS_CUTOFF = 3;

    public override bool ShowInGameHints =>
        DataProvider.SettingsManager.ShowInGameHints && ApplicationModel.SelectedSideQuestID <= IN_GAME_HINTS_CUTOFF;

    public override IPrefabKey GetAiCruiserKey()
    {
        SideQuestData quest = GetSideQuest();
        Log.Information($"[DEBUG] SideQuest {quest.SideLevelNum}: Using hull {quest.Hull}");
        return quest.Hull;
    }

    public override Task<string> GetEnemyNameAsync(int levelNum) =>
        Task.FromResult(LocTableCache.StoryTable.GetString(StaticData.SideQuestTrashTalk[levelNum].EnemyNameKey));

    public override IBuildProgressCalculator CreateAICruiserBuildProgressCalculator() =>
        CalculatorFactory.CreateIncrementalAICruiserCalculator(FindDifficulty(), ApplicationModel.SelectedSideQuestID, isSideQuest: true);

    protected override bool IsSequencerBattle(int levelNum) => StaticData.SideQuests.ElementAtOrDefault(levelNum) is { HasSequencer: true };
}

using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;

namespace Ironwake.UI.ScreensScene.PostBattleScreen;

// What designers may set before the screen is initialised. A preview writes into the saved game like a real battle.
public sealed partial class PostBattleScreenController
{
    public PostBattleScreenBehaviour DesiredBehaviour { get; set; }

    /// <summary>The level or side quest of a preview.</summary>
    public int LevelNum { get; set; } = 2;

    public bool ShowAppraisalButtons { get; set; }

    private void SetUpPreview()
    {
        if (DesiredBehaviour is PostBattleScreenBehaviour.Victory_Skirmish or PostBattleScreenBehaviour.Defeat_Skirmish)
        {
            Game.Skirmish = new SkirmishModel(
                Difficulty.Harder, false, StaticPrefabKeys.Hulls.Trident, false, StaticPrefabKeys.Hulls.Eagle, false, StrategyType.Boom, 1);
            ApplicationModel.Mode = GameMode.Skirmish;
            ApplicationModel.UserWonSkirmish = DesiredBehaviour == PostBattleScreenBehaviour.Victory_Skirmish;
            return;
        }

        if (DesiredBehaviour is PostBattleScreenBehaviour.Victory_SideQuest_LootUnlocked
            or PostBattleScreenBehaviour.Victory_SideQuest_NoNewLoot
            or PostBattleScreenBehaviour.Defeat_SideQuest)
        {
            ApplicationModel.Mode = GameMode.SideQuest;
        }

        Game.LastBattleResult = new BattleResult(
            DesiredBehaviour == PostBattleScreenBehaviour.Victory_GameCompleted ? StaticData.NUM_OF_LEVELS : LevelNum,
            WasVictory: DesiredBehaviour is not (PostBattleScreenBehaviour.Defeat or PostBattleScreenBehaviour.Defeat_SideQuest));
    }
}

/// <summary>What a designer wants the post-battle screen to show, whatever the last battle was.</summary>
public enum PostBattleScreenBehaviour
{
    Default,
    TutorialCompleted,
    Defeat,
    Victory_LootUnlocked,
    Victory_NoNewLoot,
    Victory_DemoCompleted,
    Victory_GameCompleted,
    Victory_Skirmish,
    Defeat_Skirmish,
    Victory_SideQuest_LootUnlocked,
    Victory_SideQuest_NoNewLoot,
    Defeat_SideQuest,
}

using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Scenes.Test.Battles;

/// <summary>Makes way for the game's own battle scene, with the campaign won as far as that battle.</summary>
/// <param name="num">The level or side quest.</param>
internal sealed class RealBattleTestGod(GameMode mode, int num) : SceneComponent
{
    protected override void OnFirstFrame()
    {
        int levelsWon = mode == GameMode.SideQuest ? StaticData.NUM_OF_LEVELS : num - 1;
        for (int level = 1; level <= levelsWon; level++)
            DataProvider.GameModel.AddCompletedLevel(new CompletedLevel(level, Difficulty.Normal));

        // Saving hands over the loot of those levels.
        DataProvider.SaveGame();

        ApplicationModel.Mode = mode;
        if (mode == GameMode.SideQuest)
            BattleSceneGod.SetEditorSelectedSideQuest(num);
        else
            BattleSceneGod.SetEditorSelectedLevel(num);
        GameHost.Current.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The battle");
    }
}

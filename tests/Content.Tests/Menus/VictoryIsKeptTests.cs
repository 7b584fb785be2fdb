using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Input;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.Loading;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

/// <summary>Wherever the game ends between the sinking and the post-battle screen, the victory counts and is paid exactly once.</summary>
public sealed class VictoryIsKeptTests : MenusFixture
{
    private const int Finale = 39;

    [Theory]
    [InlineData(2, SceneNames.BATTLE_SCENE)]
    [InlineData(2, SceneNames.LOADING_SCENE)]
    [InlineData(2, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(2, SceneNames.SCREENS_SCENE)]
    [InlineData(Finale, SceneNames.STAGE_INTERSTITIAL_SCENE)]
    [InlineData(Finale, SceneNames.END_CUTSCENE_SCENE)]
    [InlineData(Finale, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(Finale, SceneNames.SCREENS_SCENE)]
    public void TheGameEndsInAScene(int level, string lastScene)
    {
        CompleteLevels(level - 1);
        StartGame();
        (long coins, long credits) = (Game.Coins, Game.Credits);
        SinkTheEnemyOf(level);
        PlayUntil(lastScene, level);
        BattleReckoning reckoning = BattleReckoning.Last!;

        RestartGame();
        Assert.Equal(lastScene != SceneNames.SCREENS_SCENE, Menus.CurrentScreen == Menus.PostBattleScreen);
        RestartGame();

        Assert.Same(Menus.HomeScreen, Menus.CurrentScreen);
        Assert.True(reckoning.Reward is { Coins: > 0, Credits: > 0 });
        Assert.Equal(
            (level, level + 1, coins + reckoning.Reward.Coins, credits + reckoning.Reward.Credits, reckoning.Tally.Total),
            (Game.NumOfLevelsCompleted, Game.SelectedLevel, Game.Coins, Game.Credits, Game.LifetimeDestructionScore));
        Assert.All(StaticData.GetLevelLoot(level).Items, item => Assert.True(item.IsUnlocked(Game)));
    }

    private void SinkTheEnemyOf(int level)
    {
        ApplicationModel.SelectedLevel = level;
        Menus.LoadBattleScene();
        WaitForScene(SceneNames.BATTLE_SCENE);
        Run(1);
        BattleSceneGod.Instance!.AICruiser.Destroy();
        Run(1);
    }

    private void PlayUntil(string lastScene, int level)
    {
        if (lastScene == SceneNames.BATTLE_SCENE)
            return;

        RunUntil(() => LoadingScreenController.Instance is not null, seconds: 20);
        if (lastScene == SceneNames.LOADING_SCENE)
            return;

        string[] story = level == Finale ? [SceneNames.STAGE_INTERSTITIAL_SCENE, SceneNames.END_CUTSCENE_SCENE] : [];
        foreach (string scene in (string[])[.. story, SceneNames.DESTRUCTION_SCENE, SceneNames.SCREENS_SCENE])
        {
            WaitForScene(scene);
            if (scene == lastScene)
                return;

            // An impatient player.
            Player.Press(KeyCode.Space);
            Player.Press(KeyCode.Return);
        }
    }
}

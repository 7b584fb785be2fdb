using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

/// <summary>The runs by which developers time the screens. Nobody touches the controls.</summary>
public sealed class UnattendedRunTests : MenusFixture
{
    public UnattendedRunTests() => CompleteLevels(1);

    public override void Dispose()
    {
        AgentFullTimingFlow.IsEnabled = ScreensSceneGod.AutoQuitAfterLoadoutFlow = false;
        base.Dispose();
    }

    [Fact]
    public void OneOpensTheLoadoutTriesItAndQuits()
    {
        ScreensSceneGod.AutoQuitAfterLoadoutFlow = true;
        Game.AddUnlockedHull(StaticPrefabKeys.Hulls.Raptor);
        StartGame();
        Menus.GotoHubScreen();

        RunUntil(() => Host.HasQuit, seconds: 20);

        Assert.Equal(StaticPrefabKeys.Hulls.Raptor, Game.PlayerLoadout.Hull);
    }

    [Fact]
    public void AnotherGoesFromTheHubToTheNextLevelAndLeavesTheBattleAgain()
    {
        AgentFullTimingFlow.IsEnabled = true;
        StartGame();
        Menus.GotoHubScreen();
        RunUntil(() => Player.Shows("TrashScreen"), seconds: 5);
        Menus.LoadBattleScene();
        WaitForScene(SceneNames.BATTLE_SCENE);

        BattleSceneGod battle = BattleSceneGod.Instance!;
        battle.StartRoutine(battle.AgentFullFlowQuitBattleAfterReady());
        RunUntil(() => battle.CompletionHandler.IsCompleted, seconds: 5);

        Assert.Equal((2, AgentFullTimingFlow.Phase.ReturningHome), (ApplicationModel.SelectedLevel, AgentFullTimingFlow.Current));
    }
}

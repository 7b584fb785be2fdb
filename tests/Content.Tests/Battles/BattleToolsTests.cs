using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

/// <summary>What the battle offers to scripts, test scenes and developers alone.</summary>
public sealed class BattleToolsTests : BattleFixture
{
    [Fact]
    public void TheCoverClosesForAMomentAndTheBattleGoesOn()
    {
        StartWithoutOpponent();
        Run(2);

        God.PlayOutroVignetteReverse();
        Assert.True(God.Vignette.SceneObject.IsActive);
        God.StartRoutine(God.AgentFullFlowQuitBattleAfterReady());
        Run(2.5f);

        Assert.False(God.Vignette.SceneObject.IsActive || God.CompletionHandler.IsCompleted);
    }

    [Fact]
    public void TheLogTellsWhatWasDestroyed()
    {
        StartWithoutOpponent();
        Build(Enemy, Buildings.AirFactory).Destroy();
        List<string> lines = [];
        Action<LogLine> read = line => lines.Add(line.Text);
        Log.Written += read;
        BattleSceneGod.ShowDeadBuildableStats();
        ChainBattleController.SetChaseMode(true);
        Log.Written -= read;

        Assert.Equal("Destroyed: 1", lines[lines.IndexOf($"{TargetType.Buildings}") + 1]);
        Assert.True(ChainBattleController.ChaseModeEnabled);
        ChainBattleController.ChaseModeEnabled = false;
    }

    [Fact]
    public void TheOpenCategoryIsKnown()
    {
        StartWithoutOpponent();
        God.UIManager.SelectBuildingGroup(BuildingCategory.Offence);
        Assert.Equal(BuildingCategory.Offence, God.UIManager.GetBuildingCategory());
    }

    [Fact]
    public void MoneyIsShownWhereverABattlePays() => Assert.Equal(
        [GameMode.Campaign, GameMode.CoinBattle, GameMode.SideQuest, GameMode.Gauntlet],
        Enum.GetValues<GameMode>().Where(PveKillCreditTracker.ShowsBattleHud));
}

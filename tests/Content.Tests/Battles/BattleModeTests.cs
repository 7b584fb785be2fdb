using Ironwake.AI;
using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

/// <summary>How each kind of battle begins, and what is kept of it.</summary>
public sealed class BattleModeTests : BattleFixture
{
    public BattleModeTests() : base(isDrawn: false) => Game.Skirmish = new SkirmishModel(
        Difficulty.Hard, false, Keys.Hulls.Eagle, false, Keys.Hulls.Longbow, false, StrategyType.Rush, BackgroundLevelNum: 7);

    private static GameModel Game => DataProvider.GameModel;

    [Theory]
    [InlineData(GameMode.Campaign, 2, "Trident", "Hammerhead", "Jimmo", false)]
    [InlineData(GameMode.CoinBattle, 2, "Trident", "Hammerhead", "Jimmo", true)]
    [InlineData(GameMode.SideQuest, 32, "Trident", "Essex", "INTIMID8R", false)]
    [InlineData(GameMode.Skirmish, 2, "Eagle", "Longbow", "SIMULATRON", true)]
    public void EachModeBringsItsHullsAndItsEnemy(GameMode mode, int num, string own, string hull, string captain, bool marksTargets)
    {
        Start(mode, num);

        Assert.Equal((own, hull, captain), (Player.Name, Enemy.Name, God.EnemyCaptainName));
        Assert.Equal(marksTargets, God.GetComponent<AIAttackSignalController>() is not null);
        RunUntil(() => Enemy.BuildingMonitor.AliveBuildings.Any(building => building.BuildableState == BuildableState.Completed), seconds: 90);
        Assert.Empty(Warnings);
    }

    [Theory]
    [InlineData(GameMode.Campaign, 3, true, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(GameMode.Campaign, 39, true, SceneNames.STAGE_INTERSTITIAL_SCENE)]
    [InlineData(GameMode.Campaign, 39, false, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(GameMode.SideQuest, 0, true, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(GameMode.Skirmish, 3, true, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(GameMode.CoinBattle, 3, true, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(GameMode.CoinBattle, 3, false, SceneNames.DESTRUCTION_SCENE)]
    public void TheOutcomeIsRecordedByMode(GameMode mode, int num, bool isVictory, string nextScene)
    {
        Start(mode, num);
        ApplicationModel.UserWonSkirmish = !isVictory;
        int numOfHeckles = Game.PurchasedHeckles.Count;

        (isVictory ? Enemy : Player).Destroy();
        RunUntil(() => God.CompletionHandler.IsCompleted, seconds: 11);

        bool hasResult = mode is GameMode.Campaign or GameMode.SideQuest;
        Assert.Equal(hasResult ? new BattleResult(num, isVictory) : null, Game.LastBattleResult);
        Assert.Equal(hasResult && isVictory ? mode : null, Game.UnhandledResultMode);
        Assert.Equal(isVictory, PveKillCreditTracker.PlayerWonCurrentBattle || mode == GameMode.Skirmish && ApplicationModel.UserWonSkirmish);
        Assert.Equal(isVictory, Game.LifetimeDestructionScore > 0);
        Assert.Equal(mode is GameMode.CoinBattle or GameMode.Skirmish && isVictory ? 1 : 0, Game.PurchasedHeckles.Count - numOfHeckles);
        Assert.Equal(mode != GameMode.CoinBattle, ApplicationModel.ShowPostBattleScreen);
        Assert.Equal(nextScene, SceneNavigator.Destination);
    }

    [Fact]
    public void AVictoryInTurboModeEarnsNoHeckle()
    {
        DataProvider.SettingsManager.TurboMode = true;
        Start(GameMode.CoinBattle, 3);
        Enemy.Destroy();
        Assert.True(BattleReckoning.Last is { WasVictory: true, Taunt: null });
    }

    [Theory]
    [InlineData(false, false, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(false, true, SceneNames.BATTLE_SCENE)]
    [InlineData(true, false, SceneNames.DESTRUCTION_SCENE)]
    [InlineData(true, true, SceneNames.DESTRUCTION_SCENE)]
    public void LeavingIsADefeatUnlessTheEnemyIsSinking(bool isEnemySinking, bool isRetry, string nextScene)
    {
        Start(GameMode.Campaign, 3);
        if (isEnemySinking)
            Enemy.Destroy();
        long score = GameEndMonitor.GetTotalDestructionScore();

        God.CompletionHandler.CompleteBattle(wasVictory: false, isRetry);
        God.CompletionHandler.CompleteBattle(wasVictory: true, retryLevel: false);

        Assert.Equal(nextScene, SceneNavigator.Destination);
        DataProvider.Initialise();
        Assert.Equal((new BattleResult(3, isEnemySinking), score), (Game.LastBattleResult, Game.LifetimeDestructionScore));
    }

    [Fact]
    public void ARetryBeginsTheBattleAndItsScriptAnew()
    {
        Start(GameMode.SideQuest, 8);
        Run(5);

        God.CompletionHandler.CompleteBattle(wasVictory: false, retryLevel: true);
        WaitForBattle();
        Run(5);

        // The script has made the new enemy invincible.
        Enemy.TakeDamage(1, Player);
        Assert.Equal(Enemy.MaxHealth, Enemy.Health);
    }

    [Theory]
    [InlineData(GameMode.Campaign, 3, true)]
    [InlineData(GameMode.Campaign, 3, false)]
    [InlineData(GameMode.Tutorial, 1, true)]
    [InlineData(GameMode.SideQuest, 9, true)]
    [InlineData(GameMode.Skirmish, 3, true)]
    [InlineData(GameMode.CoinBattle, 3, true)]
    [InlineData(GameMode.Gauntlet, 1, true)]
    [InlineData(GameMode.Gauntlet, 1, false)]
    public void TheOutcomeIsSavedAndPaidAtOnceAndOnlyOnce(GameMode mode, int num, bool isVictory)
    {
        Start(mode, num);
        Enemy.MakeDamagable();
        God.AddDeadBuildable(TargetType.Ships, value: 2000);
        string before = Describe(DataProvider.ReadSavedGame()!);

        (isVictory ? Enemy : Player).Destroy();
        string atOnce = Describe(DataProvider.ReadSavedGame()!);
        RunUntil(() => God.CompletionHandler.IsCompleted, seconds: 11);

        Assert.NotEqual(before, atOnce);
        Assert.Equal(atOnce, Describe(DataProvider.ReadSavedGame()!));

        static string Describe(GameModel game) =>
            $"{game.LastBattleResult} {game.UnhandledResultMode} {game.Coins} {game.Credits} {game.LifetimeDestructionScore} "
            + $"{game.PurchasedHeckles.Count} {game.GauntletRun?.RunInProgress} {game.GauntletRun?.Round} {game.GauntletRun?.Credits}";
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALostBattlePaysItsCoinsAlsoWithoutAReckoningButNotForARetry(bool isRetry)
    {
        Start(GameMode.Campaign, 1);
        long coins = Game.Coins;
        God.AddDeadBuildable(TargetType.Ships, value: 100);
        Run(1);
        Assert.True(GuaranteedCoin.IsEarned);

        if (isRetry)
            God.CompletionHandler.CompleteBattle(wasVictory: false, retryLevel: true);
        else
        {
            Player.Destroy();
            Host.RequestQuit();
        }

        DataProvider.Initialise();
        Assert.Equal(!isRetry, Game.Coins > coins);
    }

    [Fact]
    public void ALevelBeyondTheHorizonsBorrowsTheFirst()
    {
        Level round = StaticData.Levels[0] with { Num = 41 };
        Assert.Equal(StaticData.LevelBackgrounds[0], BattleSetting.Of(round, GameMode.Gauntlet).Background);
    }
}

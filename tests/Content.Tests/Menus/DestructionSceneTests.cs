using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Tests.Menus;

public sealed class DestructionSceneTests : MenusFixture
{
    private static readonly DestructionTally TenThousandInTwoMinutes = new([(3, 1000), (2, 2000), (1, 4000), (5, 3000)], TimeInS: 120);

    [Theory]
    [InlineData(GameMode.Campaign, 3, true, 3, 40)]
    [InlineData(GameMode.Campaign, 1, true, 1, 40)]
    [InlineData(GameMode.Campaign, 3, false, 3, 0)]
    [InlineData(GameMode.SideQuest, 1, true, 3, 40)]
    [InlineData(GameMode.Gauntlet, 1, false, 3, 100)]
    [InlineData(GameMode.Skirmish, 1, true, 0, 0)]
    public void EachModePaysItsRewardOnceAndOwesItToTheServer(GameMode mode, int level, bool wasVictory, int coins, int credits)
    {
        CompleteLevels(2);
        (ApplicationModel.Mode, Game.SelectedLevel, Game.LastBattleResult) = (mode, level, new BattleResult(level, wasVictory));
        PveKillCreditTracker.Reset();
        PveKillCreditTracker.AddRaw(40);
        Game.Coins = 0;
        BattleReckoning.Last = new BattleReckoning(TenThousandInTwoMinutes, lifetimeScoreBefore: 0) { WasVictory = wasVictory };
        BattleReckoning.Last.Pay();
        BattleReckoning.Last.TellServerAsync().Forget("Booking a battle's reward");

        Open();
        Open();
        Player.Click("SkipButton");
        Run(2);

        Assert.Equal((wasVictory ? "Victory" : "Defeat", "3333"), (Player.TextOf("Title"), Player.TextOf("ScoreText")));
        Assert.Equal(coins > 0, Player.Shows("RewardsCounter"));
        DataProvider.Initialise();
        Assert.Equal((coins, credits), (Game.CoinsChange, Game.CreditsChange));
        if (coins > 0)
            Assert.Equal((coins, credits), (Game.Coins, Game.Credits));
    }

    [Theory]
    [InlineData(0, 10_000, "Deckhand,Ordinary Seaman", "02", 2 / 3f)]
    [InlineData(2500, 12_500, "Ordinary Seaman,Able Seaman", "03", 0)]
    [InlineData(10_000, 10_000, "", "02", 2 / 3f)]
    [InlineData(2_560_000, 2_570_000, "", "33", 1)]
    public void TheCountersEndOnTheirFiguresAndOnlyEarnedRanksAreAnnounced(long before, long after, string promotions, string rank, float bar)
    {
        Game.LifetimeDestructionScore = after;
        BattleReckoning.Last = new BattleReckoning(TenThousandInTwoMinutes, before);
        Open();
        RankProgress progress = Host.Scenes.Active.Find<RankProgress>()!;
        List<string> announced = [];
        progress.RankReached += () => announced.Add(progress.ModalNewRank.Name.Text);
        Assert.Equal(MoneyFormat.FormatNumber(before), Player.TextOf("AllTimeDamageText"));

        Run(25);

        Assert.Equal(promotions, string.Join(',', announced));
        Assert.Equal(bar, progress.LevelBar.FillAmount, precision: 3);
        Assert.Equal(
            [rank, "$10 Billion", "02:00", "3333", MoneyFormat.FormatNumber(after)],
            ((string[])["RankNumber", "DamageCausedText", "TimeText", "ScoreText", "AllTimeDamageText"]).Select(Player.TextOf));
    }

    [Theory]
    [InlineData(59.9f, "00:59")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(86_400, "Owwww")]
    public void TimesAreWrittenAsAClockShowsThem(float seconds, string text) => Assert.Equal(text, DestructionScreen.FormatTime(seconds));

    [Fact]
    public void AWonGauntletRoundGoesOnInTheGauntlet()
    {
        (ApplicationModel.Mode, ApplicationModel.UserWonGauntletRound) = (GameMode.Gauntlet, true);
        StandInFor(SceneNames.GAUNTLET_INTERSTITIAL_SCENE);
        Open();
        Player.Click("NextButton");
        WaitForScene(SceneNames.GAUNTLET_INTERSTITIAL_SCENE);
    }

    [Fact]
    public void ACoinBattlesReportNamesTheTauntThatWasWon()
    {
        ApplicationModel.Mode = GameMode.CoinBattle;
        BattleReckoning.Last = new BattleReckoning(TenThousandInTwoMinutes, lifetimeScoreBefore: 0) { WasVictory = true, Taunt = StaticData.Heckles[3] };
        Open();
        Assert.Contains(LocTableCache.HecklesTable.GetString(StaticData.Heckles[3].StringKeyBase), Player.TextOf("NewsText"));
    }

    [Fact]
    public void ADoubleClickOnNextDoesNotRetryALostLevel()
    {
        (ApplicationModel.Mode, ApplicationModel.ShowPostBattleScreen) = (GameMode.Campaign, true);
        (Game.SelectedLevel, Game.LastBattleResult) = (1, new BattleResult(1, WasVictory: false));
        Open();
        Player.Click("NextButton");
        Player.WaitFor("RetryButton", seconds: 20);
        Host.ClickAt(Host.Input.PointerPosition);
        Assert.Same(ScreensSceneGod.Instance!.PostBattleScreen, ScreensSceneGod.Instance.CurrentScreen);

        Player.Click("RetryButton");
        Player.WaitFor("StartBattleButton");
    }

    private void Open()
    {
        Host.TakeMainThread();
        SceneNavigator.GoToScene(SceneNames.DESTRUCTION_SCENE, stopMusic: true);
        WaitForScene(SceneNames.DESTRUCTION_SCENE);
    }
}

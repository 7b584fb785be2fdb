using Ironwake.Buildables.Units;
using Ironwake.Content.Tests.Menus;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Gauntlet;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Gauntlet;

public sealed class GauntletResumeTests : MenusFixture
{
    private const int CampaignLevel = 4;

    public GauntletResumeTests()
    {
        CompleteLevels(CampaignLevel);
        StandInFor(SceneNames.DESTRUCTION_SCENE, () => SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true));
        StartGame();
        OpenGauntlet();
        WaitForBattle();
    }

    private static GauntletRunModel StoredRun => Game.GauntletRun!;

    private static BattleSceneGod God => BattleSceneGod.Instance!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ClosingTheGameInMidRoundCostsNothingAndGainsNothing(bool isBehindACrate)
    {
        object?[] before = DescribeRun();
        Player.PlaceCard(2);
        God.GauntletUi!.Loot.TryCollect(3);
        Player.TakeCrate(0);
        GauntletLootBoxSystem.ApplyPerkChoice(StoredRun, new GauntletPerkOffer(GauntletPerkType.RandomBuildable, GauntletGrade.Rare));
        RunUntil(() => God.AICruiser.UnitMonitor.AliveUnits.Count > 1, seconds: 20);
        if (isBehindACrate)
            God.GauntletUi.Loot.TryCollect(2);

        CloseAndResume();
        WaitForBattle();

        Assert.Equal(before, DescribeRun());
        Assert.Equal(1, Host.Clock.TimeScale.Value);
        Assert.True(God.GauntletUi!.Loot.TryCollect(1));
    }

    [Fact]
    public void AVictoryStandsAndLeadsOnToTheNextRound()
    {
        Player.PlaceCard(2);
        God.AICruiser.MakeDamagable();
        God.AICruiser.Destroy();
        CloseAndResume();

        WaitForScene(SceneNames.GAUNTLET_INTERSTITIAL_SCENE);
        Assert.Equal((2, 6, 32), (StoredRun.Round, StoredRun.Deck.Count, StoredRun.Credits));

        // What is earned between the rounds must outlast the memory of how the last one began.
        Player.Click("PerkBox0");
        Player.WaitUntil(
            () =>
            {
                Player.Click(((string[])["Shade", "ContinueButton", "NextButton"]).FirstOrDefault(Player.CanClick) ?? "Shade");
                return SceneNavigator.Destination is not null;
            },
            "the next round loads");
        WaitForBattle();
        Assert.Equal((2, 1, false), (StoredRun.Round, StoredRun.Perks.Count, StoredRun.IsBetweenRounds));
    }

    [Fact]
    public void ASinkingShipIsNotSavedByClosingTheGame()
    {
        God.PlayerCruiser.Destroy();
        Host.RequestQuit();
        CutPower();
        Assert.False(StoredRun.RunInProgress);
    }

    [Fact]
    public void AnAbandonedRunEndsAndLeavesTheCampaignAlone()
    {
        Player.Click("MainMenuButton");
        Player.ClickText("Abandon run");
        WaitForScene(SceneNames.SCREENS_SCENE);
        Player.WaitFor("GauntletButton");

        CutPower();
        Assert.False(StoredRun.RunInProgress);
        Assert.Equal(new BattleResult(CampaignLevel, WasVictory: true), Game.LastBattleResult);
    }

    [Fact]
    public void AStoredRunIsReplacedOnlyWhenThePlayerSaysSo()
    {
        StoredRun.Round = 9;
        DataProvider.SaveGame();
        RestartGame();
        OpenGauntlet();
        Player.Click("GauntletPrompt/CloseButton");
        Assert.Equal(9, StoredRun.Round);

        Player.Click("GauntletButton");
        Player.Click("NewRunButton");
        WaitForBattle();
        Assert.Equal(1, StoredRun.Round);
    }

    [Fact]
    public void ARunThatIsClosedBeforeItsFirstBattleHasWonNothingYet()
    {
        RestartGame();
        Menus.LoadGauntletBattleScene(GauntletConstants.DefaultExoIndex, round: 1);
        CloseAndResume();
        WaitForBattle();
        Assert.Equal((1, 0), (StoredRun.Round, StoredRun.Perks.Count));
    }

    [Fact]
    public void ARunGoesOnWithoutWhatTheCatalogueLacks()
    {
        object?[] before = DescribeRun();
        StoredRun.Deck.Insert(0, new GauntletDeckCard(new UnitKey(UnitCategory.Naval, "Coracle")));
        StoredRun.PlayerHull = new HullKey("Raft");
        StoredRun.PlayerBodykitIndex = StaticData.Bodykits.Count;
        StoredRun.AdvanceRound();
        StoredRun.BeginRound();
        StoredRun.Round = -3;

        CloseAndResume();
        WaitForBattle();

        Assert.Equal(before, DescribeRun());
    }

    private static object?[] DescribeRun() =>
        [StoredRun.Seed, StoredRun.Round, StoredRun.Credits, StoredRun.Coins, StoredRun.HasRandomBuildablePerk, .. StoredRun.Deck, .. StoredRun.Perks];

    private void OpenGauntlet()
    {
        Menus.GotoHubScreen();
        Player.Click("GauntletButton");
    }

    private void CloseAndResume()
    {
        Host.RequestQuit();
        RestartGame();
        OpenGauntlet();
        Player.Click("ResumeRunButton");
    }

    private void WaitForBattle()
    {
        WaitForScene(SceneNames.BATTLE_SCENE);
        Player.Wait(2);
    }
}

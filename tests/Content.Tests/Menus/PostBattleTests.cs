using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.PostBattleScreen;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

/// <summary>The post-battle screen, and the story's scenes to which it leads.</summary>
public sealed class PostBattleTests : MenusFixture
{
    private static readonly string[] Buttons = ["HomeButton", "LoadoutButton", "RetryButton", "NextButton", "ClockedGameButton", "LootButton"];

    private string Offered => string.Join(' ', Buttons.Where(Player.CanClick).Select(id => id.Replace("Button", "")));

    [Theory]
    [InlineData(GameMode.Campaign, 5, true, "Loot")]
    [InlineData(GameMode.Campaign, 2, true, "Home Loadout Next")]
    [InlineData(GameMode.Campaign, 5, false, "Home Loadout Retry")]
    [InlineData(GameMode.Campaign, 2, false, "Home Loadout Retry Next")]
    [InlineData(GameMode.SideQuest, 2, false, "Home Loadout Retry")]
    [InlineData(GameMode.Skirmish, 2, true, "Home Loadout")]
    [InlineData(GameMode.Skirmish, 2, false, "Home Loadout Retry")]
    [InlineData(GameMode.Tutorial, 1, false, "Home Next")]
    public void EachOutcomeOffersItsButtons(GameMode mode, int level, bool wasVictory, string buttons)
    {
        CompleteLevels(4);
        LootManager.UnlockLevelLoot(2);

        After(mode, level, wasVictory);
        Assert.Equal(mode == GameMode.Skirmish && wasVictory, Player.Sees("New heckle"));

        // The news of a won taunt lies over the buttons until it can have been read.
        Run(8);

        Assert.Equal(buttons, Offered);
    }

    [Fact]
    public void TheTutorialLeadsToLevel1()
    {
        After(GameMode.Tutorial, 1, wasVictory: true);
        Player.Click("NextButton");
        Assert.Equal((GameMode.Campaign, 1), (ApplicationModel.Mode, Game.SelectedLevel));
    }

    [Fact]
    public void TheTutorialCanBeRepeated()
    {
        After(GameMode.Tutorial, 1, wasVictory: false);
        StandInFor(SceneNames.BATTLE_SCENE);
        Menus.PostBattleScreen.RetryTutorial();
        WaitForScene(SceneNames.BATTLE_SCENE);
        Assert.True(ApplicationModel.IsTutorial);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(4, true)]
    [InlineData(5, true)]
    public void AChainBattleHasLootUntilItIsWonAndTaken(int level, bool hasLoot)
    {
        CompleteLevels(4);
        LootManager.UnlockLevelLoot(2);
        Assert.Equal(hasLoot, LootManager.ShouldShowChainBattleLoot(level));
    }

    [Fact]
    public void TheLootIsShownAndTheNextStageTellsItsStory()
    {
        CompleteLevels(6);
        After(GameMode.Campaign, 7, wasVictory: true);

        Player.Click("LootButton");
        Player.WaitFor("ItemName");
        Player.Click("NextButton");
        Player.WaitFor("Stage3");
        Player.Press(KeyCode.Escape);

        Player.WaitFor("StartBattleButton");
        Assert.Equal((7, 8), (Game.NumOfLevelsCompleted, Game.SelectedLevel));
        RunUntil(() => Host.Scenes.FindLoaded(SceneNames.STAGE_INTERSTITIAL_SCENE) is null, seconds: 1);
    }

    [Fact]
    public void ASideQuestCountsAsOneAndIsRetriedAsOne()
    {
        After(GameMode.SideQuest, 3, wasVictory: false);
        Player.Click("RetryButton");
        Player.WaitFor("StartBattleButton");
        Assert.Equal((GameMode.SideQuest, 3), (ApplicationModel.Mode, Game.SelectedSideQuestID));

        After(GameMode.SideQuest, 3, wasVictory: true);
        Assert.Equal((true, 0, 1), (Game.IsSideQuestCompleted(3), Game.NumOfLevelsCompleted, Game.SelectedLevel));
        Assert.All(StaticData.GetSideQuestLoot(3).Items, item => Assert.True(item.IsUnlocked(Game)));
    }

    [Fact]
    public void TheThirdDefeatOnANewLevelSuggestsAnEasierGame()
    {
        DataProvider.SettingsManager.AIDifficulty = Difficulty.Hard;
        After(GameMode.Campaign, 1, wasVictory: false);
        After(GameMode.SideQuest, 1, wasVictory: false);
        After(GameMode.Campaign, 1, wasVictory: false);
        Assert.False(Player.Shows("YesButton"));

        After(GameMode.Campaign, 1, wasVictory: false);
        Player.Click("YesButton");

        Assert.Same(Menus.HubScreen, Menus.CurrentScreen);
        CutPower();
        Assert.Equal((Difficulty.Normal, 0), (DataProvider.SettingsManager.AIDifficulty, Game.TimesLostOnLastLevel));
    }

    [Fact]
    public void TheFirstDerivozaLeadsThroughItsCutsceneToTheNextLevel()
    {
        Clock(level: 31, SceneNames.CUTSCENE_SCENE);
        Animator film = Host.Scenes.Active.Find<CutscenePlaybackController>()!.Animator;
        Player.Hold("FastForwardButton", seconds: 3);
        Assert.True(film is { NormalisedTime: > 0.25f, Speed: 1 });

        Player.Press(KeyCode.Return);
        Player.WaitFor("Stage9", seconds: 20);
        Player.Click("NextButton");

        Player.WaitFor("StartBattleButton");
        Assert.Equal(32, Game.SelectedLevel);
    }

    [Fact]
    public void TheLastLevelLeadsThroughTheCreditsHome()
    {
        Clock(level: 40, SceneNames.CREDITS_SCENE);
        Player.Click("Curtain");
        WaitForMenus();
        Assert.Same(Menus.HomeScreen, Menus.CurrentScreen);
    }

    [Fact]
    public void EveryLootFitsItsCards()
    {
        After(GameMode.Campaign, 1, wasVictory: true);
        Player.Click("LootButton");
        Run(2);
        PostBattleScreenController screen = Menus.PostBattleScreen;
        IEnumerable<Loot> loot = StaticData.Levels.Select(level => StaticData.GetLevelLoot(level.Num))
            .Concat(StaticData.SideQuests.Select(quest => StaticData.GetSideQuestLoot(quest.SideLevelNum)));

        foreach (ILootItem item in loot.SelectMany(one => one.Items))
        {
            screen.LeftItemDetailsGroup.Initialise();
            screen.LeftItemDetailsGroup.Show(item);
            Run(0.1f);
            float foot = screen.LeftItemDetailsGroup.SceneObject.RectTransform!.WorldBounds.Y;
            Assert.True(
                screen.LeftItemDetailsGroup.SceneObject.GetComponentsInChildren<Label>().All(label => label.RectTransform.WorldBounds.Y > foot),
                item.ItemKey.PrefabName);
        }
    }

    private void Clock(int level, string sceneName)
    {
        CompleteLevels(level - 1);
        After(GameMode.Campaign, level, wasVictory: true);
        if (Player.CanClick("LootButton"))
            Player.Click("LootButton");

        Run(1);
        Assert.Equal("ClockedGame", Offered);
        Player.Click("ClockedGameButton");
        WaitForScene(sceneName);
    }

    private void After(GameMode mode, int level, bool wasVictory)
    {
        DataProvider.ReleaseBootCloudRecoveryDeferral();
        DataProvider.SaveGame();
        CutPower();
        (Game.SelectedLevel, Game.LastBattleResult) = (level, new BattleResult(level, wasVictory));
        (ApplicationModel.Mode, ApplicationModel.UserWonSkirmish, ApplicationModel.ShowPostBattleScreen) = (mode, wasVictory, true);
        BattleReckoning.Last = new BattleReckoning(DestructionTally.Nothing, lifetimeScoreBefore: 0) { Taunt = wasVictory ? StaticData.Heckles[3] : null };
        StartGame();
    }
}

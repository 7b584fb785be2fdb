using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.TrashScreen;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Tests.Menus;

public sealed class TrashTalkTests : MenusFixture
{
    public TrashTalkTests() : base(isDrawn: true)
    {
        StandInFor(SceneNames.BATTLE_SCENE);
        StandInFor(SceneNames.STAGE_INTERSTITIAL_SCENE);
    }

    private static TrashScreenController Screen => Menus.TrashScreen;

    [Fact]
    public void EachPresentationHasItsOwnCaptainAndWordsAndLeadsIntoTheBattle()
    {
        CompleteLevels(26);
        Game.PlayerName = "<b>Bosun";
        StartGame();

        ApplicationModel.Mode = GameMode.Campaign;
        Menus.GoStraightToTrashScreen(27);
        AssertTalk(StaticData.LevelTrashTalk[27], player: "LeftBottom", enemy: "RightTop");
        Assert.True(Player.Sees("Level 27"));

        Menus.GoToSideQuestTrashScreen(31);
        AssertTalk(StaticData.SideQuestTrashTalk[31], player: "LeftTop", enemy: "RightBottom");
        Assert.False(Player.Shows("LeftBottom") || Player.Shows("RightTop"));

        Player.Click("StartBattleButton");
        WaitForScene(SceneNames.BATTLE_SCENE);
    }

    [Fact]
    public void EveryLevelAndSideQuestHasATalkThatFitsTheScreen()
    {
        StartGame();
        ApplicationModel.Mode = GameMode.Campaign;
        Assert.All(StaticData.Levels, level => AssertFits(() => Menus.GoStraightToTrashScreen(level.Num)));
        Assert.All(StaticData.SideQuests, quest => AssertFits(() => Menus.GoToSideQuestTrashScreen(quest.SideLevelNum)));

        void AssertFits(Action open)
        {
            open();
            Player.Wait(0.1f);
            Host.Drawing.BuildFrame();
            Assert.Single(Screen.ContainerCaptains.Children);
            Assert.Empty(ScreenLint.FindFaults(Host));
        }
    }

    [Fact]
    public void ACoinBattleDrawsAnyUnlockedLevelAndCanBeCalledOff()
    {
        CompleteLevels(2);
        DataProvider.SettingsManager.AIDifficulty = Difficulty.Harder;
        StartGame();
        Player.Click("BattleHubButton");
        RandomGenerator.Seed(1);

        SortedSet<int> drawn = [];
        for (int i = 0; i < 20; i++)
        {
            Player.Click("CoinBattleButton");
            Player.WaitFor("StartBattleButton");
            drawn.Add(Game.SelectedLevel);
            LandingSceneGod.Instance!.CoinBattleLevelNum = Game.SelectedLevel;
            Player.Press(KeyCode.Escape);
        }

        Assert.Equal([1, 2, 3], drawn);
        Assert.Equal(new CoinBattleModel(Difficulty.Harder, Game.PlayerLoadout.Hull), Game.CoinBattle);
        Assert.Equal((GameMode.CoinBattle, -1), (ApplicationModel.Mode, LandingSceneGod.Instance!.CoinBattleLevelNum));
        Assert.Empty(Screen.ContainerCaptains.Children);
    }

    [Theory]
    [InlineData(Difficulty.Normal)]
    [InlineData(Difficulty.Hard)]
    [InlineData(Difficulty.Harder)]
    public void ChoosingADifficultySavesItAndBeginsTheCampaign(Difficulty difficulty)
    {
        Game.HasAttemptedTutorial = true;
        StartGame();
        ApplicationModel.Mode = GameMode.Tutorial;
        Player.Click("PlayButton");
        Player.Press(KeyCode.Escape);
        Player.Click("PlayButton");

        Player.Click($"{difficulty}Button");
        WaitForScene(SceneNames.STAGE_INTERSTITIAL_SCENE);
        Assert.Equal((GameMode.Campaign, 1), (ApplicationModel.Mode, Game.SelectedLevel));

        RestartGame();
        Assert.Equal(difficulty, DataProvider.SettingsManager.AIDifficulty);
    }

    private void AssertTalk(TrashTalkData talk, string player, string enemy)
    {
        Player.WaitFor(player);
        Assert.Equal(Game.PlayerName, Player.TextOf($"{player}/CharacterName"), ignoreCase: true);
        Assert.Equal(string.Format(LocTableCache.StoryTable.GetString(talk.PlayerTextKey), Game.PlayerName), Player.TextOf($"{player}/Message"));
        Assert.Equal(LocTableCache.StoryTable.GetString(talk.EnemyTextKey), Player.TextOf($"{enemy}/Message"));
        Assert.StartsWith(talk.EnemyExoPrefabKey.PrefabName, Assert.Single(Screen.ContainerCaptains.Children).Name);

        Player.WaitUntil(() => Screen.SceneObject.GetComponentsInChildren<Animator>().Count(captain => captain.State == "taunt") == 2, "both taunt");
    }
}

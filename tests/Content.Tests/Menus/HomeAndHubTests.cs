using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

public sealed class HomeAndHubTests : MenusFixture
{
    public HomeAndHubTests()
    {
        StandInFor(SceneNames.BATTLE_SCENE);
        StandInFor(SceneNames.STAGE_INTERSTITIAL_SCENE);
    }

    [Fact]
    public void PlayLeadsANewPlayerIntoTheTutorialAndThenToTheChoiceOfDifficulty()
    {
        StartGame();
        Assert.False(Player.Shows("BattleHubButton"));
        Player.Click("PlayButton");
        WaitForScene(SceneNames.BATTLE_SCENE);
        Assert.Equal((GameMode.Tutorial, 1), (ApplicationModel.Mode, Game.SelectedLevel));

        Game.HasAttemptedTutorial = true;
        SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
        WaitForMenus();
        Player.Click("PlayButton");
        Assert.Same(Menus.ChooseDifficultyScreen, Menus.CurrentScreen);
    }

    [Theory]
    [InlineData(5, 6, false)]
    [InlineData(5, 6, true)]
    [InlineData(40, 1, false)]
    [InlineData(40, 1, true)]
    public void ContinueGoesToTheCampaignsNextLevelWhateverWasPlayedLast(int completed, int next, bool fromHub)
    {
        CompleteLevels(completed);
        Game.SelectedLevel = 3;

        // A game from the cloud doesn't know the last battle.
        Game.LastBattleResult = null;
        StartGame();
        if (fromHub)
        {
            Player.Click("BattleHubButton");
            Assert.StartsWith($"Level {next} ", Player.TextOf("ContinueSubtitle"));
        }

        ApplicationModel.Mode = GameMode.Skirmish;
        Player.Click("ContinueButton");

        Assert.Equal((GameMode.Campaign, next), (ApplicationModel.Mode, Game.SelectedLevel));
    }

    [Fact]
    public void AGameFromTheCloudSwapsTheHomeScreensButtonsCaptainAndRank()
    {
        StartGame();
        CompleteLevels(2);
        Game.PlayerLoadout.CurrentCaptain = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(7);
        Game.LifetimeDestructionScore = 2500;

        Menus.HomeScreen.RefreshLayoutAfterModelChange();
        Run(0.1f);

        CaptainExo captain = Assert.Single(Menus.HomeScreen.SceneObject.GetComponentsInChildren<CaptainExo>());
        Assert.Same(CaptainPortraits.Of(7), captain.CaptainExoImage);
        Assert.True(Player.Sees("Deckhand"));
        Assert.False(Player.CanClick("PlayButton"));
        Player.Click("BattleHubButton");
        Assert.Same(Menus.HubScreen, Menus.CurrentScreen);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NewsIsShownOnceAndCountsAsSeenOnlyByItsButton(bool pressesOk)
    {
        StartGame();
        DataProvider.PendingNews = new NewsItem("n1", "Ahoy", "Rum is back.");

        Player.Click("NewsButton");
        Assert.True(Player.Sees("Rum is back."));
        Player.Click(pressesOk ? "OkButton" : "CloseButton");
        Assert.Equal(pressesOk ? "n1" : null, Game.LastSeenNewsId);

        Player.Click("NewsButton");
        Assert.False(Player.Sees("Rum is back."));
    }

    [Fact]
    public void AClickCountsRightAfterEscapeHasLedBack()
    {
        CompleteLevels(1);
        StartGame();
        Player.Click("BattleHubButton");
        Player.Press(KeyCode.Escape);
        Assert.Same(Menus.HomeScreen, Menus.CurrentScreen);
        Host.ClickAt(Host.Input.PointerPosition);
        Assert.Same(Menus.HubScreen, Menus.CurrentScreen);
    }

    /// <summary>Else the home screen and its music would begin behind the matchmaking, which has music of its own.</summary>
    [Fact]
    public void EscapeLeavesNoScreenThatIsCoveredWhileTheKeyIsHeld()
    {
        StartGame();
        Menus.GotoHubScreen();
        Host.Input.ReportKey(KeyCode.Escape, isDown: true);
        Host.Advance();
        Menus.HideCurrentScreen();
        Host.Input.ReportKey(KeyCode.Escape, isDown: false);
        Host.Advance();
        Assert.Same(Menus.HubScreen, Menus.CurrentScreen);
    }

    [Fact]
    public void EscapeLeavesTheArenasAndThenTheHub()
    {
        CompleteLevels(1);
        StartGame();
        Player.Click("BattleHubButton");
        Menus.HubScreen.OpenArenas();

        Player.Press(KeyCode.Escape);
        Assert.True(Player.CanClick("SkirmishButton"));
        Player.Press(KeyCode.Escape);
        Assert.Same(Menus.HomeScreen, Menus.CurrentScreen);
    }

    [Fact]
    public void TheHubShowsWhatWasChangedInTheLoadout()
    {
        CompleteLevels(2);
        StartGame();
        Player.Click("BattleHubButton");
        SceneObject? first = Menus.HubScreen.Captain.CharacterOfCharlie;
        Player.Click("LoadoutTab");
        Player.Press(KeyCode.Escape);
        Assert.Same(first, Menus.HubScreen.Captain.CharacterOfCharlie);

        Player.Click("LoadoutTab");
        Game.AddExo(7);
        Game.PlayerLoadout.CurrentCaptain = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(7);
        (Game.PlayerName, Game.Coins) = ("Nemo", 123);
        Player.Press(KeyCode.Escape);

        CaptainExo captain = Assert.Single(Menus.HubScreen.Captain.ContainerCaptain.GetComponentsInChildren<CaptainExo>());
        Assert.Same(CaptainPortraits.Of(7), captain.CaptainExoImage);
        Assert.True(Player.Sees("Nemo") && Player.Sees("123"));

        Menus.HubScreen.PlayerInfoPanel.SetWallet(coins: 77, credits: 0);
        Menus.HubScreen.PlayerInfoPanel.UpdateInfo();
        Assert.True(Player.Sees("77"));
        Menus.HubScreen.PlayerInfoPanel.ClearWalletOverride();
        Assert.True(Player.Sees("123"));
    }

    [Theory]
    [InlineData("Nemo#CaptainExo007", "x", "Nemo", 7)]
    [InlineData(" Nemo # captainexo012 #1234", "x", "Nemo", 12)]
    [InlineData("Nemo", "x", "Nemo", 0)]
    [InlineData("Nemo#CaptainExo999", "x", "Nemo", 0)]
    [InlineData("Nemo#CaptainExo-01", "x", "Nemo", 0)]
    [InlineData("playername#CaptainExo003", "abcdef", "Player-CDEF", 3)]
    [InlineData(" #", "ab", "Player-AB", 0)]
    [InlineData(null, "", "Player-Unknown", 0)]
    public void APublishedNameIsSplitIntoNameAndCaptain(string? raw, string id, string name, int captain) =>
        Assert.Equal(new PublishedName(name, captain), PublishedName.ParseLeaderboardIdentity(raw, id));

    [Theory]
    [InlineData("1.10", "1.9", 1)]
    [InlineData("1.2", "1.2.0.1", -1)]
    [InlineData(" 2.0.1-beta", "2.0.1+7", 0)]
    [InlineData("1.2.3.4.5", "1.2.3.4", 0)]
    [InlineData(null, "0.x.0", 0)]
    public void VersionsAreComparedNumberByNumber(string? a, string b, int order) => Assert.Equal(order, GameVersion.CompareVersions(a, b));

    [Fact]
    public void TheOpponentsBodykitFitsItsHull()
    {
        Assert.Equal(-1, ScreensSceneGod.GetRandomBodykitForAI(HullType.None));
        Assert.Equal(-1, ScreensSceneGod.GetRandomBodykitForAI(HullType.DerivozaBoss));
        Assert.Equal(HullType.Trident, StaticData.Bodykits[ScreensSceneGod.GetRandomBodykitForAI(HullType.Trident)].CruiserType);
    }
}

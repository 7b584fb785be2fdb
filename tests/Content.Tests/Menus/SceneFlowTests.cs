using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.PvP;
using Ironwake.Scenes;
using Ironwake.UI.Loading;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Tests.Menus;

public sealed class SceneFlowTests : MenusFixture
{
    private const string Battle = SceneNames.BATTLE_SCENE;
    private const string Credits = SceneNames.CREDITS_SCENE;

    public SceneFlowTests()
    {
        StandInFor(Battle);
        StandInFor(Credits);
    }

    private IEnumerable<string> LoadedScenes => Host.Scenes.LoadedScenes.Select(scene => scene.Name);

    [Fact]
    public void TheGameStartsBehindALoadingScreenAndReachesTheHomeScreenWithoutAWarning()
    {
        bool sawStartingText = false;
        Host.Scenes.Loaded += scene => sawStartingText |= LoadingScreenController.Instance?.LoadingText?.Text == "Raising steam...";

        StartGame();
        Run(1);

        Assert.True(sawStartingText);
        Assert.Null(LoadingScreenController.Instance);
        Assert.Same(Menus.HomeScreen, Menus.CurrentScreen);
        Assert.Equal(SceneNames.SCREENS_SCENE, Host.Scenes.Active.Name);
        Assert.Equal([SceneNames.LOADING_SCENE, SceneNames.LOADOUT_SCENE, SceneNames.SCREENS_SCENE, SceneNames.MAP_SCENE], LoadedScenes);
        Assert.True(LaunchBootstrapRunner.DidComplete && LaunchBootstrapRunner.BattleWarm);
        Assert.Empty(Warnings);
    }

    [Theory]
    [InlineData(Battle, 0)]
    [InlineData(Battle, 2)]
    [InlineData(Credits, 0)]
    [InlineData(Credits, 1)]
    [InlineData(Credits, 2)]
    [InlineData(Credits, 3)]
    public void OfTwoQuickRequestsOnlyTheLastSceneIsLoadedAndOnlyOnce(string second, int framesBetween)
    {
        StartGame();
        SceneNavigator.GoToScene(Battle, stopMusic: true);
        for (int frame = 0; frame < framesBetween; frame++)
            Host.Advance();
        SceneNavigator.GoToScene(second, stopMusic: true);
        Run(20);

        Assert.Equal([SceneNames.LOADING_SCENE, second], LoadedScenes);
        Assert.Null(LoadingScreenController.Instance);
        Assert.Empty(Warnings);
    }

    [Fact]
    public void ASideQuestCanBeLaunchedByItsNumberAndPausesBackgroundLoading()
    {
        StartGame();
        CancellationToken loading = LaunchBootstrapRunner.IoBudgetToken;
        Menus.LoadBattleSceneSideQuest(7);

        Assert.Equal((Battle, GameMode.SideQuest, 7), (SceneNavigator.Destination, ApplicationModel.Mode, ApplicationModel.SelectedSideQuestID));
        Assert.True(loading.IsCancellationRequested);
    }

    [Fact]
    public void TheEndCanBeSeenFromTheMenus()
    {
        StartGame();
        Menus.LoadEndCutsceneScene();
        WaitForScene(SceneNames.END_CUTSCENE_SCENE);
    }

    [Fact]
    public void ASceneThatNeverReportsIsUncoveredAfterFifteenSeconds()
    {
        Host.Scenes.Register(Credits, _ => { });
        StartGame();
        SceneNavigator.GoToScene(Credits, stopMusic: true);

        Run(14);
        Assert.NotNull(LoadingScreenController.Instance);
        Run(2);
        Assert.Null(LoadingScreenController.Instance);
        Assert.Contains("SceneLoaded timeout", Assert.Single(Warnings));
    }

    [Theory]
    [InlineData(Credits)]
    [InlineData(SceneNames.MAP_SCENE)]
    [InlineData(SceneNames.PRIVATE_PVP_INITIALIZER_SCENE)]
    public void ASceneThatFailsIsToldOfAndLeavesThePlayerInTheMenus(string sceneName)
    {
        Host.Scenes.Register(sceneName, _ => throw new InvalidOperationException("Holed"));
        StartGame();
        if (sceneName == SceneNames.MAP_SCENE)
            Menus.GoToLevelsScreen();
        else
            SceneNavigator.GoToScene(sceneName, stopMusic: true);
        Run(2);

        Assert.Contains(TakeErrors(), error => error.Contains("Holed"));
        Assert.True(Player.Sees(LocTableCache.CommonTable.GetString("Loading/Failed")));
        Player.Click("OkButton");
        Player.Click("NewsButton");
    }

    [Fact]
    public void AStartUpThatFailsLeadsBackToTheMenusAtOnce()
    {
        Host.Scenes.Register(Battle, _ => SceneNavigator.WatchStartUp(Battle, FailSoonAsync()).Forget("The battle"));
        StartGame();
        Menus.LoadBattleScene();
        Run(2);

        Assert.Single(TakeErrors());
        Assert.Same(Menus.HomeScreen, Menus.CurrentScreen);

        static async Task FailSoonAsync()
        {
            await Task.Yield();
            throw new InvalidOperationException("Holed");
        }
    }

    [Theory]
    [InlineData("cap notice", "LimitedCapNoticeScreen")]
    [InlineData("failed matchmaking", "HubScreen")]
    [InlineData("coin battle", "HubScreen")]
    [InlineData("online battle", "HubScreen")]
    [InlineData("lost gauntlet", "HubScreen")]
    [InlineData("nothing", "HomeScreen")]
    public void TheMenusOpenWithTheScreenThatTheLastSceneAskedFor(string after, string screen)
    {
        CompleteLevels(3);
        ApplicationModel.ShowPostBattleScreen = after is "cap notice" or "online battle" or "lost gauntlet";
        ApplicationModel.Mode = after switch
        {
            "coin battle" => GameMode.CoinBattle,
            "online battle" => GameMode.PvP_1VS1,
            "lost gauntlet" => GameMode.Gauntlet,
            _ => GameMode.Campaign,
        };
        if (after == "cap notice")
            ScreensSceneGod.SetPendingLimitedCapNotice();
        MatchmakingScreenController.MatchmakingFailed = after == "failed matchmaking";
        MatchmakingScreenController.PendingPostMatchmakingMessage = after == "failed matchmaking" ? "Nobody came." : null;

        StartGame();

        Assert.Equal(screen, Menus.CurrentScreen!.SceneObject.Name);
        Assert.Equal(after == "failed matchmaking", Player.Sees("Nobody came."));
    }

    [Fact]
    public void AVictoryWhoseRewardsWereNeverSeenOpensThePostBattleScreenAtTheNextStart()
    {
        CompleteLevels(3);
        Game.LastBattleResult = new BattleResult(4, WasVictory: true);
        Game.SelectedLevel = 4;
        Game.UnhandledResultMode = GameMode.Campaign;
        DataProvider.SaveGame();

        RestartGame();

        Assert.Same(Menus.PostBattleScreen, Menus.CurrentScreen);
    }

    [Fact]
    public void AStagesStoryIsToldBeforeItsFirstLevelAndNotAgainAtOnce()
    {
        int numOfStories = 0;
        StandInFor(SceneNames.STAGE_INTERSTITIAL_SCENE, () => numOfStories++);
        CompleteLevels(3);
        StartGame();

        Player.Click("ContinueButton");
        Run(1);
        Assert.Equal((1, 4), (numOfStories, Game.SelectedLevel));
        Assert.Null(Menus.CurrentScreen);

        ScreensSceneGod menus = Menus;
        menus.GoToTrashScreen(4);
        Assert.Same(menus.TrashScreen, menus.CurrentScreen);
        Assert.Equal(0, ScreensSceneGod.LevelToShowCutscene);
    }

    [Theory]
    [InlineData("LevelsButton", SceneNames.MAP_SCENE)]
    [InlineData("LoadoutButton", SceneNames.LOADOUT_SCENE)]
    public void AnOverlayOpensWithoutALoadingScreenAndEscapeClosesOnlyIt(string button, string overlay)
    {
        CompleteLevels(3);
        StartGame();
        ScreensSceneGod menus = Menus;

        for (int visit = 0; visit < 2; visit++)
        {
            Player.Click(button);
            Run(0.5f);
            Assert.Equal(overlay, menus.CurrentScreen!.SceneObject.Scene!.Name);
            Assert.False(menus.HomeScreen.SceneObject.IsActive);

            Player.Press(KeyCode.Escape);
            Assert.False(Host.Scenes.FindLoaded(overlay)!.IsVisible);
            Assert.Same(menus.HomeScreen, Menus.CurrentScreen);
        }
    }

    [Fact]
    public void ReloadingTheLoadoutLeavesOneCopyAndThePlayerWhereTheyAre()
    {
        StartGame();
        Menus.GoToSettingsScreen();

        Menus.Overlays.ReloadLoadoutPreloadAsync();
        Menus.Overlays.ReloadLoadoutPreloadAsync();
        Run(1);

        Assert.Single(LoadedScenes, SceneNames.LOADOUT_SCENE);
        Assert.Same(Menus.SettingsScreen, Menus.CurrentScreen);

        Menus.GoToLoadoutScreen();
        Run(1);
        Menus.Overlays.ReloadLoadoutPreloadAsync();
        Run(1);

        Assert.Same(Host.Scenes.FindLoaded(SceneNames.LOADOUT_SCENE), Menus.CurrentScreen!.SceneObject.Scene);
        Player.Press(KeyCode.Escape);
        Assert.Same(Menus.SettingsScreen, Menus.CurrentScreen);
    }

    [Fact]
    public void ASaveThatFailsIsToldOnceAndTheGameGoesOn()
    {
        CompleteLevels(4);
        StartGame();
        Run(1);
        string message = LocTableCache.CommonTable.GetString("SaveFailed");
        DirectoryInfo obstacle = Directory.CreateDirectory(Path.Combine(Host.Folder.Path, "GameModel.iwms.tmp"));

        Game.Coins = 77;
        Assert.False(DataProvider.TrySaveGame());
        Run(1);
        Assert.True(Player.Sees(message));
        Player.Click("OkButton");
        Player.Click("ContinueButton");
        Run(1);
        Assert.False(Player.Sees(message));
        Assert.Equal(5, Game.SelectedLevel);

        Assert.NotEmpty(TakeErrors());
        obstacle.Delete();
        Run(11);
        Assert.Equal(77, DataProvider.ReadSavedGame()!.Coins);
    }

    [Theory]
    [InlineData(9, 6)]
    [InlineData(10, 12)]
    public void AdvancedHintsComeAfterNineLevels(int numOfLevels, int numOfHints)
    {
        CompleteLevels(numOfLevels);
        RandomGenerator.Seed(1);

        string[] hints = [.. Enumerable.Range(0, 300).Select(_ => HintProvider.GetHint()).Distinct()];

        Assert.Equal(numOfHints, hints.Length);
        Assert.DoesNotContain(hints, hint => hint.Contains('{'));
        Assert.Empty(Warnings);
    }
}

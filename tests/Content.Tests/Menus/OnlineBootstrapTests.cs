using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;
using NSubstitute;
using NSubstitute.ExceptionExtensions;

namespace Ironwake.Content.Tests.Menus;

public sealed class OnlineBootstrapTests : MenusFixture
{
    private readonly FakeServer _server = new();

    public OnlineBootstrapTests() => DataProvider.Initialise();

    private static Task Never => new TaskCompletionSource().Task;

    private bool IsSaved => File.Exists(Path.Combine(Host.Folder.Path, "GameModel.iwms"));

    /// <param name="attempts">One letter each: refused, or timed out.</param>
    [Theory]
    [InlineData("", true, 0)]
    [InlineData("t", true, 5)]
    [InlineData("rr", true, 3)]
    [InlineData("rrr", false, 3)]
    [InlineData("ttt", false, 15)]
    public void SigningInIsTriedThreeTimesBehindUsableMenusAndANewGameIsSavedHoweverItEnds(string attempts, bool succeeds, int seconds)
    {
        foreach (char attempt in attempts)
            _server.SignInAnswers.Enqueue(() => attempt == 't' ? Never : Task.FromException(new AuthenticationException(401, "No.")));
        StartGame();
        float start = Host.Clock.RealTime;
        Assert.True(Player.CanClick("PlayButton"));

        RunUntil(() => Menus.OnlineBootstrapAttempted, seconds: 30);

        Assert.Equal(seconds, Host.Clock.RealTime - start, tolerance: 0.4);
        Assert.Equal((succeeds, succeeds), (Menus.OnlineBootstrapSucceeded, Menus.IsOnline));
        Assert.Equal(attempts.Length, Warnings.Count(warning => warning.Contains("attempt")));
        Assert.True(IsSaved);
    }

    [Fact]
    public void ServicesThatNeverStartLeaveNoSpinnerTurning()
    {
        _server.Services.Initialise(default!).ReturnsForAnyArgs(Never);
        StartGame();
        Menus.GotoHubScreen();
        Run(7);
        Assert.True(Player.Shows("LoadingSpinner"));

        Run(2);

        Assert.False(Player.Shows("LoadingSpinner"));
        Assert.False(Player.CanClick("BattleButton") || Player.CanClick("LeaderboardTab"));
        Assert.True(Player.Shows("OfflinePlayOnly") && IsSaved);
    }

    [Theory]
    [InlineData(1, "", true, null, GameMode.PvP_1VS1)]
    [InlineData(8, "", true, null, GameMode.PvP_1VS1)]
    [InlineData(1, "EDITOR", true, null, GameMode.PvP_1VS1)]
    [InlineData(1, "", false, "ServerStatusPanel", GameMode.CoinBattle)]
    [InlineData(1, "999.0", true, "UpdateForPVP", GameMode.Campaign)]
    public void TheOnlineCardFollowsAConfigurationThatComesLate(int seconds, string version, bool takesBattles, string? notice, GameMode mode)
    {
        _server.TakesBattles = false;
        _server.Services.Config.Fetch().Returns(async _ =>
        {
            await Host.Delay(TimeSpan.FromSeconds(seconds));
            (_server.RequiredVersion, _server.TakesBattles) = (version, takesBattles);
            return ConfigOrigin.Remote;
        });
        StartGame();
        Menus.GotoHubScreen();
        Run(0.5f);
        Assert.False(Player.CanClick("BattleButton"));
        Run(seconds + 1);

        Assert.Equal(notice, ((string[])["OfflinePlayOnly", "ServerStatusPanel", "UpdateForPVP"]).SingleOrDefault(Player.Shows));
        Player.Click("BattleButton");
        Assert.Equal(mode, ApplicationModel.Mode);
    }

    [Fact]
    public void WhoeverComesBackToTheMenusIsStillOnlineWhileTheServerIsAskedAgain()
    {
        StartGame();
        Run(1);
        _server.Services.Config.Fetch().Returns(async _ =>
        {
            await Host.Delay(TimeSpan.FromSeconds(3));
            return ConfigOrigin.Remote;
        });
        ScreensSceneGod before = Menus;

        SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
        RunUntil(() => ScreensSceneGod.Instance is { } menus && menus != before && SceneNavigator.Destination is null, seconds: 2);
        Menus.GotoHubScreen();
        Run(0.5f);

        Assert.Equal((false, false, true), (Menus.OnlineBootstrapAttempted, Player.Shows("OfflinePlayOnly"), Player.CanClick("BattleButton")));
    }

    [Fact]
    public void ALinkTakesNoOutdatedGameIntoARankedMatch()
    {
        _server.RequiredVersion = "999.0";
        StartGame();
        Run(1);

        PendingJoinCodeRouter.TrySetRankedLobbyCode("ABCD", "test");
        PendingJoinCodeRouter.ConsumeAsync().Forget("Joining");
        Run(2);

        MessageBox box = LandingSceneGod.Instance!.MessageBox;
        Assert.Equal((true, "The other captains have a newer version. Update to join them."), (box.Panel.IsActive, box.Label.Text));
        Assert.Equal((false, SceneNames.SCREENS_SCENE), (PendingJoinCodeRouter.HasPending, Host.Scenes.Active.Name));
    }

    [Fact]
    public void HomeLeadsFromTheArenasBackToTheHubFirst()
    {
        CompleteLevels(1);
        StartGame();
        Run(1);

        Player.Click("OnlineButton");
        Assert.Same(Menus.HubScreen.ArenaSelectPanel, Menus.HubScreen.CurrentPanel);
        Player.Click("HomeButton");
        Assert.Same(Menus.HubScreen.BattlePanel, Menus.HubScreen.CurrentPanel);
        Player.Click("HomeButton");
        Assert.Same(Menus.HomeScreen, Menus.CurrentScreen);
    }

    [Fact]
    public void ANameThatCouldNotBePublishedIsPublishedAtTheNextStart()
    {
        _server.Services.SignIn.UpdatePlayerName(default!).ReturnsForAnyArgs(
            _ => throw new AuthenticationException(401, "No."),
            async _ =>
            {
                await Host.Delay(TimeSpan.FromSeconds(1));

                // Chosen by the player meanwhile.
                Game.PlayerName = "Nemo";
            },
            _ => Task.CompletedTask);

        StartGame();
        Run(1);
        Assert.Equal(0, Host.Preferences.GetNumber("SETNAME"));
        RestartGame();
        Run(1);

        Assert.Equal(1, Host.Preferences.GetNumber("SETNAME"));
        _server.Services.SignIn.Received(2).UpdatePlayerName("Charlie#CaptainExo000");
        _server.Services.SignIn.Received(1).UpdatePlayerName("Nemo#CaptainExo000");
    }

    [Theory]
    [InlineData(1185, 1)]
    [InlineData(0, 0)]
    public void TheMenusTellTheLeaderboardTheRatingOfWhoeverHasOne(float rating, int times)
    {
        Game.BattleWinScore = rating;
        StartGame();
        Run(1);

        _server.Services.Boards.Received(times).AddScore(LeaderboardPanelScreenController.LeaderboardID, rating);
    }

    [Theory]
    [InlineData(" Ne#mo ", false, "Nemo")]
    [InlineData("Nemo", true, "Charlie")]
    public void ANewNameIsPublishedWithoutItsSeparatorOrTakenBackIfTheServerRefusesIt(string typed, bool isRefused, string name)
    {
        StartGame();
        Run(1);
        if (isRefused)
            _server.Services.SignIn.UpdatePlayerName(default!).ThrowsAsyncForAnyArgs(new RequestFailedException(400, "Rude"));
        Menus.GoToLoadoutScreen(openProfile: true);
        Player.Click("EditNameButton");
        InputNamePopupPanelController popup = Assert.Single(Host.Scenes.FindAll<InputNamePopupPanelController>());

        Player.Type("NameField", " # ");
        Run(0.1f);
        Assert.False(popup.ApplyButton.Enabled);
        Player.Type("NameField", typed);
        Player.Click(popup.ApplyButton.SceneObject.Name);
        Run(0.5f);

        _server.Services.SignIn.Received(1).UpdatePlayerName("Nemo#CaptainExo000");
        Assert.Equal(isRefused ? 1 : 0, TakeErrors().Length);
        Assert.False(popup.SceneObject.IsActive);
        DataProvider.Initialise();
        Assert.Equal(name, Game.PlayerName);
    }

    [Fact]
    public void TheLeaderboardShowsTwentyPlayersAndKeepsThemWhenTheServerFails()
    {
        _server.Services.Boards.Scores(default!).ReturnsForAnyArgs(_ => throw new RequestFailedException(500, "Away"), _ => _server.Scores);
        StartGame();
        Menus.GotoHubScreen();
        Player.Click("LeaderboardTab");
        Assert.False(Player.Shows("NoData"));

        Player.Click("BattleTab");
        Player.Click("LeaderboardTab");
        Player.WaitFor("NoData");

        _server.Scores.AddRange(Enumerable.Range(0, 30).Select(rank => new LeaderboardEntry(rank, "id", $"Tar{rank}#CaptainExo007", 99.9 - rank)));
        Player.Click("ProfileTab");
        Player.Click("BackButton");
        Player.WaitFor("TopPlayer");
        for (int visit = 0; visit < 3; visit++)
        {
            Player.Click("BattleTab");
            Player.Click("LeaderboardTab");
            Assert.Equal(("Tar0", "99"), (Player.TextOf("TopPlayer/Name"), Player.TextOf("TopPlayer/Score")));
            Assert.Equal(19, Menus.HubScreen.LeaderboardPanel.LeaderboardPanelParent.Children.Count);
            Assert.False(Player.Shows("NoData"));
            if (visit == 1)
                _server.Services.Boards.Scores(default!).ThrowsAsyncForAnyArgs(new RequestFailedException(500, "Down"));
        }

        Assert.Contains("[LeaderboardPanel] Failed to load leaderboard: Down", Warnings);
    }

    [Fact]
    public void CloudLoadSaysWhyItChangedNothing()
    {
        TaskCompletionSource signIn = new();
        _server.SignInAnswers.Enqueue(() => signIn.Task);
        StartGame();

        Player.Click("CloudLoadButton");
        Assert.StartsWith("Wait for online sign-in", Player.TextOf("Message"));

        signIn.SetResult();
        Run(4);
        Player.Click("CloudLoadButton");
        Run(1);
        Assert.StartsWith("The cloud holds no game", Player.TextOf("Message"));
        Assert.False(Menus.ProcessingPanel.IsActive);
    }

    [Fact]
    public void QuittingSavesAndWaitsNoLongerThanTwoSecondsForTheCloud()
    {
        CompleteLevels(2);
        StartGame();
        Run(1);
        _server.Services.Save.Put(default!).ReturnsForAnyArgs(Never);
        Game.Coins = 77;

        Player.Click("QuitButton");
        Run(1);
        Assert.False(Host.HasQuit);
        Run(1.2f);
        Assert.True(Host.HasQuit);

        DataProvider.Initialise();
        Assert.Equal(77, Game.Coins);
    }
}

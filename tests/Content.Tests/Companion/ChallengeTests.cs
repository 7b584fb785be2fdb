using Ironwake.Data;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.PvP;
using Ironwake.Scenes;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Companion;

public sealed class ChallengeTests : CompanionFixture
{
    private const string Waiting = "Waiting for your opponent to accept.";

    private static bool IsCovered => DiscordChallengeOverlay.Instance is { IsVisible: true };

    [Theory]
    [InlineData("prompt")]
    [InlineData("link")]
    [InlineData("link at the start")]
    [InlineData("link in a battle")]
    [InlineData("link in a search")]
    public void APlayerWhoAcceptsHostsAndSendsTheCode(string road)
    {
        if (road == "link at the start")
            LaunchWithLink("h:rival");
        StartOnline();
        if (road == "link in a battle")
        {
            StandInFor(SceneNames.BATTLE_SCENE);
            Menus.LoadBattleScene();
            Until(() => ScreensSceneGod.Instance is null && SceneNavigator.Destination is null);
        }
        else if (road == "link in a search")
        {
            Menus.GotoHubScreen();
            Player.Click("BattleButton");
            Player.Click("SearchButton");
            Until(() => MatchmakingScreenController.Instance is { Status: MMStatus.LOOKING_VICTIM });
        }

        if (road == "prompt")
        {
            Challenge("rival", "<b>Rex</b>");
            Assert.True(Player.Sees("<b>Rex</b> challenged you to a private 1v1."));
            Player.Click("YesButton");
        }
        else if (road != "link at the start")
        {
            OpenLink("h:rival");
        }

        Until(() => Bot.Posts.Any() && !IsCovered);
        string code = Player.TextOf("LobbyCode");
        Assert.Equal(
            $$"""POST /api/challenge-invite application/json {"targetPlayerId":"rival","lobbyCode":"{{code}}","challengerName":"Nell","challengerPlayerId":""}""",
            Assert.Single(Bot.Posts));
        Assert.Null(Game.IncomingChallengerPlayerId);
    }

    [Fact]
    public void OnlyAnOpenChallengeFromSomebodyNewIsShown()
    {
        StartOnline();
        Challenge("late", "Late", expiresInS: -1);
        Assert.False(IsCovered);

        Challenge("rival", "");
        Challenge("other", "Other");
        Assert.True(Player.Sees("A player challenged you"));
        Player.Click("NoButton");
        Challenge("rival", "Rex");
        Assert.False(IsCovered);

        DataProvider.SettingsManager.OpenToChallenge = false;
        Challenge("other", "Other");
        OpenLink("h:other");
        Assert.True(Player.Sees("You are not open to Discord challenges."));
        Assert.False(IsCovered || PendingJoinCodeRouter.HasPending);
    }

    [Fact]
    public void AChallengeThatComesWhileTheGameRunsIsShownAtTheNextUploadAndGoesWithItsAnswer()
    {
        StartOnline();
        Pass(11);
        Assert.True(Finish(DataProvider.SaveGameUploadNowAsync()));
        WriteIntoCloudRecord(record => (record.IncomingChallengerPlayerId, record.IncomingChallengerName, record.ChallengeExpiry) = ("rival", "Rex", UnixNow + 300));

        Assert.True(Finish(DataProvider.SaveGameUploadNowAsync()));
        Pass(2);
        Assert.True(Player.Sees("Rex challenged you"));

        Player.Click("NoButton");
        Assert.True(Finish(DataProvider.SaveGameUploadNowAsync()));
        Assert.False(IsCovered);
        Assert.True(string.IsNullOrEmpty(ReadCloudRecord().IncomingChallengerPlayerId));
    }

    [Fact]
    public void AChallengerJoinsTheLobbyWhoseCodeArrivesInTheCloud()
    {
        SendChallenge();
        Assert.Equal(
            $$"""POST /api/challenge-request application/json {"targetPlayerId":"rival","lobbyCode":"","challengerName":"Nell","challengerPlayerId":"{{PlayerId}}"}""",
            Assert.Single(Bot.Posts));

        IOnlineServices rival = SignInAnother();
        Lobby lobby = Finish(rival.Lobbies.Create("Rival's", maxPlayers: 2, isPrivate: true, null, null));
        WriteIntoCloudRecord(record => (record.IncomingChallengeLobbyCode, record.ChallengeExpiry) = (lobby.LobbyCode, UnixNow + 60));

        Until(() => Player.Shows("ConnectingOverlay") && !PendingJoinCodeRouter.HasPending);
        Assert.Equal(PlayerId, Finish(rival.Lobbies.Get(lobby.Id)).Players[^1].Id);
        Assert.False(IsCovered);
    }

    [Fact]
    public void AChallengerWaitsUntilTheyCancel()
    {
        SendChallenge();
        for (int minute = 0; minute < 6; minute++)
            Pass(55);
        Assert.True(Player.Sees(Waiting));

        Player.Click("CancelButton");
        Assert.False(IsCovered);
    }

    [Fact]
    public void AChallengeThatWasNotTakenStaysPending()
    {
        Bot.Failures["/api/challenge-request"] = 1;
        StartOnline();
        OpenLink("p:rival");

        Until(() => Player.Sees("Could not send the challenge. Try again from Battle Hub."));
        Assert.True(PendingJoinCodeRouter.HasPending);
    }

    [Fact]
    public void ALinkToALobbyThatIsGoneIsFollowedOnceAndTheCampaignGoesOn()
    {
        StartOnline();
        Menus.GotoHubScreen();
        Player.Click("ContinueButton");
        Player.WaitFor("Stage2");

        OpenLink("GONE");
        Until(() => Player.Sees("Lobby not found."));
        Pass(0.1f);
        Assert.False(PendingJoinCodeRouter.HasPending);

        Until(() => Player.CanClick("BackButton"));
        Player.Click("BackButton");
        Player.Click("ContinueButton");
        Player.WaitFor("Stage2");
        Player.Click("NextButton");
        Player.WaitFor("StartBattleButton");
    }

    [Fact]
    public void ARivalOnThisMachineSignsInByTheCommandLine()
    {
        CommandLineBootstrap.Parse(["-AuthProfile", "rival"]);
        StartOnline();
        string named = PlayerId;
        ISignIn signIn = OnlineServices.Current.SignIn;

        signIn.SignOut();
        signIn.SwitchProfile("rival");
        Task again = signIn.SignInAnonymously();
        Until(() => again.IsCompletedSuccessfully);

        Assert.Equal(named, PlayerId);
    }

    private void SendChallenge()
    {
        StartOnline();
        OpenLink("p:rival");
        Until(() => Player.Sees(Waiting));
    }

    private void Challenge(string playerId, string name, int expiresInS = 60)
    {
        (Game.IncomingChallengerPlayerId, Game.IncomingChallengerName, Game.ChallengeExpiry) = (playerId, name, UnixNow + expiresInS);
        DiscordChallengeWatcher.Instance!.CheckLocalModel();
        Pass(2);
    }
}

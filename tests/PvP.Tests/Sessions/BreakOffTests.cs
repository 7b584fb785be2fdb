using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Ending;
using Ironwake.Scenes;

namespace Ironwake.PvP.Tests.Sessions;

public sealed class BreakOffTests : MeetingFixture
{
    public enum Stage
    {
        /// <summary>Both are in the lobby, and neither has moved on.</summary>
        InLobby,

        /// <summary>Both have the battle's scene, behind their screens.</summary>
        Loaded,
    }

    [Theory]
    [InlineData(true, Stage.InLobby, "host", LobbyEnded)]
    [InlineData(false, Stage.InLobby, "guest", null)]
    [InlineData(true, Stage.Loaded, "host", EnemyLeft)]
    [InlineData(true, Stage.Loaded, "guest", EnemyLeft)]
    [InlineData(false, Stage.Loaded, "host", EnemyLeft)]
    [InlineData(false, Stage.Loaded, "guest", EnemyLeft)]
    public void WhoeverLeavesBothGetHomeAndTheNextMatchWorks(bool isPrivate, Stage stage, string who, string? otherIsTold)
    {
        (Remote<ScreenlessDevice> leaver, Remote<ScreenlessDevice> other) = who == "host" ? (Host, Guest) : (Guest, Host);
        Reach(isPrivate, stage);

        leaver.Do(_ => MatchmakingExit.Leave(""));
        AssertComesHome(leaver, "");
        if (otherIsTold is null)
        {
            // The leaver's attempt to connect was still under way, and must not start a search of its own.
            Run(5);
            Assert.Single(Assert.Single(ListLobbies()).Players);
            other.Do(_ => MatchmakingExit.Leave(""));
        }

        AssertComesHome(other, otherIsTold ?? "");
        AssertNextMatchWorks(!isPrivate);
    }

    [Theory]
    [InlineData("host")]
    [InlineData("guest")]
    public void WhoIsCutOffBeforeTheBattleIsToldSo(string who)
    {
        (Remote<ScreenlessDevice> victim, Remote<ScreenlessDevice> other) = who == "host" ? (Host, Guest) : (Guest, Host);
        Meet(isPrivate: true);

        CableOf(victim).IsCut = true;
        AssertComesHome(victim, NetworkError);
        AssertComesHome(other, EnemyLeft);

        CableOf(victim).IsCut = false;
        AssertNextMatchWorks(isPrivate: false);
    }

    [Theory]
    [InlineData("host")]
    [InlineData("guest")]
    public void PullingThePlugInABattleWinsNothingAndTearsNothingDown(string who)
    {
        (Remote<ScreenlessDevice> victim, Remote<ScreenlessDevice> other) = who == "host" ? (Host, Guest) : (Guest, Host);
        Meet(isPrivate: false);
        Host.Do(_ => MatchmakingScreens.Close());
        Guest.Do(_ => MatchmakingScreens.Close());

        CableOf(victim).IsCut = true;
        WaitUntil(() => victim.Ask(_ => NetSession.Current!.WasCutOff) && other.Ask(_ => PvPBattleSceneGodTunnel.OpponentQuit));
        Run(5);

        Assert.False(victim.Ask(_ => PvPBattleSceneGodTunnel.OpponentQuit));
        Assert.All([victim, other], player => Assert.Equal("PvPBattleScene", player.Ask(game => game.Host.Scenes.Active.Name)));
    }

    [Fact]
    public void AGuestWhoNeverConnectsDoesNotKeepTheHostForEver()
    {
        string code = OpenLobby(isPrivate: true);
        Join(Guest, isPrivate: true, code);
        Guest.Do(game => game.Screen.IsStuck = true);
        WaitUntil(() => Host.Ask(_ => OnlineDevice.IsHosting));

        Run(ConnectionManager.LongestMatchStartInS);
        AssertComesHome(Host, CouldNotLoad);
        WaitUntil(() => Guest.Ask(game => game.IsHome));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APrivateGuestWhoseHostHangsGoesHomeAndNotIntoAPublicSearch(bool isCutOff)
    {
        Join(Guest, isPrivate: true, OpenLobby(isPrivate: true));
        WaitUntil(() => Host.Ask(_ => OnlineDevice.IsHosting));
        CableOf(Host).IsCut = isCutOff;
        Host.IsFrozen = !isCutOff;

        AssertComesHome(Guest, NoArena);
        if (isCutOff)
        {
            // Who is home first depends on the machine, and a message doesn't stay.
            WaitUntil(() => Host.Ask(game => game.IsHome));
            Host.Do(_ => Assert.Equal(MatchmakingMessages.NetworkError, ScreensSceneGod.Instance!.MessageBox.Label.Text));
        }

        Run(3);
        Assert.Empty(ListLobbies());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GivingUpDuringARequestLeavesNoLobbyBehind(bool isCreating)
    {
        string code = isCreating ? "" : OpenLobby(isPrivate: false);
        Guest.Do(game => game.OpenAsync(isPrivate: true).Forget("Opening"));
        Run(0.1f);

        Task<bool> gotLobby = Guest.Ask(_ => EnterAndGiveUpAsync(isCreating, code));
        WaitUntil(() => gotLobby.IsCompleted);

        Assert.True(gotLobby is { IsCompletedSuccessfully: true, Result: false });
        Assert.Equal(isCreating ? [] : [1], ListLobbies().Select(lobby => lobby.Players.Count));

        static async Task<bool> EnterAndGiveUpAsync(bool isCreating, string code)
        {
            PvPBootManager driver = ScreenlessDevice.Driver;
            Task<Online.Lobby?> entering = isCreating ? driver.CreateLobby("0", isPrivate: false) : driver.JoinLobbyByCode(code);
            await driver.LobbyServiceFacade.EndTracking();
            return await entering is not null || ScreenlessDevice.Lobby is not null;
        }
    }

    [Fact]
    public void WhenTheServerGoesAwayAllGetHomeAndCanPlayOnceItIsBack()
    {
        OpenLobby(isPrivate: false);
        Server.Stop();
        AssertComesHome(Host, NetworkError);

        Guest.Do(game => game.SearchAsync().Forget("Searching"));
        AssertComesHome(Guest, NetworkError);

        Server.Restart();
        Server.MoveClock(TimeSpan.FromMinutes(1));
        AssertNextMatchWorks(isPrivate: false);
    }

    [Fact]
    public void AHostThatCannotStartFailsAtOnce()
    {
        Reach(isPrivate: true, Stage.InLobby);
        CableOf(Host).IsCut = true;
        Host.Do(_ => ScreenlessDevice.Driver.ConnectionManager.StartHostLobby("host"));

        RunUntil(() => Host.Ask(game => game.IsHome), seconds: 1);
        Host.Do(game =>
        {
            Assert.StartsWith("PVP: HOST failed to start", Assert.Single(game.TakeErrors()));
            Assert.Equal(MatchmakingMessages.NetworkError, LandingSceneGod.Instance!.MessageBox.Label.Text);
        });
    }

    [Fact]
    public void ClosingTheGameDeletesItsLobby()
    {
        OpenLobby(isPrivate: false);
        Host.Do(game => game.Host.RequestQuit());
        WaitUntil(() => Host.Ask(game => game.Host.HasQuit));
        Assert.Empty(ListLobbies());
    }

    private void Reach(bool isPrivate, Stage stage)
    {
        string code = OpenLobby(isPrivate);
        Host.Do(game => game.Screen.IsStuck = stage == Stage.InLobby);
        Join(Guest, isPrivate, code);
        if (stage == Stage.Loaded)
            WaitForBattle();
    }

    private void AssertNextMatchWorks(bool isPrivate)
    {
        Assert.Empty(ListLobbies());
        Meet(isPrivate);
    }
}

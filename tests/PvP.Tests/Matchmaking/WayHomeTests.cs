using Ironwake.Data;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP.Tests.Matchmaking;

/// <summary>Every way to break off leads home: to the hub with the right message, with no lobby left, and ready for the next match.</summary>
public sealed class WayHomeTests : MatchmakingFixture
{
    private const string Nothing = "";
    private const string NoPlayers = "No other queued players in your region. Try again later.";
    private const string NoSignal = "The signal didn't get through. Check your connection.";
    private const string Left = "Your opponent has left.";
    private const string Closed = "The host has closed the lobby.";
    private const string NotLoaded = "Could not load the battle arena. Please try again.";
    private const string NoArena = "Could not establish a battle arena. Please try again.";
    private const string NotFound = "Lobby not found. Please check the code and try again.";

    public enum Stage
    {
        /// <summary>The host's lobby is being created.</summary>
        Creating,

        /// <summary>The host waits alone.</summary>
        Waiting,

        /// <summary>The guest's request to join is on its way.</summary>
        Joining,

        /// <summary>The guest is in the lobby, and the host hasn't noticed.</summary>
        InLobby,

        /// <summary>The host has left its menus for the battle's scene, and the guest hasn't connected.</summary>
        Starting,

        /// <summary>Both are in the battle's scene, which isn't ready.</summary>
        Connected,
    }

    public enum Mishap
    {
        HostCancels,
        GuestCancels,
        HostQuits,
        GuestQuits,
        HostIsCutOff,
        GuestIsCutOff,
        ServerGoes,
        LobbyVanishes,
        NothingHappens,
    }

    /// <param name="hostIsTold">Null for a game that has quit, or goes on waiting.</param>
    [Theory]
    [InlineData(true, Stage.Creating, Mishap.HostCancels, Nothing, Nothing)]
    [InlineData(true, Stage.Waiting, Mishap.HostCancels, Nothing, Nothing)]
    [InlineData(true, Stage.Waiting, Mishap.HostQuits, null, Nothing)]
    [InlineData(true, Stage.Waiting, Mishap.LobbyVanishes, NoSignal, Nothing)]
    [InlineData(true, Stage.Joining, Mishap.GuestCancels, null, Nothing)]
    [InlineData(true, Stage.InLobby, Mishap.GuestCancels, null, Nothing)]
    [InlineData(true, Stage.InLobby, Mishap.HostCancels, Nothing, Closed)]
    [InlineData(true, Stage.InLobby, Mishap.HostQuits, null, Closed)]
    [InlineData(true, Stage.InLobby, Mishap.HostIsCutOff, null, NoArena)]
    [InlineData(true, Stage.Starting, Mishap.GuestCancels, Left, Nothing)]
    [InlineData(true, Stage.Starting, Mishap.GuestQuits, Left, null)]
    [InlineData(true, Stage.Starting, Mishap.GuestIsCutOff, NotLoaded, NoArena)]
    [InlineData(true, Stage.Starting, Mishap.ServerGoes, NoSignal, NoArena)]
    [InlineData(true, Stage.Connected, Mishap.HostQuits, null, Left)]
    [InlineData(true, Stage.Connected, Mishap.GuestQuits, Left, null)]
    [InlineData(true, Stage.Connected, Mishap.HostIsCutOff, NoSignal, Left)]
    [InlineData(true, Stage.Connected, Mishap.GuestIsCutOff, Left, NoSignal)]
    [InlineData(false, Stage.Creating, Mishap.HostCancels, Nothing, Nothing)]
    [InlineData(false, Stage.Waiting, Mishap.HostCancels, Nothing, Nothing)]
    [InlineData(false, Stage.Waiting, Mishap.NothingHappens, NoPlayers, Nothing)]
    [InlineData(false, Stage.Waiting, Mishap.HostQuits, null, Nothing)]
    [InlineData(false, Stage.Waiting, Mishap.ServerGoes, NoSignal, Nothing)]
    [InlineData(false, Stage.Joining, Mishap.GuestCancels, null, Nothing)]
    [InlineData(false, Stage.InLobby, Mishap.GuestCancels, null, Nothing)]
    [InlineData(false, Stage.Connected, Mishap.HostQuits, null, Left)]
    [InlineData(false, Stage.Connected, Mishap.GuestIsCutOff, Left, NoSignal)]
    [InlineData(false, Stage.Connected, Mishap.NothingHappens, NotLoaded, Left)]
    public void EveryWayLeadsHome(bool isPrivate, Stage stage, Mishap mishap, string? hostIsTold, string? guestIsTold)
    {
        string? code = Reach(stage, isPrivate);
        Suffer(mishap, isPrivate);

        // Where both clocks run out together, the guest's is let lag.
        Guest.IsFrozen = mishap == Mishap.NothingHappens;
        if (hostIsTold is not null)
            UntilSentHome(Host, hostIsTold);
        Guest.IsFrozen = false;
        if (guestIsTold is not null)
            UntilSentHome(Guest, guestIsTold);

        Remote<MenusDevice> host = mishap == Mishap.HostQuits ? AddThird() : Host;
        Remote<MenusDevice> guest = mishap == Mishap.GuestQuits ? AddThird() : Guest;
        if (hostIsTold is null && host == Host)
        {
            Run(seconds: 4);
            GiveUp(Host, isPrivate);
            UntilHome(Host, Nothing);
        }

        if (mishap == Mishap.ServerGoes)
            Server.Restart();
        if (mishap is Mishap.ServerGoes or Mishap.HostIsCutOff)
            Server.MoveClock(TimeSpan.FromMinutes(6));
        CableOf(host).IsCut = CableOf(guest).IsCut = false;
        Assert.False(IsALobbyLeft(code));
        Meet(host, guest, isPrivate);
    }

    [Fact]
    public void AWrongCodeAndAFullLobbyAreRefusedAndTheMatchGoesOn()
    {
        Remote<MenusDevice> third = AddThird();
        string code = HostPrivately(Host);
        JoinByCode(Guest, " ");
        UntilTold(Guest, "Please enter a lobby code");
        JoinByCode(Guest, "WRONG1");
        UntilTold(Guest, NotFound);

        // From the lobby of a friend whose game hangs.
        string hanging = HostPrivately(third);
        third.IsFrozen = true;
        JoinByCode(Guest, hanging);
        Until(() => Guest.Ask(_ => PvPBootManager.Instance!.LobbyServiceFacade.CurrentNimbusLobby is not null));
        Guest.Do(game => game.Player.Type("LobbyCodeInput", $" {code[..2].ToLowerInvariant()} {code[2..]}"));
        Guest.Do(game => game.Player.Press(KeyCode.Return));
        UntilConnected(Host, Guest);
        third.IsFrozen = false;
        JoinByCode(third, code);
        UntilTold(third, NotFound);
        GiveUp(third, isPrivate: true);
        UntilHome(third, Nothing);

        UntilConnected(Host, Guest);
    }

    [Fact]
    public void AThirdWhoSearchesHostsAMatchOfTheirOwn()
    {
        Remote<MenusDevice> third = AddThird();
        Assert.NotEqual(Meet(Host, Guest, isPrivate: false), HostPublicly(third));

        UntilConnected(Host, Guest);
    }

    [Fact]
    public void AGuestWhoComesAndGoesAndNeverConnectsIsSentAwayForGood()
    {
        string code = HostPublicly(Host);
        string lobby = ListLobbies().Single().Id;
        Come(MMStatus.CONNECTING);
        Run(seconds: 15);
        Guest.Do(game => game.Services.Lobbies.RemovePlayer(lobby, game.Services.SignIn.PlayerId!));
        Until(() => Host.Ask(_ => MatchmakingScreenController.Instance is { Status: MMStatus.LOOKING_VICTIM }));

        Come(MMStatus.CONNECTING);
        Assert.True(Host.Ask(game => game.Player.CanClick("FleeButton")));
        Run(seconds: 15);
        Come(MMStatus.LOOKING_VICTIM);
        Run(seconds: 4);
        Assert.Single(ListLobbies().Single().Players);

        GiveUp(Host, isPrivate: false);
        UntilHome(Host, Nothing);
        Assert.False(IsALobbyLeft(code));

        void Come(MMStatus status)
        {
            Guest.Do(game => game.Services.Lobbies.JoinByCode(code, null).ContinueWith(static refusal => refusal.Exception));
            Until(() => Host.Ask(_ => MatchmakingScreenController.Instance?.Status) == status);
        }
    }

    [Fact]
    public void APlayerWhoTiresOfWaitingFightsTheComputer()
    {
        string code = HostPublicly(Host);
        Click(Host, "VsAIButton");

        Until(() => Host.Ask(_ => ScreensSceneGod.Instance!.CurrentScreen == ScreensSceneGod.Instance.TrashScreen));
        Assert.Equal((GameMode.CoinBattle, Nothing), (Host.Ask(_ => ApplicationModel.Mode), Host.Ask(game => game.TakeMessages())));
        Assert.False(IsALobbyLeft(code));
    }

    [Fact]
    public void ASlowConnectionIsToldAndHostsNothing()
    {
        Host.Do(game => game.Services.LatencyInMs = 181);
        Search(Host);
        Until(() => Host.Ask(game => game.Player.Sees("too slow for multiplayer")));
        Click(Host, "OkButton");

        UntilHome(Host, NoPlayers);
    }

    private static void GiveUp(Remote<MenusDevice> device, bool isPrivate) => Click(device, isPrivate ? "BackButton" : "FleeButton");

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALobbyThatCannotBeCreatedEndsTheSearch(bool isRefused)
    {
        TaskCompletionSource measured = new();
        Task measuring = measured.Task;
        OpenFromHub(Host, "BattleButton");
        Host.Do(game =>
        {
            PointerRouter.Click(game.Player.FindControl("SearchButton")!);
            ArenaSelectPanelScreenController.LatencyCheck = MeasureAfter(measuring);
        });
        Until(() => Host.Ask(_ => MatchmakingScreenController.Instance is { Status: MMStatus.FINDING_LOBBY }));

        if (isRefused)
            Server.Stop();
        Host.Do(game => game.Services.IsHeld = !isRefused);
        measured.SetResult();

        // The game gives up by its own clock, for which nothing real has to happen.
        Run(seconds: isRefused ? 9 : 44);
        Until(() => Host.Ask(_ => MatchScreen.Current is null));
        Host.Do(game => game.Services.IsHeld = false);
        Assert.Equal(isRefused ? 11 : 0, Host.Ask(game => game.Lines.Count(line => line.Contains("EXCEPTION in CreateLobby"))));
        UntilHome(Host, NoArena);

        static async Task<List<RegionResult>> MeasureAfter(Task start)
        {
            await start;
            return [new("local", 20)];
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData(181)]
    public void APlayerTooFarFromEveryRelayDoesNotHost(int? latencyInMs)
    {
        Host.Do(game => game.Services.LatencyInMs = latencyInMs);
        Search(Host);
        if (latencyInMs is not null)
        {
            Until(() => Host.Ask(game => game.Player.Sees("too slow for multiplayer")));
            Host.Do(_ => PointerRouter.Click(MatchScreen.Current!.MessageBox.OkBtn.SceneObject));
        }

        UntilHome(Host, latencyInMs is null ? NoSignal : NoPlayers);
        Assert.False(IsALobbyLeft(code: null));
    }

    private void UntilSentHome(Remote<MenusDevice> device, string message)
    {
        // Nobody says so but the game's own clock, for which nothing real has to happen.
        if (message is NoPlayers or NotLoaded or NoArena)
            Run(seconds: 29);
        UntilHome(device, message);
    }

    private string? Reach(Stage stage, bool isPrivate)
    {
        if (stage == Stage.Connected)
            return Meet(Host, Guest, isPrivate);
        if (stage == Stage.Creating)
        {
            Host.Do(game => game.Services.IsHeld = true);
            OpenFromHub(Host, isPrivate ? ["PrivateMatchButton", "LobbyButton"] : ["BattleButton", "SearchButton"]);
            return null;
        }

        string code = isPrivate ? HostPrivately(Host) : HostPublicly(Host);
        if (stage == Stage.Waiting)
            return code;

        // Before the guest asks, for on a busy machine the host could notice them while they do.
        Host.Do(game => game.WaitForAnswers());
        Host.IsFrozen = stage != Stage.Joining;
        Guest.Do(game => game.Services.IsHeld = stage == Stage.Joining);
        if (isPrivate)
            JoinByCode(Guest, code);
        else
            Search(Guest);
        if (stage == Stage.Joining)
            return code;

        Until(() => Guest.Ask(_ => PvPBootManager.Instance?.LobbyServiceFacade.CurrentNimbusLobby is not null));
        (Host.IsFrozen, Guest.IsFrozen) = (false, true);
        if (stage == Stage.Starting)
            Until(() => Host.Ask(game => game.IsInBattleScene));
        return code;
    }

    /// <summary>A player who cancels does so in the very frame that the stage was reached, where clicking would take several.</summary>
    private void Suffer(Mishap mishap, bool isPrivate)
    {
        Remote<MenusDevice> victim = mishap is Mishap.GuestCancels or Mishap.GuestQuits or Mishap.GuestIsCutOff ? Guest : Host;
        if (mishap is Mishap.HostCancels or Mishap.GuestCancels)
        {
            victim.Do(game =>
            {
                game.Player.WaitUntil(() => MatchScreen.Current is not null, "the screen is open");
                PointerRouter.Click(game.Player.FindControl(isPrivate ? "BackButton" : "FleeButton")!);
                game.Services.IsHeld = false;
            });
            victim.Do(game => game.WaitForAnswers());
        }
        else if (mishap is Mishap.HostQuits or Mishap.GuestQuits)
        {
            victim.IsFrozen = false;
            Quit(victim);
        }
        else if (mishap is Mishap.HostIsCutOff or Mishap.GuestIsCutOff)
        {
            CableOf(victim).IsCut = true;
        }
        else if (mishap == Mishap.ServerGoes)
        {
            Server.Stop();
        }
        else if (mishap == Mishap.LobbyVanishes)
        {
            Host.Do(game => game.Services.Lobbies.Delete(PvPBootManager.Instance!.LocalLobby.LobbyID!));
        }
    }
}

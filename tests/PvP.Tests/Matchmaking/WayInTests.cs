using Ironwake.Content.Layouts;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Network;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.PvP.Battle;
using Ironwake.PvP.Lobbies;
using Ironwake.PvP.Matchplay;
using Ironwake.PvP.Tests.Sessions;
using Ironwake.Scenes;
using Ironwake.Services.Tests;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.PvP.Tests.Matchmaking;

public sealed class WayInTests : MatchmakingFixture
{
    private const string NoCoins = "Not enough coins. The purser has counted twice.";

    private static HullKey PrivateHull => StaticPrefabKeys.Hulls.AllKeys.First(hull => !StaticData.CompetitivePvPAllowedHulls.Contains(hull));

    private static string Hulls => $"{PvPBattleSceneGodClient.Instance!.PlayerCruiser.HullType} {PvPBattleSceneGodClient.Instance.EnemyCruiser.HullType}";

    [Theory]
    [InlineData("search", Map.PracticeWreckyards)]
    [InlineData("code", Map.PracticeWreckyards)]
    [InlineData("link", Map.PracticeWreckyards)]
    [InlineData("ranked link", Map.SanFranciscoFightClub)]
    public void BothStandInTheHostsArenaAndKnowWhoIsWho(string road, Map guestsStake)
    {
        ChooseArena(Host, Map.SanFranciscoFightClub, coins: 1);
        Host.Do(_ => DataProvider.GameModel.PlayerLoadout.Hull = StaticPrefabKeys.Hulls.Cricket);
        Guest.Do(_ => (DataProvider.GameModel.Coins, DataProvider.GameModel.PlayerLoadout.Hull) = (1, StaticPrefabKeys.Hulls.Dozizired));
        Guest.Do(_ => DataProvider.GameModel.PlayerName = "<b>Rex</b>");

        Follow(road, HostFor(road));
        UntilConnected(Host, Guest);
        Run(seconds: 0.5f);

        foreach ((Remote<MenusDevice> device, Team team) in new[] { (Host, Team.LEFT), (Guest, Team.RIGHT) })
        {
            Assert.Equal(team, device.Ask(_ => SynchedServerData.Instance!.GetTeam()));
            Assert.Equal(road is "code" or "link", device.Ask(_ => ArenaSelectPanelScreenController.PrivateMatch));
            Assert.Equal(GameMode.PvP_1VS1, device.Ask(_ => ApplicationModel.Mode));
            Assert.Equal(
                ("San Francisco Fight Club", "host Stowaway Cricket", "<b>Rex</b> Stowaway Dozizired"),
                device.Ask(game => (game.Player.TextOf("ArenaName"), game.Player.TextOf("LeftPlayer"), game.Player.TextOf("RightPlayer"))));
            Assert.True(device.Ask(game => game.Player.Sees("<b>Rex</b>") && !game.Player.Shows("FleeButton") && !game.Player.Shows("BackButton")));
        }

        Assert.Equal((int)guestsStake, Guest.Ask(_ => DataProvider.GameModel.GameMap));
    }

    [Fact]
    public void AllWhoSearchAtTheSameMomentMeet()
    {
        Remote<MenusDevice>[] players = [Host, Guest, AddThird(), OpenHub(AddPlayer("fourth"))];
        foreach (Remote<MenusDevice> player in players)
            OpenFromHub(player, "BattleButton");
        foreach (Remote<MenusDevice> player in players)
            player.Do(game => PointerRouter.Click(game.Player.FindControl("SearchButton")!));

        Until(() => players.All(player => player.Ask(game => game.IsConnected)));

        // Whoever has joined a host that is just moving to an older lobby finds no relay. That is logged, and the search goes on.
        foreach (Remote<MenusDevice> player in players)
            Assert.All(player.Ask(game => game.TakeErrors()), error => Assert.Contains("The join code was not found", error));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheScreensGiveWayToTheRealBattle(bool isPrivate)
    {
        Host.Do(game => GameScenes.Register(game.Host.Scenes));
        Guest.Do(game => GameScenes.Register(game.Host.Scenes));
        Guest.Do(_ => DataProvider.GameModel.PlayerLoadout.Hull = StaticPrefabKeys.Hulls.Raptor);

        Meet(Host, Guest, isPrivate);
        Until(() => Host.Ask(_ => MatchScreen.Current is null) && Guest.Ask(_ => MatchScreen.Current is null));
        Run(seconds: 40);

        Assert.True(Host.Ask(game => game.IsConnected && game.Player.CanClick("MainMenuButton")));
        Assert.True(Guest.Ask(game => game.IsConnected && game.Player.CanClick("MainMenuButton")));
        Assert.Equal("Trident Raptor", Host.Ask(_ => Hulls));
        Assert.Equal("Raptor Trident", Guest.Ask(_ => Hulls));
        Assert.Empty(ListLobbies());
    }

    [Fact]
    public void AHostWhoseGuestNeverComesLeavesTheRealBattleToo()
    {
        Host.Do(game => GameScenes.Register(game.Host.Scenes));
        string code = HostPrivately(Host);
        Guest.Do(game => game.Services.Lobbies.JoinByCode(code, null));
        Until(() => Host.Ask(game => game.IsInBattleScene));
        Run(seconds: 30);

        UntilHome(Host, "Could not load the battle arena. Please try again.");
    }

    [Fact]
    public void AnUnattendedRunQueuesForAPublicBattleWhenItGetsTheWord()
    {
        // The next test's games have the same statics.
        Host.Do(_ =>
        {
            ScreensSceneGod.Instance!.GoToHomeScreen();
            ScreensSceneGod.AutoPublicPvpQueue = true;
            ScreensSceneGod.Instance.GotoHubScreen();
            ScreensSceneGod.AutoPublicPvpQueue = false;
        });
        Run(seconds: 15);
        Assert.True(Host.Ask(_ => MatchScreen.Current is null));

        Host.Do(_ => ScreensSceneGod.AutoPublicPvpGo = true);
        Until(() => Host.Ask(_ => MatchmakingScreenController.Instance is { Status: MMStatus.LOOKING_VICTIM }));
        Host.Do(_ => ScreensSceneGod.AutoPublicPvpGo = false);
    }

    [Fact]
    public void AHostIsFoundOnTheRelayToWhichItsScreenHasMoved()
    {
        HostPublicly(Host);
        string? first = FindRelay();
        Host.Do(_ =>
        {
            // In this state the screen waits without a limit.
            MatchmakingScreenController.Instance!.SetMMStatus(MMStatus.CONNECTING);
            MatchmakingScreenController.Instance.StartRelayRefreshLoop();
        });
        Run(seconds: 50);
        Until(() => FindRelay() is { } relay && relay != first);

        Search(Guest);
        UntilConnected(Host, Guest);

        string? FindRelay() => ListLobbies().SingleOrDefault()?.GetValue(LobbyKeys.RelayJoinCode);
    }

    [Fact]
    public void ALinkTakesNoPrivateHullIntoARankedMatch()
    {
        Guest.Do(_ => DataProvider.GameModel.PlayerLoadout.Hull = PrivateHull);

        Follow("ranked link", HostPublicly(Host));

        UntilTold(Guest, "Your hull cannot be used in competitive matches. Use it in a private battle or change your loadout.");
        Assert.True(Guest.Ask(game => game.IsHome && !PendingJoinCodeRouter.HasPending));
    }

    [Fact]
    public void AChallengeIsNoWayOutOfADefeat()
    {
        foreach (Remote<MenusDevice> device in new[] { Host, Guest })
        {
            ChooseArena(device, Map.SanFranciscoFightClub, coins: 1);
            device.Do(game => GameScenes.Register(game.Host.Scenes));
            device.Do(_ => (DataProvider.GameModel.Coins, DataProvider.GameModel.BattleWinScore) = (1, 1000));
        }

        Meet(Host, Guest, isPrivate: false);
        Until(() => Guest.Ask(_ => MatchScreen.Current is null));
        Guest.Do(_ => DiscordChallengeWatcher.Ensure().HostOrDeferForChallenger("rival"));

        Until(() => Guest.Ask(_ => PrivateMatchmakingController.Instance?.Panel.CurrentLobbyCode is not null));
        Assert.Equal(985, Guest.Ask(_ => DataProvider.GameModel.BattleWinScore));
    }

    [Fact]
    public void ASearchGetsPastLobbiesThatLetNobodyPlay()
    {
        ListFalseLobbies();

        HostPublicly(Guest);

        Assert.DoesNotContain(Guest.Ask(game => game.Lines.ToArray()), line => line.Contains("Attempting to join lobby"));
    }

    [Fact]
    public void ASearchGetsPastAHostWhoNeverAnswersHoweverManyLobbiesTheyOpen()
    {
        ITransport silent = ListSilentLobby().Link;
        Search(Guest);
        for (int tries = 1; tries <= 2; tries++)
        {
            UntilGuestKnocksAt(silent);
            Until(() => CountLines("CONNECTION REJECTED") == tries);
            silent = ListSilentLobby().Link;
        }

        Until(() => Guest.Ask(_ => MatchmakingScreenController.Instance is { Status: MMStatus.LOOKING_VICTIM }));
        Run(seconds: 7);
        Assert.Equal(2, CountLines("Attempting to join lobby"));

        int CountLines(string text) => Guest.Ask(game => game.Lines.Count(line => line.Contains(text)));
    }

    [Fact]
    public void ASearchEndsInTimeThoughAnOlderLobbyKeepsRefusingThePlayer()
    {
        ListLobbyThatRefuses(Guest);

        HostPublicly(Guest);
        Run(seconds: 28);

        UntilHome(Guest, "No other queued players in your region. Try again later.");
        Assert.True(Guest.Ask(game => game.Lines.Count(line => line.Contains("Attempting to join lobby"))) > 1);
    }

    [Fact]
    public void ASearchThatFailedInAnOutageCanBeRepeatedAfterIt()
    {
        Host.Do(game => game.Services.LatencyInMs = null);
        OpenFromHub(Host, "BattleButton");
        Click(Host, "SearchButton");
        UntilHome(Host, "The signal didn't get through. Check your connection.");

        Host.Do(game => game.Services.LatencyInMs = 20);
        Click(Host, "SearchButton");
        Until(() => Host.Ask(_ => MatchmakingScreenController.Instance is { Status: MMStatus.LOOKING_VICTIM }));
    }

    [Fact]
    public void TheCarouselShowsEachFeeAndRefusesWhatCannotBe()
    {
        ChooseArena(Host, Map.MercenaryOne, coins: 49);
        Host.Do(game =>
        {
            Assert.Equal(("50 0", "0 50000"), (game.Player.TextOf("Cost/Amounts"), game.Player.TextOf("Prize/Amounts")));
            Assert.False(game.Player.Shows("NextArenaButton"));
            game.Player.Click("SearchButton");
            Assert.Equal(NoCoins, game.TakeMessages());

            DataProvider.GameModel.PlayerLoadout.Hull = PrivateHull;
        });
        OpenFromHub(Host, "BattleButton");
        Assert.False(Host.Ask(game => game.Player.Shows("SearchButton")));
        Click(Host, "PrivateOnlyMessage");
        Until(() => Host.Ask(_ => ScreensSceneGod.Instance?.CurrentScreen is OverlayScreenController));
    }

    private static void ChooseArena(Remote<MenusDevice> device, Map map, int coins)
    {
        OpenFromHub(device, "BattleButton");
        device.Do(game =>
        {
            DataProvider.GameModel.Coins = coins;
            for (int page = 0; page < (int)map; page++)
            {
                game.Player.Click("NextArenaButton");
                game.Player.Wait(0.4f);
            }
        });
    }

    private static LobbyData With(string relayCode) => new()
    {
        [LobbyKeys.RelayJoinCode] = new DataEntry(relayCode, EntryVisibility.Public),
        [LobbyKeys.Region] = new DataEntry("local", EntryVisibility.Public),
        [LobbyKeys.Latency] = new DataEntry("1", EntryVisibility.Public),
        [LobbyKeys.GameMap] = new DataEntry("0", EntryVisibility.Public),
    };

    /// <summary>Its host stands at a relay of its own, as a host should, and never says a word.</summary>
    private (OnlineClient Host, string Lobby, ITransport Link) ListSilentLobby() => Task.Run(async () =>
    {
        OnlineClient host = await Server.SignIn("silent");
        Lobby lobby = await host.Lobbies.Create("Silent", maxPlayers: 2, isPrivate: false, null, With(""));
        return (host, lobby.Id, await Match.Stand(host, lobby));
    }).GetAwaiter().GetResult();

    /// <summary>The guest's time stands still until the host has heard, so it doesn't run out on a slow machine.</summary>
    private void UntilGuestKnocksAt(ITransport host)
    {
        Until(() => Guest.Ask(_ => OnlineDevice.IsKnocking));
        Task.Run(() => Match.Expect(host, TransportEventKind.Connected)).GetAwaiter().GetResult();
    }

    /// <summary>It is older than what the player will host, and has sent them away before.</summary>
    private void ListLobbyThatRefuses(Remote<MenusDevice> player)
    {
        (OnlineClient host, string lobby, _) = ListSilentLobby();
        player.Do(game => game.Services.Lobbies.JoinById(lobby, null));
        Run(seconds: 0.1f);
        string id = player.Ask(game => game.Services.SignIn.PlayerId!);
        Task.Run(() => host.Lobbies.RemovePlayer(lobby, id)).GetAwaiter().GetResult();
        Server.MoveClock(TimeSpan.FromSeconds(1));
    }

    private void ListFalseLobbies()
    {
        Task.Run(async () =>
        {
            ILobbies lobbies = (await Server.SignIn("trickster")).Lobbies;
            await lobbies.Create("One", maxPlayers: 2, isPrivate: false, null, With("NOSUCH"));
            await Assert.ThrowsAsync<LobbyServiceException>(() => lobbies.Create("Three", maxPlayers: 2, isPrivate: false, null, With("\e[2J")));
        }).GetAwaiter().GetResult();
    }

    private string HostFor(string road)
    {
        if (road is not ("code" or "link"))
            return HostPublicly(Host);

        HostPrivately(Host);
        Click(Host, "CopyCodeButton");
        return Host.Ask(game => game.Host.Window.ClipboardText);
    }

    private void Follow(string road, string code)
    {
        if (road == "search")
        {
            Search(Guest);
        }
        else if (road == "code")
        {
            JoinByCode(Guest, code);
        }
        else
        {
            string link = $"ironwake://join?code={(road == "link" ? "" : "r:")}{code}";
            Guest.Do(game =>
            {
                CommandLineBootstrap.Parse([link]);
                _ = PendingJoinCodeRouter.ConsumeAsync();
            });
        }
    }
}

using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine.Network;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.PvP.Tests;

/// <summary>
/// Both players begin with a rating of 1200, a streak of 2 and 20 coins, in an arena that takes 10 and gives the winner
/// 15. An outcome reads "where rating streak coins", as the saved game has them afterwards.
/// </summary>
public sealed class MatchEndTests : DuelFixture
{
    private const string Won = "results 1215 3 prize";
    private const string Lost = "results 1185 0 10";
    private const string Unchanged = "results 1200 2 20";
    private const float Long = 62;
    private const float Short = 55;
    private const float InTheCountdown = -1;

    public MatchEndTests()
    {
        (Network.DelayInS, Network.JitterInS) = (0.15f, 0.05f);
        foreach (Remote<GameDevice> player in Players)
            player.Do(_ => (Game.BattleWinScore, Game.PvpWinStreak, Game.Coins, Game.Credits) = (1200, 2, 20, 0));
    }

    private static GameModel Game => DataProvider.GameModel;

    private Remote<GameDevice>[] Players => [Host, Guest];

    [Theory]
    [InlineData(Long, "guest sinks", Won, Lost)]
    [InlineData(Long, "host sinks", Lost, Won)]
    [InlineData(Short, "host sinks", Unchanged, Unchanged)]
    [InlineData(Long, "guest quits", Won, "hub 1185 2 10")]
    [InlineData(Long, "host quits", "hub 1185 2 10", Won)]
    [InlineData(Short, "guest quits", Unchanged, "hub 1185 2 20")]
    [InlineData(Long, "host quits, guest quits", "hub 1185 2 10", "hub 1185 2 10")]
    [InlineData(Long, "guest cut", Won, Lost)]
    [InlineData(Long, "host cut", Lost, Won)]
    [InlineData(Long, "host cut, guest cut", Lost, Lost)]
    [InlineData(Short, "host cut", Unchanged, Unchanged)]
    [InlineData(InTheCountdown, "guest cut", "hub 1200 2 20", "hub 1185 2 20")]
    [InlineData(Long, "guest sinks, wait, guest quits, host quits", Won, Lost)]
    [InlineData(Long, "guest sinks, wait, host cut", Won, Lost)]
    [InlineData(Long, "host sinks, wait, guest cut", Lost, Won)]
    [InlineData(Long, "guest sinks, guest cut", Won, Lost)]
    [InlineData(Long, "guest quits, wait, host quits, host sinks", Won, "hub 1185 2 10")]
    [InlineData(Long, "host babbles", Won, Lost)]
    [InlineData(Long, "guest babbles", Won, Lost)]
    public void AMatchHasAtMostOneWinnerAndPaysOnce(float afterS, string events, string host, string guest)
    {
        Begin();
        if (afterS != InTheCountdown)
            Run(afterS);
        foreach (string happening in events.Split(", "))
            Happen(happening);

        Assert.Equal((host, guest), Finish());
    }

    [Fact]
    public void TheResultIsSavedAndPaidBeforeTheLoserHasSunk()
    {
        Begin();
        Run(Long);
        Happen("guest sinks");
        Run(Moment);
        Assert.Equal((Won, Lost), ($"results {Host.Ask(_ => DescribeSave())}", $"results {Guest.Ask(_ => DescribeSave())}"));
    }

    [Theory]
    [InlineData(Map.PracticeWreckyards, false, "results 1200 2 2", "results 1200 2 20")]
    [InlineData(Map.RioBattlesport, true, "results 1200 2 prize", "results 1200 2 10")]
    public void PracticeAndPrivateMatchesPayButAreNotRanked(Map map, bool isPrivate, string winner, string loser)
    {
        foreach (Remote<GameDevice> player in Players)
            player.Do(_ => ArenaSelectPanelScreenController.PrivateMatch = isPrivate);
        Begin(map);
        Run(Long);

        Happen("guest sinks");

        (string host, string guest) = Finish();
        Assert.StartsWith(winner, host);
        Assert.Equal(loser, guest);
    }

    [Fact]
    public void AnOpponentLostWhileTheBattleLoadsCostsNothing()
    {
        Load(Map.RioBattlesport);
        RunUntil(() => Guest.Ask(_ => God is not null), seconds: 5);
        Advance();

        Happen("guest cut");

        Assert.Equal(("hub 1200 2 20", "hub 1200 2 20"), Finish());
    }

    [Theory]
    [InlineData(false, "1185 2 10")]
    [InlineData(true, "1215 3 prize")]
    public void ClosingTheGameIsGivingUpUnlessTheEnemyIsSinking(bool isSinking, string saved)
    {
        Begin();
        Run(Long);
        if (isSinking)
            Happen("host sinks");
        Run(Moment);

        Guest.Do(game => game.Host.RequestQuit());

        Assert.Equal(saved, Guest.Ask(_ => DescribeSave()));
    }

    [Fact]
    public void WhoeverLosesTheLinkCanReadWhyUntilTheResultsCome()
    {
        Begin();
        Run(2);

        Happen("guest cut");
        Run(8);

        Assert.Equal([false, true], Players.Select(player => player.Ask(_ => God.OnlineHud.MessageBox.Panel.IsActive)));
    }

    [Theory]
    [InlineData("host sinks")]
    [InlineData("host quits")]
    public void TheGuestsResultsShowTheHostsHullAndWhatWentDownWithIt(string ending)
    {
        Begin();
        Run(4);
        Host.Do(_ => Build(Left, StaticPrefabKeys.Buildings.ShipTurret));
        Run(Moment);
        if (ending == "host sinks")
            Host.Do(_ => Left.BuildingMonitor.AliveBuildings.First().TakeDamage(float.MaxValue, Right));
        (string hull, long worth) = Host.Ask(_ => (Left.Name, (long)Left.MaxHealth * 2));

        Happen(ending);
        WaitForTheNextScenes();

        Guest.Do(game =>
        {
            DestructionScreen screen = game.Host.Scenes.Active.Find<DestructionScreen>()!;
            Assert.Equal((hull, MoneyFormat.FormatNumber(worth)), (screen.CruiserCard.Description.Text, screen.CruiserCard.DestructionValue.Text));
            Assert.Equal(("Victory", "1"), (screen.ScreenTitle.Text, screen.DestructionCards[^1].NumberOfUnitsDestroyed.Text));
            Assert.Equal(ending == "host sinks" ? PvPBattleSceneGodTunnel.Figures.Total : 1000, Game.LifetimeDestructionScore);
        });
        Assert.Equal(0, Host.Ask(_ => Game.LifetimeDestructionScore));
    }

    [Theory]
    [InlineData(-1, 4)]
    [InlineData(long.MaxValue, 4)]
    [InlineData(100, 3)]
    [InlineData(100, 4, true)]
    public void TheGuestTakesNoFiguresThatCannotBeTrue(long value, int numOfCategories, bool hasHostWon = false)
    {
        Begin();
        Run(2);

        Host.Do(_ => God.Tunnel.CompleteBattle(
            hasHostWon, DestructionTally.Nothing, new DestructionTally([.. Enumerable.Repeat((1L, value), numOfCategories)], 100)));
        Run(Moment);

        Assert.InRange(Guest.Ask(_ => Game.LifetimeDestructionScore), 0, 1000);
        Assert.Equal(0, Guest.Ask(_ => PvPBattleSceneGodTunnel.Figures.Cruiser.Value));
    }

    [Fact]
    public void AHostCannotHandOutRanks()
    {
        Begin();
        Run(2);

        Host.Do(_ => God.Tunnel.CompleteBattle(
            wasPlayerVictory: false, DestructionTally.Nothing, new([(0, 0), (0, 0), (1, MatchFigures.LargestFigure), (0, 0)], TimeInS: 2)));
        Run(Moment);

        Assert.InRange(Guest.Ask(_ => Game.LifetimeDestructionScore), 0, 30_000);
    }

    private static void Sink(Cruiser cruiser) => cruiser.TakeDamage(cruiser.MaxHealth * 10, null);

    private static string DescribeSave()
    {
        DataProvider.Initialise();
        bool hasPrize = Game is { Coins: >= 25 and <= 30, Credits: >= 2000 and < 4000 };
        return $"{Game.BattleWinScore:F0} {Game.PvpWinStreak} {(hasPrize ? "prize" : Game.Coins)}";
    }

    private void Load(Map map)
    {
        LoadBattle(_ =>
        {
            SynchedServerData record = SynchedServerData.Instance!;
            (record.PlayerA.Rating.Value, record.PlayerB.Rating.Value) = (1200, 1200);
            record.PlayerA.CruiserID.Value = (int)HullType.Raptor;
        });

        foreach (Remote<GameDevice> player in Players)
        {
            player.Do(_ => Game.GameMap = (int)map);

            // In the place of the connection's manager.
            player.Do(_ => NetSession.Current!.ClientDisconnected += _ => PvPBattleSceneGodTunnel.OpponentQuit = true);
        }
    }

    private void Begin(Map map = Map.RioBattlesport)
    {
        Load(map);
        RunUntil(() => Players.All(player => player.Ask(_ => God is { IsReady: true })), seconds: 20);
    }

    private void Happen(string happening)
    {
        Remote<GameDevice> player = happening.StartsWith("host") ? Host : Guest;
        bool isHost = player == Host;
        if (happening == "wait")
            Run(2);
        else if (happening.EndsWith("sinks"))
            Host.Do(_ => Sink(isHost ? Left : Right));
        else if (happening.EndsWith("cut"))
            Network.Cut(player.Name);
        else if (happening.EndsWith("babbles"))
            Babble(player, listener: isHost ? Guest : Host);
        else
            player.Do(_ => God.Hud.RightPanel.MainMenuManager.QuitGame());
    }

    private void Babble(Remote<GameDevice> talker, Remote<GameDevice> listener)
    {
        Network.Tamper = (to, message) => to == listener.Name ? [1, byte.MaxValue] : message;
        talker.Do(_ => God.Heckles.SendHeckle(0));
    }

    private void WaitForTheNextScenes()
    {
        RunUntil(
            () => Players.All(player => player.Ask(game =>
                !SceneNavigator.IsReplacingScenes && game.Host.Scenes.Active.Name is SceneNames.PvP_DESTRUCTION_SCENE or SceneNames.SCREENS_SCENE)),
            seconds: 40);
        Run(1);
    }

    /// <summary>The results are opened a second time, and must not pay again.</summary>
    private (string Host, string Guest) Finish()
    {
        WaitForTheNextScenes();
        foreach (Remote<GameDevice> player in Players.Where(ShowsResults))
            player.Do(game => SceneNavigator.GoToScene(SceneNames.PvP_DESTRUCTION_SCENE, stopMusic: true));
        WaitForTheNextScenes();
        Assert.All(Players, player => Assert.False(player.Ask(_ => NetSession.Current is { IsListening: true })));
        return (Describe(Host), Describe(Guest));

        static bool ShowsResults(Remote<GameDevice> player) => player.Ask(game => game.Host.Scenes.Active.Name == SceneNames.PvP_DESTRUCTION_SCENE);

        static string Describe(Remote<GameDevice> player) => $"{(ShowsResults(player) ? "results" : "hub")} {player.Ask(_ => DescribeSave())}";
    }
}

using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Interface.Driving;
using Ironwake.PvP.Battle;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Matchplay;
using Ironwake.PvP.Tests.Sessions;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.PvP.Tests;

/// <summary>From the hub to the results and back, through the real screens, services and relay.</summary>
public sealed class WholeMatchTests : OnlineFixture<OnlineDevice>
{
    public WholeMatchTests()
    {
        foreach (Remote<OnlineDevice> player in Players)
        {
            WaitUntil(() => player.Ask(_ => ScreensSceneGod.Instance is { OnlineBootstrapSucceeded: true, ServerStatus: true }));
            player.Do(_ => (ArenaSelectPanelScreenController.CurrentArenaIndex, DataProvider.GameModel.BattleWinScore) = ((int)Map.OzPenitentiary, 1200));
            player.Do(_ => ScreensSceneGod.Instance!.GotoHubScreen());
        }

        Guest.Do(_ => DataProvider.GameModel.PlayerLoadout.Hull = StaticPrefabKeys.Hulls.Raptor);
    }

    private static PvPBattleSceneGodClient God => PvPBattleSceneGodClient.Instance!;

    private Remote<OnlineDevice>[] Players => [Host, Guest];

    [Fact]
    public void ARankedMatchReachesTheLeaderboardAndAPrivateOneCanFollow()
    {
        Click(Host, "BattleTab", "BattleButton", "SearchButton");
        WaitUntil(() => ListLobbies() is not []);
        Click(Guest, "BattleTab", "BattleButton", "SearchButton");
        WaitForTheBattle();
        Run(61);
        Host.Do(_ => God.EnemyCruiser.TakeDamage(float.MaxValue, null));
        ReturnFromTheResults(winner: Host);
        WaitUntil(() => ReadLeaderboard() is [1215, 1185]);

        Click(Host, "BattleTab", "PrivateMatchButton", "LobbyButton");
        WaitUntil(() => Host.Ask(game => new ScreenDriver(game.Host).Shows("LobbyCode")));
        string code = Host.Ask(game => new ScreenDriver(game.Host).TextOf("LobbyCode"));
        Click(Guest, "BattleTab", "PrivateMatchButton", "JoinTab");
        Guest.Do(game => new ScreenDriver(game.Host).Type("LobbyCodeInput", code));
        Click(Guest, "LobbyButton");
        WaitForTheBattle();
        CableOf(Host).IsCut = true;
        WaitUntil(() => Players.All(player => player.Ask(_ => God is null or { CompletionHandler.IsCompleted: true })));

        Assert.Equal([0, 1], Players.Select(player => player.Ask(_ => PvPBattleSceneGodTunnel.Figures.Cruiser.Count)));
        ReturnFromTheResults(winner: Guest);
    }

    private static void Click(Remote<OnlineDevice> player, params string[] ids) => player.Do(game => Array.ForEach(ids, new ScreenDriver(game.Host).Click));

    private double[] ReadLeaderboard() =>
    [
        .. Task.Run(async () => await (await Server.SignIn("onlooker")).Boards.Scores(LeaderboardPanelScreenController.LeaderboardID))
            .Result.Select(entry => entry.Score),
    ];

    private void WaitForTheBattle()
    {
        WaitUntil(() => Players.All(player => player.Ask(_ => God is { IsStartedPvP: true })));
        Assert.Equal((HullType.Trident, HullType.Raptor), Host.Ask(_ => (God.PlayerCruiser.HullType, God.EnemyCruiser.HullType)));
    }

    private void ReturnFromTheResults(Remote<OnlineDevice> winner)
    {
        WaitUntil(() => Players.All(player => player.Ask(game =>
            game.Host.Scenes.Active.Name == SceneNames.PvP_DESTRUCTION_SCENE && SceneNavigator.Destination is null)));
        Assert.All(Players, player => Assert.Equal(
            player == winner ? "Victory" : "Defeat", player.Ask(game => new ScreenDriver(game.Host).TextOf("Title")), ignoreCase: true));
        Array.ForEach(Players, player => Click(player, "NextButton"));
        WaitUntil(() => Players.All(player => player.Ask(_ => OnlineDevice.IsInMenus && ScreensSceneGod.Instance!.HubScreen.IsRunning)));
    }
}

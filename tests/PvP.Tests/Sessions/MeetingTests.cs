using System.Text;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Lobbies;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils;
using Ironwake.Utils.Debugging;

namespace Ironwake.PvP.Tests.Sessions;

public sealed class MeetingTests : MeetingFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void BothStandInTheBattleAndKnowWhoIsWho(bool isPrivate)
    {
        Host.Do(_ => DataProvider.GameModel.GameMap = 3);
        Guest.Do(_ => (DataProvider.GameModel.PlayerLoadout.Hull, DataProvider.GameModel.BattleWinScore) = (StaticPrefabKeys.Hulls.Raptor, 1234.5f));
        string code = OpenLobby(isPrivate);
        Assert.Equal(isPrivate ? 0 : 1, ListLobbies().Count);

        Join(Guest, isPrivate, $" {code[..2]} {code[2..].ToLowerInvariant()} ");
        WaitForBattle();

        foreach ((Remote<ScreenlessDevice> player, Team team) in new[] { (Host, Team.LEFT), (Guest, Team.RIGHT) })
        {
            player.Do(_ =>
            {
                SynchedServerData record = SynchedServerData.Instance!;
                Assert.Equal((team, Map.UACBattleNight), (record.GetTeam(), record.Map.Value));
                Assert.Equal(("host", "guest"), (record.PlayerA.Name.Value.ToString(), record.PlayerB.Name.Value.ToString()));
                Assert.Equal(((int)HullType.Raptor, 1234.5f), (record.PlayerB.CruiserID.Value, record.PlayerB.Rating.Value));
            });
        }

        // The battle shows, and the host deletes the lobby while the guest still reads it.
        Host.Do(_ => MatchmakingScreens.Close());
        Guest.Do(game => game.Screen.SceneObject.IsActive = false);
        Host.Do(_ => ScreenlessDevice.Driver.ConnectionManager.LeaveLobby());
        Run(ConnectionManager.LongestMatchStartInS + 1);
        Assert.True(Host.Ask(game => game.IsInBattle) && Guest.Ask(game => game.IsInBattle));
    }

    [Fact]
    public void AWaitingHostStaysListedAndCanMoveToAnotherRelay()
    {
        OpenLobby(isPrivate: false);
        string firstRelay = FindRelay()!;
        for (int i = 0; i < 3; i++)
        {
            Server.MoveClock(TimeSpan.FromSeconds(20));
            Run(10);
        }

        Host.Do(_ => MoveAsync().Forget("Moving"));
        WaitUntil(() => Host.Ask(game => game.Lines.Any(line => line.Contains("Server rebound"))));
        WaitUntil(() => FindRelay() is { } relay && relay != firstRelay);

        Join(Guest, isPrivate: false, "");
        WaitForBattle();

        string? FindRelay() => ListLobbies().SingleOrDefault()?.GetValue(LobbyKeys.RelayJoinCode);

        static async Task MoveAsync()
        {
            ScreenlessDevice.Driver.ConnectionManager.ClearCachedRelay();
            await ScreenlessDevice.Driver.ConnectionManager.SetupRelayForMatchmaking("host", forceNew: false);
            await ScreenlessDevice.Driver.ConnectionManager.RebindServerToNewRelay("host");
        }
    }

    [Fact]
    public void AStrangerEntersAListedLobbyWithoutItsCodeAndItsHostSendsThemAway()
    {
        OpenLobby(isPrivate: false);
        Host.Do(game => game.Screen.IsStuck = true);
        Guest.Do(game => EnterAsync(game).Forget("Entering"));
        WaitUntil(() => ListLobbies() is [{ Players.Count: 2 }]);

        Assert.Equal(ListLobbies()[0].Id, Guest.Ask(_ => ApplicationController.Instance!.LobbyListChannel.BufferedMessage.LocalLobbies.Single().LobbyID));
        string guest = Guest.Ask(_ => OnlineServices.Current.SignIn.PlayerId!);
        string host = Host.Ask(_ => OnlineServices.Current.SignIn.PlayerId!);
        Guest.Do(_ => Remove(host));
        Host.Do(_ => Remove(guest));
        WaitUntil(() => ListLobbies() is [{ Players: [{ Id: var left }] }] && left == host);

        static async Task EnterAsync(ScreenlessDevice game)
        {
            await game.OpenAsync(isPrivate: true);
            LobbyServiceFacade lobbies = ScreenlessDevice.Driver.LobbyServiceFacade;
            await lobbies.RetrieveAndPublishLobbyListAsync();
            lobbies.SetRemoteLobby((await lobbies.TryQuickJoinLobbyAsync(filters: null))!);
        }

        static void Remove(string player) =>
            ScreenlessDevice.Driver.LobbyServiceFacade.RemovePlayerFromLobbyAsync(player, ScreenlessDevice.Lobby!.Id).Forget("Removing");
    }

    [Fact]
    public void AWrongCodeAndAFullLobbyRefuseAndDisturbNobody()
    {
        Remote<ScreenlessDevice> third = AddPlayer("third");
        string code = OpenLobby(isPrivate: true);
        Join(Guest, isPrivate: true, code);
        WaitForBattle();

        foreach (string tried in (string[])["NOSUCH", code])
        {
            Join(third, isPrivate: true, tried);
            Assert.True(third.Ask(game => game.Screen.IsRefused));
            third.Do(_ => MatchmakingExit.Leave());
            AssertComesHome(third, "");
        }

        Assert.True(Host.Ask(game => game.IsInBattle && !PvPBattleSceneGodTunnel.OpponentQuit));
    }

    [Fact]
    public void AGuestWhomTheHostRefusesSearchesOnAndHosts()
    {
        Guest.Do(_ => DataProvider.GameModel.PlayerLoadout.Hull = StaticPrefabKeys.Hulls.GetFirstKeyForHullType(HullType.ManOfWarBoss)!);
        OpenLobby(isPrivate: false);
        Host.Do(game => game.Screen.IsStuck = true);
        Join(Guest, isPrivate: false, "");
        WaitUntil(() => Guest.Ask(game => game.Lines.Any(line => line.Contains("CONNECTION REJECTED"))));

        Guest.Do(_ => DataProvider.GameModel.PlayerLoadout.Hull = StaticPrefabKeys.Hulls.Raptor);
        WaitUntil(() => Guest.Ask(_ => OnlineDevice.IsHosting));
        WaitUntil(() => ListLobbies() is [{ Players.Count: 1 }, { Players.Count: 1 }]);
        Assert.Equal(MMStatus.LOOKING_VICTIM, Host.Ask(game => game.Screen.Status));
    }

    [Fact]
    public void TheHostAdmitsOnlyAMemberWithAPayloadThatCanBeTrue()
    {
        string code = OpenLobby(isPrivate: false);
        Host.Do(game => game.Screen.IsStuck = true);
        Guest.Do(game => game.JoinAsync(code).Forget("Joining"));
        Guest.Do(game => game.Screen.IsStuck = true);
        WaitUntil(() => Guest.Ask(_ => ScreenlessDevice.Lobby is not null));
        string member = Guest.Ask(_ => OnlineServices.Current.SignIn.PlayerId!);
        string own = Host.Ask(_ => OnlineServices.Current.SignIn.PlayerId!);
        byte[] honest = Guest.Ask(_ => PayloadJson.Write(ConnectionPayload.OfLocalPlayer(member, "<b>two\nlines") with { PlayerRating = 1e30f, PlayerBodykit = 9999 }));
        byte[] With(string old, string forged) => Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(honest).Replace(old, forged));

        Assert.True(IsAdmitted(member, honest));
        Assert.Equal(("<b>twolines", 1e6f, -1), Host.Ask(_ => SynchedServerData.Instance!.PlayerB is var guest
            ? (guest.Name.Value.ToString(), guest.Rating.Value, guest.Bodykit.Value)
            : default));
        Assert.All([null, "stranger", own], identity => Assert.False(IsAdmitted(identity, honest)));
        Assert.False(IsAdmitted(member, Guest.Ask(_ => PayloadJson.Write(ConnectionPayload.OfLocalPlayer(member, "Rex") with
        {
            PlayerHullID = Enum.GetValues<HullType>().First(hull => PlayerChecks.IsHull(hull) && !PlayerChecks.IsCompetitive(hull)),
        }))));
        Assert.All(
            [
                [], "null"u8.ToArray(), "{}"u8.ToArray(), [0xFF, 0xFE], With("CaptainExo000", "Captain/../x"), With("\"CaptainExo000\"", "null"),
                With("\"playerHullID\":", "\"playerHullID\":9"), With("two", new string('x', PayloadJson.MaxLength)), With("two", "\\ud800"),
                With("1E+30", "1E+300"),
            ],
            (byte[] payload) => Assert.False(IsAdmitted(member, payload), Encoding.UTF8.GetString(payload)));

        Random random = new(1);
        for (int i = 0; i < 2000; i++)
        {
            byte[] mutated = [.. honest];
            mutated[random.Next(mutated.Length)] = (byte)random.Next(256);
            IsAdmitted(member, mutated);
        }
    }

    [Fact]
    public void AGuestLeavesAHostThatBeginsTheBattleAnew()
    {
        Meet(isPrivate: false);
        Run(seconds: 1);

        WaitUntil(() => Host.Ask(_ => NetSession.Current!.Scenes!.Load(SceneNames.PvP_BATTLE_SCENE) == SceneLoadStatus.Started));

        AssertComesHome(Guest, EnemyLeft);
    }

    [Fact]
    public void TheLogsTellOfAMatchAndHoldNoSecret()
    {
        Meet(isPrivate: true);
        string relayKey = Host.Ask(_ => Convert.ToBase64String(ScreenlessDevice.Driver.LocalLobby.CachedRelayAllocation!.Key));

        foreach ((Remote<ScreenlessDevice> player, string step) in new[] { (Host, "Lobby created"), (Guest, "Joined lobby") })
        {
            player.Do(game =>
            {
                string[] files = [File.ReadAllText(DeviceDebugLog.LogFilePath), File.ReadAllText(CursorDebugLog.LogPath)];
                string account = Convert.ToBase64String(File.ReadAllBytes(Directory.GetFiles(Path.GetDirectoryName(DeviceDebugLog.LogFilePath)!, "account-*").Single()));
                Assert.All(files, text => Assert.Contains($"\"message\":\"{step}\"", text));
                foreach (string secret in (string[])[account, OnlineServices.Current.SignIn.AccessToken!, relayKey])
                    Assert.DoesNotContain(secret, string.Concat([.. files, .. game.Lines]));
            });
        }
    }

    private bool IsAdmitted(string? identity, byte[] payload) => Host.Ask(game =>
    {
        ApprovalResponse response = new();
        NetSession.Current!.Approve!(new ApprovalRequest(ClientId: 7, payload, identity), response);
        while (response.Pending)
        {
            game.WaitForAnswers();
            game.Host.MainThread.Pump();
        }

        return response.Approved;
    });
}

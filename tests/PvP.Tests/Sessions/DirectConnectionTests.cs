using System.Net;
using System.Net.Sockets;
using Ironwake.Content.Layouts.Screens;
using Ironwake.Engine;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Engine.Network;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.ConnectionManagement.States;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Matchplay;
using Ironwake.PvP.Matchplay.Client;
using Ironwake.PvP.Matchplay.Server;
using Ironwake.PvP.Matchplay.Shared;
using Ironwake.PvP.Popups;
using Ironwake.Scenes;
using Ironwake.Utils;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>The ways to a battle that need no lobby: a dedicated server, and a host's address.</summary>
public sealed class DirectConnectionTests : DevicesFixture<DirectConnectionTests.DirectDevice>
{
    private const string Loopback = "127.0.0.1";

    [Fact]
    public void TwoPlayersAreSentToADedicatedServerWhichThenStopsAskingForMore()
    {
        int port = FindFreePort();
        Remote<DirectDevice> second = AddDevice("second");
        Host.Do(game => game.ServeAsync(port).Forget("Serving"));
        WaitUntil(() => Host.Ask(_ => SynchedServerData.Instance is not null));

        foreach (Remote<DirectDevice> player in new[] { Guest, second })
        {
            string name = player.Name;
            player.Do(game => game.PlayAsync(name, port).Forget("Playing"));
            WaitUntil(() => player.Ask(game => game.Host.Scenes.Active.Name == SceneNames.PvP_BATTLE_SCENE && SynchedServerData.Instance is not null));
        }

        WaitUntil(() => Guest.Ask(_ => SynchedServerData.Instance!.PlayerB.Name.Value == "second"));
        Assert.Equal((Team.LEFT, Map.UACArena), Guest.Ask(_ => (SynchedServerData.Instance!.GetTeam(), SynchedServerData.Instance.Map.Value)));
        Assert.Equal(Team.RIGHT, second.Ask(_ => SynchedServerData.Instance!.GetTeam()));
        WaitUntil(() => Host.Ask(game => game.Matchmaker.Heard.Contains("delete backfill")));

        second.Do(game => game.Client.Disconnect());
        WaitUntil(() => Host.Ask(game => game.Heard.Contains("second left, 1 stays")));
    }

    [Fact]
    public void OnlyAVouchedLoginTakesThePlaceOfAnOlderOne()
    {
        Remote<DirectDevice> impostor = AddDevice("impostor");
        Host.Do(game => game.ServeAsync(port: null).Forget("Serving"));
        Run(1);
        Guest.Do(game => game.Connect("guest"));
        Run(1);

        impostor.Do(game => game.Connect("guest"));
        Run(1);
        Assert.Equal((true, false), (Guest.Ask(_ => NetSession.Current!.IsConnectedToHost), impostor.Ask(_ => NetSession.Current!.IsConnectedToHost)));

        Host.Do(game => NetSession.Current!.Approve!(new ApprovalRequest(9, PayloadJson.Write(new MatchplayUser { AuthId = "guest" }.Data), "guest"), new()));
        Run(1);
        Assert.Equal((false, MatchplayConnectStatus.LoggedInAgain), Guest.Ask(game =>
            (NetSession.Current!.IsConnectedToHost, game.Client.NetworkClient.DisconnectReason.Reason)));
    }

    [Theory]
    [InlineData(null, MatchmakerPollingResult.TicketCreationError)]
    [InlineData(AssignmentStatus.Found, MatchmakerPollingResult.MatchAssignmentError)]
    [InlineData(AssignmentStatus.Timeout, MatchmakerPollingResult.MatchAssignmentError)]
    [InlineData(AssignmentStatus.InProgress, MatchmakerPollingResult.TicketCancellationError)]
    public void AMatchmakerWithoutAServerEndsTheWait(AssignmentStatus? status, MatchmakerPollingResult expected)
    {
        Guest.Do(game => game.AskMatchmakerAsync(status).Forget("Asking"));
        Run(2);
        Guest.Do(game => game.Client.CancelMatchmaking());
        Run(2);
        Assert.Equal([expected.ToString()], Guest.Ask(game => game.Heard));
    }

    [Fact]
    public void AGuestReachesAHostsAddressAndCanReconnect()
    {
        ushort port = (ushort)FindFreePort();
        Host.Do(_ => DirectDevice.Connections.StartHostIp("host", Loopback, port));
        Host.Do(_ => SessionPlayerData.Store.Set(2, new SessionPlayerData(2, "remembered", default)));
        Guest.Do(_ => DirectDevice.Connections.StartClientIp("guest", Loopback, port));
        WaitUntil(() => Guest.Ask(_ => DirectDevice.Connections.CurrentState is ClientConnectedState));

        Guest.Do(game =>
        {
            ApplicationController.Instance!.ReconnectChannel.Subscribe(message => game.Heard.Add($"{message.CurrentAttempt}/{message.MaxAttempt}"));
            NetSession.Current!.Shutdown();
        });
        WaitUntil(() => Host.Ask(_ => NetSession.Current!.ConnectedClients.Count == 1));
        Guest.Do(_ => DirectDevice.Connections.ChangeState(DirectDevice.Connections.ClientReconnecting));
        WaitUntil(() => Guest.Ask(_ => ClientIronwakeLoadingScreen.GetPlayerName(2) == "remembered"));
        Assert.Equal(["0/2", "2/2"], Guest.Ask(game => game.Heard));

        Host.Do(_ => DirectDevice.Connections.RequestShutdown());
        WaitUntil(() => Guest.Ask(_ => NetSession.Current!.DisconnectReason == nameof(ConnectStatus.HostEndedSession)));
    }

    [Fact]
    public void ADedicatedServerNamesItsPlayersAndAClientKnowsThem()
    {
        foreach (Remote<DirectDevice> player in new[] { Host, Guest })
        {
            player.Do(game => game.Host.Assets.RegisterTemplate("player", () =>
                new SceneObject("player").AddComponent<NetObject>().SceneObject.AddComponent(new Matchplayer()).SceneObject));
        }

        Host.Do(game => game.StartBareSession(isHost: true).Config.PlayerTemplate = "player");
        Guest.Do(game => game.StartBareSession(isHost: false));
        Run(0.5f);
        Guest.Do(game => MatchplayNetworkMessenger.RegisterListener(
            NetworkMessage.LocalClientConnected, (_, reader) => game.Heard.Add($"{reader.Read<MatchplayConnectStatus>()}")));
        Host.Do(game => game.NamePlayersAsync("Rex").Forget("Naming"));
        Run(0.5f);

        Guest.Do(game =>
        {
            using ClientGameManager client = new();
            client.MatchPlayerSpawned += player => game.Heard.Add($"{player.PlayerName.Value} came");
            client.MatchPlayerDespawned += player => game.Heard.Add($"{player.PlayerName.Value} went");
            Matchplayer rex = Assert.Single(game.Host.Scenes.FindAll<Matchplayer>());
            client.AddMatchPlayer(rex);
            client.RemoveMatchPlayer(rex);

            client.SetGameMap(Map.RioBattlesport);
            client.SetGameMode(GameMode.Gambling);
            client.SetGameQueue(GameQueue.Competitive);
            GameInfo wish = client.User.Data.UserGamePreferences;
            Assert.Equal((Map.RioBattlesport, GameMode.Gambling, GameQueue.Competitive), (wish.Map, wish.GameMode, GameInfo.ToGameQueue(wish.ToMultiplayQueue())));

            client.ToMainMenu();
            Assert.Equal(SceneNames.SCREENS_SCENE, SceneNavigator.Destination);
            client.ExitGame();
        });
        Assert.Equal(["Success", "Rex came", "Rex went"], Guest.Ask(game => game.Heard));
        RunUntil(() => Guest.Ask(game => game.Host.HasQuit), seconds: 1);
        Assert.Equal(["Rex spawned"], Host.Ask(game => game.Heard));
    }

    [Fact]
    public void APoolServesTheSessionWhileItIsSpawned()
    {
        foreach (Remote<DirectDevice> player in new[] { Host, Guest })
            player.Do(game => game.PlacePoolInBattle());
        Host.Do(game => game.StartBareSession(isHost: true).Scenes!.Load(SceneNames.PvP_BATTLE_SCENE));
        Guest.Do(game => game.StartBareSession(isHost: false));
        Run(0.5f);

        for (int round = 0; round < 2; round++)
        {
            Host.Do(_ =>
            {
                NetObject[] taken = [.. Enumerable.Range(0, 4).Select(_ => NetSession.Current!.Config.Templates.Create("pooled")!)];
                Array.ForEach(taken, thing => thing.Spawn(destroyWithScene: true));
                Array.ForEach(taken, thing => thing.Despawn());
            });
            Run(0.5f);
        }

        Assert.All([Host, Guest], player => Assert.Equal(4, player.Ask(game => game.Host.Scenes.Active.Roots.Count(root => root is { Name: "pooled", IsActive: false }))));
    }

    [Fact]
    public void TheLoadingScreenShowsWhoIsWaitedFor()
    {
        Host.Do(game => game.StartBareSession(isHost: true));
        Host.Do(game => SessionLayout.AddLoadingScreen(game.Host.Scenes.Active));
        Guest.Do(game => game.StartBareSession(isHost: false));
        Run(0.5f);

        Host.Do(_ => NetSession.Current!.Scenes!.Load(SceneNames.PvP_BATTLE_SCENE));
        foreach (bool isWaitedFor in (bool[])[true, false])
        {
            Guest.IsFrozen = isWaitedFor;
            Run(0.5f);
            Assert.Equal(isWaitedFor, Host.Ask(game => new ScreenDriver(game.Host).Shows("Progress")));
        }
    }

    private static int FindFreePort()
    {
        using TcpListener listener = new(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    public sealed class DirectDevice : GameDevice
    {
        public DirectDevice()
        {
            Host.Scenes.Register(SceneNames.PvP_BATTLE_SCENE, _ => { });
            Host.Scenes.Register(SceneNames.SCREENS_SCENE, _ => { });
        }

        public static ConnectionManager Connections
        {
            get
            {
                if (ApplicationController.Instance is null)
                    SessionLayout.AddTo(GameHost.Current.Scenes.Active);
                ApplicationController.Instance!.InitialiseServices();
                return PvPBootManager.Instance!.ConnectionManager;
            }
        }

        public List<string> Heard { get; } = [];

        public StandInMatchmaker Matchmaker { get; } = new(new ServerAssignment(AssignmentStatus.Failed));

        public ClientGameManager Client { get; private set; } = null!;

        private NetSession Session => NetSession.Current ?? Host.Assets.Load<Template>(IWNetworkManager.ObjectName).Instantiate().GetRequiredComponent<NetSession>();

        /// <param name="port">None for the test's queues, which vouch for their ends.</param>
        public async Task ServeAsync(int? port)
        {
            _ = new ApplicationData(["-ip", "-port", $"{port ?? 0}"]);
            GameInfo match = new() { Map = Map.UACArena };
            MatchplayNetworkServer server = new(Session);
            MatchplayBackfiller backfiller = new(Matchmaker, Loopback, match.ToMultiplayQueue(), new MatchProperties([], [[]]), match.MaxUsers);
            server.OnPlayerJoined += backfiller.AddPlayerToMatch;
            server.OnPlayerLeft += user => Heard.Add($"{user.UserName} left, {backfiller.RemovePlayerFromMatch(user.UserAuthId)} stays");
            Assert.True(port is null ? server.OpenConnection(Transport) : server.OpenConnection(ApplicationData.IP, ApplicationData.Port, match));
            await backfiller.BeginBackfilling();
            await server.ConfigureServer(match);
        }

        public async Task PlayAsync(string name, int port)
        {
            CreateClient(new StandInMatchmaker(new ServerAssignment(AssignmentStatus.Found, Ip: Loopback, Port: port))).User.Name = name;
            MatchmakingResult found = await Client.GetMatchAsyncInLobby();
            Client.NetworkClient.StartClient(new AddressTransport(found.Ip!, found.Port), Client.User.Data);
        }

        public void Connect(string claimedId)
        {
            CreateClient(matchmaker: null).User.AuthId = claimedId;
            Client.NetworkClient.StartClient(Transport, Client.User.Data);
        }

        public async Task AskMatchmakerAsync(AssignmentStatus? status) =>
            Heard.Add((await CreateClient(status is { } given ? new StandInMatchmaker(new ServerAssignment(given)) : null).GetMatchAsyncInLobby()).Result.ToString());

        /// <summary>Then tells all players that they are in.</summary>
        public async Task NamePlayersAsync(string name)
        {
            MatchplayNetworkServer server = new(Session);
            server.OnServerPlayerSpawned += player => Heard.Add($"{player.PlayerName.Value} spawned");
            await server.SetupPlayerPrefab(Session.ConnectedClients[^1], name);
            NetWriter writer = new();
            writer.Write(MatchplayConnectStatus.Success);
            MatchplayNetworkMessenger.SendMessageToAll(NetworkMessage.LocalClientConnected, writer);
        }

        public void PlacePoolInBattle()
        {
            Template pooled = Host.Assets.RegisterTemplate("pooled", () => new SceneObject("pooled").AddComponent<NetObject>().SceneObject);
            Host.Scenes.Register(SceneNames.PvP_BATTLE_SCENE, scene =>
                scene.Create("Pool").AddComponent<NetObject>().SceneObject.AddComponent(new NetworkObjectPool { PooledPrefabsList = [new(pooled, PrewarmCount: 3)] }));
        }

        private ClientGameManager CreateClient(IMatchmaker? matchmaker)
        {
            Assert.NotNull(Session);
            return Client = new ClientGameManager(matchmaker: matchmaker);
        }
    }
}

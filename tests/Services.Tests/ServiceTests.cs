using System.Net;
using Ironwake.Engine.Storage;
using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.Services.Hosting;

namespace Ironwake.Services.Tests;

/// <summary>Accounts, saves, books, boards and configuration, through the real client.</summary>
public sealed class ServiceTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task AProfileStaysTheSamePlayerWhateverHappensToTheServer()
    {
        OnlineClient client = await _server.SignIn();
        string? id = client.SignIn.PlayerId;
        await client.Save.Put(new Dictionary<string, string> { ["a"] = "\"ü\" ⚓", ["b"] = "2" });
        await client.Save.Delete("b");

        _server.Restart();
        _server.MoveClock(TimeSpan.FromDays(1));
        Assert.Equal(new Dictionary<string, string> { ["a"] = "\"ü\" ⚓" }, await client.Save.Load(["a", "b"]));

        _server.Restart(losesData: true);
        Assert.Empty(await client.Save.Keys());
        Assert.Equal(id, client.SignIn.PlayerId);

        client.SignIn.SignOut();
        await Assert.ThrowsAsync<AuthenticationException>(client.Save.Keys);
        client.SignIn.SwitchProfile("../b");
        await client.SignIn.SignInAnonymously();
        Assert.NotEqual(id, client.SignIn.PlayerId);
    }

    [Fact]
    public async Task ALateRefusalOfTheFormerPlayerDoesNotSignTheNextOneOut()
    {
        (TaskCompletionSource held, int numOfRequests) = (new(), 0);
        PersistentFolder folder = new(Directory.CreateDirectory(Path.Combine(_server.Options.DataFolder, "client")).FullName);
        using OnlineClient client = new(_server.Address, folder, "former", () => ++numOfRequests == 3 ? held.Task : Task.CompletedTask);
        await client.SignIn.SignInAnonymously();
        _server.MoveClock(TimeSpan.FromDays(1));
        Task asking = client.Save.Keys();
        SpinWait.SpinUntil(() => numOfRequests == 3);

        // Its token is about to be renewed, which will fail.
        string account = Directory.GetFiles(folder.Path, "account-*").Single();
        File.Delete(account);
        Directory.CreateDirectory(account);
        client.SignIn.SignOut();
        client.SignIn.SwitchProfile("next");
        await client.SignIn.SignInAnonymously();

        held.SetResult();
        await Assert.ThrowsAsync<AuthenticationException>(() => asking);
        Assert.True(client.SignIn.IsSignedIn);
    }

    [Fact]
    public async Task AFullDiskLeavesNoHalfAccount()
    {
        const string FullDisk = "/dev/full";
        if (!File.Exists(FullDisk))
            return;

        PersistentFolder folder = new(Path.Combine(_server.Options.DataFolder, "client"));
        using OnlineClient client = new(_server.Address, folder, "full");
        await client.SignIn.SignInAnonymously();
        client.SignIn.SignOut();
        string account = Directory.GetFiles(folder.Path, "account-*").Single();
        File.Delete(account);
        File.CreateSymbolicLink(account + SafeFile.TemporaryEnding, FullDisk);

        await Assert.ThrowsAsync<AuthenticationException>(client.SignIn.SignInAnonymously);
        Assert.False(File.Exists(account));
    }

    [Fact]
    public async Task ABoardKeepsTheLatestScoreUnderTheNameThatWasPublishedBeforeTheSignIn()
    {
        OnlineClient early = _server.CreateClient("early");
        Task naming = early.SignIn.UpdatePlayerName("Nell'); --#CaptainExo007");
        await early.SignIn.SignInAnonymously();
        await naming;
        await early.Boards.AddScore("duels", 900);
        await early.Boards.AddScore("duels", 400.5);
        OnlineClient other = await _server.SignIn();
        await other.Boards.AddScore("duels", 500);

        Assert.Equal(
            [new(0, other.SignIn.PlayerId!, "", 500), new LeaderboardEntry(1, early.SignIn.PlayerId!, "Nell'); --#CaptainExo007", 400.5)],
            await other.Boards.Scores("duels"));
    }

    [Fact]
    public async Task AnItemIsSoldOnceAndNeverOnCredit()
    {
        IEconomy economy = (await _server.SignIn()).Economy;
        await economy.SetBalance("COIN", 60);
        Task[] purchases = [.. Enumerable.Range(0, 12).Select(attempt => economy.Buy($"BUY_HECKLE{attempt / 2:000}"))];
        await Assert.ThrowsAsync<EconomyException>(() => Task.WhenAll(purchases));

        Assert.Equal(4, purchases.Count(purchase => purchase.IsCompletedSuccessfully));
        Assert.Equal(4, (await economy.Inventory()).Count);
        Assert.Equal([new("COIN", 0), new Balance("CREDIT", 0)], await economy.Balances());
        Assert.DoesNotMatch("already|owned|maximum amount", (await Assert.ThrowsAsync<EconomyException>(() => economy.Buy("BUY_BODYKIT001"))).Message);
        Assert.Equal(404, (await Assert.ThrowsAsync<EconomyException>(() => economy.Buy("BUY_MOON"))).ErrorCode);
    }

    [Fact]
    public async Task TheOperatorsFilesReplaceTheDefaultsAndOutlastTheServer()
    {
        OnlineClient client = await _server.SignIn();
        Assert.True(client.Config.Flag("PVP_SERVER_AVAILABLE", false));
        string folder = Directory.CreateDirectory(Path.Combine(_server.Options.DataFolder, "configuration")).FullName;
        File.WriteAllText(Path.Combine(folder, "PVP_SERVER_AVAILABLE.json"), "false\n");
        File.WriteAllText(Path.Combine(folder, "CURRENT_VERSION.json"), "{ broken");
        Assert.Equal(ConfigOrigin.Remote, await client.Config.Fetch());
        Assert.Equal("", client.Config.Text("CURRENT_VERSION", "none"));

        _server.Stop();
        OnlineClient later = _server.CreateClient();
        await later.Initialise("production");
        Assert.False(later.Config.Flag("PVP_SERVER_AVAILABLE", true));
        Assert.Equal(ConfigOrigin.Cached, await client.Config.Fetch());
        Assert.False(await client.Probe(TestServer.Patience));
    }

    [Fact]
    public async Task AUsersGamesShareServicesThatOutlastTheFirstOneAndNobodyElses()
    {
        // A socket's path must be short, and on Windows and on a Mac the one to the temporary folder is long.
        PersistentFolder folder = new(Path.GetDirectoryName(_server.Options.DataFolder)!);
        using EmbeddedServices first = Embed("first", "user"), second = Embed("second", "user"), strangers = Embed("strangers", "other user");
        Dictionary<string, string> save = new() { ["a"] = "1" };
        using OnlineClient client = new(second.Address, folder, prepareServer: second.EnsureStarted);
        using OnlineClient stranger = new(strangers.Address, folder, prepareServer: strangers.EnsureStarted);
        await first.EnsureStarted();
        await client.SignIn.SignInAnonymously();
        await client.Save.Put(save);
        await stranger.SignIn.SignInAnonymously();
        Assert.Empty(await stranger.Save.Keys());
        Assert.False(Directory.Exists(folder.PathOf("second")));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(folder.PathOf("user")));

        using OnlineClient rival = new(first.Address, folder, "rival", first.EnsureStarted);
        await rival.SignIn.SignInAnonymously();
        Match match = await Match.Arrange(client, rival);
        await match.Connect();
        await match.AssertCarries();

        first.Dispose();
        using CancellationTokenSource patience = new(TestServer.Patience);
        while (!await client.Probe(TestServer.Patience))
            await Task.Delay(50, patience.Token);
        await client.Save.Put(save);
        Assert.True(Directory.Exists(folder.PathOf("second")));

        EmbeddedServices Embed(string data, string user) => new(() => new ServicesOptions { DataFolder = folder.PathOf(data) }, folder.PathOf(user));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task ServersThatShareADatabaseKnowAPlayerByOneAccount(bool isOfAnEarlierVersion)
    {
        using TestServer server = new(scheme: "https"), other = new(_ => server.Options, "https");
        PersistentFolder folder = new(server.Options.DataFolder);
        if (isOfAnEarlierVersion)
        {
            // It went by the address alone, as it still does for a server with a certificate of the operator's.
            using OnlineClient early = new(ServerAddress.Parse($"{server.Address.Uri}"), folder);
            await Assert.ThrowsAsync<RequestFailedException>(early.SignIn.SignInAnonymously);
        }

        using OnlineClient here = new(server.Address, folder), there = new(other.Address, folder);
        await here.SignIn.SignInAnonymously();
        await there.SignIn.SignInAnonymously();
        Assert.Equal(here.SignIn.PlayerId, there.SignIn.PlayerId);
        Assert.Single(Directory.GetFiles(folder.Path, "account-*"));
    }

    /// <remarks>On SQLite they share a file.</remarks>
    [Fact]
    public async Task TwoServersThatShareADatabaseAnswerEachOthersPlayers()
    {
        using TestServer other = new(_ => _server.Options);
        OnlineClient host = await _server.SignIn();
        await host.Save.Put(new Dictionary<string, string> { ["a"] = "1" });
        (HttpResponseMessage response, string body) = await TrustTests.Post(other, "/v1/saves/keys", "{}", host.SignIn.AccessToken);
        Assert.Equal((HttpStatusCode.OK, """["a"]"""), (response.StatusCode, body));

        Match match = await Match.Arrange(host, await other.SignIn());
        Assert.Equal(_server.Address.Uri.Port, match.GuestSeat.ServerEndpoints[0].Port);
        await match.Connect();
        await match.AssertCarries();

        Lobby lobby = await host.Lobbies.Create("Rush", 2, isPrivate: false, null, null);
        List<OnlineClient> rivals = [];
        for (int i = 0; i < 8; i++)
            rivals.Add(await (i % 2 == 0 ? _server : other).SignIn($"rival {i}"));
        Task[] joins = [.. rivals.Select(rival => rival.Lobbies.JoinById(lobby.Id, null))];
        await Assert.ThrowsAsync<LobbyServiceException>(() => Task.WhenAll(joins));
        Assert.Equal(1, joins.Count(join => join.IsCompletedSuccessfully));
    }
}

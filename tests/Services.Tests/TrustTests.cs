using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using Ironwake.Engine.Network;
using Ironwake.Engine.Storage;
using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.Online.Protocol;
using Ironwake.Services.Hosting;

namespace Ironwake.Services.Tests;

/// <summary>Nobody gets in.</summary>
public sealed class TrustTests : IDisposable
{
    private static readonly HttpClient Http = new();

    private static readonly string[] Paths =
        [.. typeof(Routes).GetProperties().Select(route => route.GetValue(null)!).Select(route => (string)route.GetType().GetProperty("Path")!.GetValue(route)!)];

    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task NothingAnswersWithoutAValidToken()
    {
        using TestServer foreign = new();
        string expired = (await _server.SignIn()).SignIn.AccessToken!;
        _server.MoveClock(TimeSpan.FromDays(1));
        OnlineClient player = await _server.SignIn();
        string valid = player.SignIn.AccessToken!;
        string?[] tokens =
        [
            null, player.SignIn.PlayerId, expired, (await foreign.SignIn()).SignIn.AccessToken,
            valid[..60] + (valid[60] == 'A' ? 'B' : 'A') + valid[61..],
        ];

        foreach (string path in Paths.Except([Routes.SignIn.Path]).Append(Routes.RelaySocket + Guid.NewGuid()))
        {
            foreach (string? token in tokens)
                Assert.Equal((path, HttpStatusCode.Unauthorized), (path, (await Post(_server, path, "{}", token)).Response.StatusCode));
        }

        Assert.True(await _server.CreateClient().Probe(TestServer.Patience));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AnotherPlayersIdsOpenNothing(bool isPrivate)
    {
        OnlineClient host = await _server.SignIn("host"), guest = await _server.SignIn("guest"), stranger = await _server.SignIn("stranger");
        await host.Save.Put(new Dictionary<string, string> { ["GameModel"] = "mine" });
        await host.Economy.SetBalance("COIN", 5);
        Match match = await Match.Arrange(host, guest, isPrivate);
        (string id, string hostId) = (match.Lobby.Id, host.SignIn.PlayerId!);
        LobbyData forged = new() { ["Secret"] = new("forged") };
        await match.Connect();

        foreach (OnlineClient other in (OnlineClient[])[guest, stranger])
        {
            Func<Task>[] attempts =
            [
                () => other.Lobbies.Update(id, forged, isPrivate: !isPrivate),
                () => other.Lobbies.UpdatePlayer(id, hostId, forged, "x", "y"),
                () => other.Lobbies.RemovePlayer(id, hostId),
                () => other.Lobbies.Delete(id),
                () => other.Lobbies.Ping(id),
                () => other.Relay.JoinCode(match.HostSeat.AllocationId),
                () => stranger.Lobbies.Reconnect(id),
                () => stranger.Lobbies.UpdatePlayer(id, stranger.SignIn.PlayerId!, forged, null, null),
            ];
            foreach (Func<Task> attempt in attempts)
                await Assert.ThrowsAnyAsync<RequestFailedException>(attempt);

            await AssertShutOut(Match.CreateLink(other, match.HostSeat));
            Assert.Empty(await other.Save.Load(["GameModel", $"{hostId}/GameModel"]));
            await other.Save.Delete("GameModel");
            await Post(_server, Routes.SetBalance.Path, $$"""{ "playerId": "{{hostId}}", "currencyId": "COIN", "amount": 0 }""", other.SignIn.AccessToken);
        }

        Assert.Equal(15009, (await Assert.ThrowsAsync<RelayServiceException>(() => stranger.Relay.Join(match.JoinCode))).ErrorCode);
        await AssertShutOut(Match.CreateLink(stranger, match.GuestSeat));
        await AssertShutOut(Match.CreateLink(host, match.HostSeat with { Key = new byte[32] }));
        string seen = (await Post(_server, Routes.GetLobby.Path, $$"""{ "name": "{{id}}" }""", stranger.SignIn.AccessToken)).Body;
        Assert.DoesNotMatch($"for members|{match.Lobby.LobbyCode}" + (isPrivate ? "|Duel" : ""), seen);

        Assert.Equivalent(match.Lobby, await host.Lobbies.Get(id), strict: true);
        Assert.Equal("mine", (await host.Save.Load(["GameModel"]))["GameModel"]);
        Assert.Contains(new Balance("COIN", 5), await host.Economy.Balances());
        await match.AssertCarries();

        await host.Lobbies.RemovePlayer(id, guest.SignIn.PlayerId!);
        await AssertShutOut(match.GuestLink);
    }

    [Fact]
    public async Task MalformedAndOversizedBodiesAreRefusedWithAReasonAndChangeNothing()
    {
        OnlineClient player = await _server.SignIn();
        string manyKeys = JsonSerializer.Serialize(Enumerable.Range(0, 17).ToDictionary(key => key, _ => "x"));
        (string Path, string Body)[] requests =
        [
            .. from path in Paths from body in (string[])["", "null", "{", "7", "[null]", new string('[', 5000)] select (path, body),
            (Routes.SignIn.Path, """{ "secret": "" }"""),
            (Routes.SetName.Path, """{ "name": "a\u0000b" }"""),
            (Routes.SetName.Path, """{ "name": "\ud800" }"""),
            (Routes.PutSaves.Path, """{ "good": "1", "bad": null }"""),
            (Routes.PutSaves.Path, """{ "good": "1", "bad": "\u0000" }"""),
            (Routes.PutSaves.Path, manyKeys),
            (Routes.PutSaves.Path, $$"""{ "big": "{{new string('x', 300_000)}}" }"""),
            (Routes.PutSaves.Path, $$"""{ "huge": "{{new string('x', 3_000_000)}}" }"""),
            (Routes.SetBalance.Path, """{ "currencyId": "COIN", "amount": -1 }"""),
            (Routes.SetBalance.Path, """{ "currencyId": "GOLD", "amount": 1 }"""),
            (Routes.AddScore.Path, """{ "board": "duels", "score": 1e999 }"""),
            (Routes.AddScore.Path, """{ "board": "duels", "score": 1e6 }"""),
            (Routes.AddScore.Path, """{ "board": "duels", "score": -1 }"""),
            (Routes.CreateLobby.Path, """{ "name": "a", "maxPlayers": 9999, "isPrivate": false }"""),
            (Routes.CreateLobby.Path, """{ "name": "a", "maxPlayers": 2, "isPrivate": false, "data": { "k": null } }"""),
            (Routes.CreateLobby.Path, """{ "name": "a", "maxPlayers": 2, "isPrivate": false, "data": { "k": { "value": "v", "index": 77 } } }"""),
            (Routes.QueryLobbies.Path, """{ "count": 16, "filters": [{ "field": 0, "operator": 0, "value": "1 OR 1=1" }] }"""),
            (Routes.QueryLobbies.Path, """{ "count": 16, "orders": [null] }"""),
            (Routes.GetLobby.Path, """{ "name": "' OR ''='" }"""),
            (Routes.Allocate.Path, """{ "connections": -1 }"""),
        ];
        foreach ((string path, string body) in requests)
        {
            (HttpResponseMessage response, string answer) = await Post(_server, path, body, player.SignIn.AccessToken);
            Assert.True((int)response.StatusCode is >= 400 and < 500, $"{path} answers {response.StatusCode} to {body[..Math.Min(80, body.Length)]}");
            Assert.NotEmpty(WireFormat.Read<ErrorReply>(Encoding.UTF8.GetBytes(answer)).Message);
        }

        Assert.Empty(await player.Save.Keys());
        Assert.Empty(await player.Boards.Scores("duels"));
        Assert.Empty(await player.Lobbies.Query(16, null, null));
        Assert.All(await player.Economy.Balances(), balance => Assert.Equal(0, balance.Amount));
    }

    [Fact]
    public async Task ARequestToAHostThatIsNoAddressIsRefused()
    {
        string? token = (await _server.SignIn()).SignIn.AccessToken;
        using TcpClient client = new("127.0.0.1", _server.Address.Uri.Port);
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(
            $"POST {Routes.Allocate.Path} HTTP/1.1\r\nHost: a:99999\r\nAuthorization: Bearer {token}\r\nContent-Length: 17\r\n\r\n{{\"connections\":1}}"));
        using StreamReader answer = new(client.GetStream());
        Assert.Equal("HTTP/1.1 400 Bad Request", await answer.ReadLineAsync());
    }

    [Theory]
    [InlineData((byte)TransportEventKind.Connected, 20)]
    [InlineData((byte)TransportEventKind.Left, 9)]
    [InlineData((byte)TransportEventKind.Received, 3)]
    [InlineData((byte)TransportEventKind.Received, ITransport.MaxMessageLength + 10)]
    public async Task AGuestWhoForgesFramesIsCutOff(byte kind, int length)
    {
        Match match = await Match.Arrange(await _server.SignIn("host"), await _server.SignIn("guest"));
        await match.Connect();
        (WebSocket socket, ulong forger) = await match.OpenBareSocketForGuest();
        await socket.SendAsync((byte[])[kind, .. new byte[length - 1]], WebSocketMessageType.Binary, true, default);
        Assert.Equal(forger, (await Match.Expect(match.HostLink, TransportEventKind.Left)).Peer);
        await match.ConnectGuest();
        await match.AssertCarries();
    }

    /// <remarks>Even empty frames would pile up before a host that takes a few hundred a frame, until its own link broke.</remarks>
    [Fact]
    public async Task AGuestWhoFloodsTheHostIsCutOff()
    {
        Match match = await Match.Arrange(await _server.SignIn("host"), await _server.SignIn("guest"));
        await match.Connect();
        (WebSocket socket, ulong flooder) = await match.OpenBareSocketForGuest();
        await Assert.ThrowsAnyAsync<Exception>(async () =>
        {
            byte[] frame = [(byte)TransportEventKind.Received, .. new byte[8]];
            for (int i = 0; i < 1_000_000; i++)
                await socket.SendAsync(frame, WebSocketMessageType.Binary, true, default);
        });

        TransportEvent happened;
        while (!match.HostLink.TryPoll(out happened) || happened.Kind == TransportEventKind.Received)
            await Task.Yield();
        Assert.Equal((TransportEventKind.Left, flooder), (happened.Kind, happened.Peer));
    }

    [Fact]
    public async Task AFloodIsToldWhenToComeBackAndHarmsNobodyElse()
    {
        using TestServer strict = new(options => options with { RequestsPerSecond = 1 });
        OnlineClient flooder = await strict.SignIn("flooder"), other = await strict.SignIn("other");
        EconomyException refusal = await Assert.ThrowsAsync<EconomyException>(() => Task.WhenAll(Enumerable.Range(0, 100).Select(_ => flooder.Economy.Balances())));
        Assert.Equal((429, 1), (refusal.ErrorCode, refusal.RetryAfterSeconds));
        await other.Economy.Balances();
    }

    [Fact]
    public async Task BeyondThisMachineThereIsOnlyTheCertificateThatWasPrinted()
    {
        using TestServer server = new(scheme: "https"), impostor = new(scheme: "https");
        OnlineClient player = await server.SignIn();
        server.Restart();
        await player.Save.Keys();

        PersistentFolder folder = new(server.Options.DataFolder);
        foreach (string address in (string[])[server.Address.ToString().Replace($":{server.Address.Uri.Port}", $":{impostor.Address.Uri.Port}"), $"{server.Address.Uri}"])
        {
            using OnlineClient client = new(ServerAddress.Parse(address), folder);
            Assert.Equal(ErrorCodes.Untrusted, (await Assert.ThrowsAsync<RequestFailedException>(client.SignIn.SignInAnonymously)).ErrorCode);
        }

        Assert.Throws<FormatException>(() => ServerAddress.Parse("http://192.0.2.1:7421"));
        await Assert.ThrowsAsync<FormatException>(() => ServicesHost.StartAsync("http://*:0", server.Options));
        if (!OperatingSystem.IsWindows())
        {
            foreach (string secret in Directory.GetFiles(folder.Path).Where(file => Path.GetExtension(file) is ".key" or ".db" or ".db-wal"))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(secret));
        }
    }

    [Fact]
    public async Task AServerThatIsFullIsNotTakenForAFalseOne()
    {
        using TestServer server = new(options => options with { Connections = 0 }, scheme: "https");
        RequestFailedException refusal = await Assert.ThrowsAsync<RequestFailedException>(server.CreateClient().SignIn.SignInAnonymously);
        Assert.Equal(ErrorCodes.Unreachable, refusal.ErrorCode);
    }

    internal static async Task<(HttpResponseMessage Response, string Body)> Post(TestServer server, string path, string body, string? token)
    {
        using HttpRequestMessage request = new(HttpMethod.Post, new Uri(server.Address.Uri, path)) { Content = new StringContent(body) };
        request.Headers.ExpectContinue = body.Length > 100_000;
        if (token is not null)
            request.Headers.Add("Authorization", $"Bearer {token}");
        HttpResponseMessage response = await Http.SendAsync(request);
        return (response, await response.Content.ReadAsStringAsync());
    }

    private static Task<TransportEvent> AssertShutOut(ITransport link)
    {
        link.Connect();
        return Match.Expect(link, TransportEventKind.Failed);
    }
}

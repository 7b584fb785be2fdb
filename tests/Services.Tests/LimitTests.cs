using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.Online.Protocol;
using Ironwake.Services.Hosting;
using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.Logging;

namespace Ironwake.Services.Tests;

/// <summary>One address, with as many accounts as it likes, leaves enough for everybody else.</summary>
public sealed class LimitTests
{
    [Theory]
    [InlineData(20, 1000, true)]
    [InlineData(1000, 20, false)]
    public async Task SilentConnectionsAreClosedBeyondANumber(int most, int mostPerAddress, bool doTheyGiveWay)
    {
        using TestServer server = new(options => options with { Connections = most, ConnectionsPerAddress = mostPerAddress });
        List<TcpClient> silent = [];
        List<Task> ends = [];
        for (int i = 0; i < 50; i++)
        {
            silent.Add(new TcpClient());
            await silent[i].ConnectAsync("127.0.0.1", server.Address.Uri.Port);
            ends.Add(silent[i].GetStream().ReadAsync(new byte[1]).AsTask());
        }

        await WaitUntil(() => Task.FromResult(ends.Count(end => end.IsCompleted) >= 30));
        Assert.Equal(30, ends.Count(end => end.IsCompleted));
        OnlineClient player = server.CreateClient();
        Assert.Equal(doTheyGiveWay, await player.Probe(TestServer.Patience));

        silent.ForEach(connection => connection.Dispose());
        await WaitUntil(() => player.Probe(TestServer.Patience));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    public async Task AddressesThatHoldAllConnectionsMakeRoomForOthers(int numOfAddresses)
    {
        using TestServer server = new(options => options with { Connections = 30 });
        List<TcpClient> silent = await ConnectSilently(server, 30, numOfAddresses);
        Assert.True(await server.CreateClient().Probe(TestServer.Patience));
        silent.ForEach(connection => connection.Dispose());
    }

    [Theory]
    [InlineData(10, 40, 40)]
    [InlineData(15, 150, 2)]
    public async Task NobodysMatchEndsBecauseOthersWantAPlace(int numOfMatches, int numOfConnections, int numOfAddresses)
    {
        using TestServer server = new(options => options with { Connections = numOfConnections });
        List<Match> matches = [];
        for (int i = 0; i < numOfMatches; i++)
        {
            matches.Add(await Match.Arrange(await server.SignIn($"host {i}"), await server.SignIn($"guest {i}")));
            await matches[i].Connect();
        }

        List<TcpClient> silent = await ConnectSilently(server, numOfConnections, numOfAddresses);
        foreach (Match match in matches)
            await match.AssertCarries();
        silent.ForEach(connection => connection.Dispose());
    }

    /// <remarks>Of what a player asks, few things are done at once, and a phone's line may stall in the middle of a request.</remarks>
    [Fact]
    public async Task WhoeverSendsSlowlyHoldsNobodyUp()
    {
        using TestServer server = new();
        OnlineClient player = await server.SignIn();
        List<TcpClient> slow = [];
        for (int i = 0; i < 20; i++)
        {
            slow.Add(new TcpClient("127.0.0.1", server.Address.Uri.Port));
            await slow[i].GetStream().WriteAsync(Encoding.ASCII.GetBytes(
                $"POST {Routes.QueryLobbies.Path} HTTP/1.1\r\nHost: a\r\nAuthorization: Bearer {player.SignIn.AccessToken}\r\nContent-Length: 2\r\n\r\n{{"));
        }

        await player.Lobbies.Query(1, null, null);
        slow.ForEach(connection => connection.Dispose());
    }

    [Fact]
    public async Task NewAccountsComeAFewAtOnceAndKnownOnesAlways()
    {
        using TestServer server = new(options => options with { NewAccountsAtOnce = 2 });
        await server.SignIn("first");
        await server.SignIn("second");
        RequestFailedException refusal = await Assert.ThrowsAsync<RequestFailedException>(() => server.SignIn("third"));
        Assert.Equal((429, 60), (refusal.ErrorCode, refusal.RetryAfterSeconds));
        await server.SignIn("first");
    }

    [Fact]
    public async Task PlayersOfOneAddressMeasureTheirWayToTheServerAtOnce()
    {
        using TestServer server = new(options => options with { RequestsPerSecond = 1 });
        for (int i = 0; i < 5; i++)
            Assert.Single(await (await server.SignIn($"{i}")).Latency.Measure("relay"));
    }

    [Fact]
    public async Task ManyAccountsOfOneAddressAskNoMoreThanAFewBusyPlayers()
    {
        using TestServer server = new(options => options with { RequestsPerSecond = 1 });
        List<OnlineClient> players = [];
        for (int i = 0; i < 9; i++)
            players.Add(await server.SignIn($"{i}"));
        IEnumerable<Task> requests = players.SelectMany(player => Enumerable.Range(0, 9).Select(_ => player.Economy.Inventory()));
        await Assert.ThrowsAsync<EconomyException>(() => Task.WhenAll(requests));
    }

    [Fact]
    public async Task BehindAProxyItIsThePlayersAddressThatCountsAndTheProxysNameThatTheyCall()
    {
        using TestServer database = new();
        WebApplicationBuilder builder = WebApplication.CreateBuilder(["--urls", "http://127.0.0.1:0", "--ForwardedHeaders_Enabled", "true"]);
        builder.Logging.ClearProviders();
        await using ServicesHost host = await ServicesHost.StartAsync(builder, database.Options with { NewAccountsAtOnce = 1, Connections = 20, ConnectionsPerAddress = 1 });
        using HttpClient first = ConnectFrom("203.0.113.1"), second = ConnectFrom("203.0.113.2");

        SignInReply player = await Ask(first, Routes.SignIn, CreateSecret());
        await Assert.ThrowsAsync<HttpRequestException>(() => Ask(first, Routes.SignIn, CreateSecret()));
        await Ask(second, Routes.SignIn, CreateSecret());

        first.DefaultRequestHeaders.Add("Authorization", $"Bearer {player.AccessToken}");
        RelayEndpoint relay = (await Ask(first, Routes.Allocate, new AllocateRequest(1))).ServerEndpoints.Single();
        Assert.Equal(("play.example", 443), (relay.Host, relay.Port));

        // Who takes all connections gives way, and not whoever was there before.
        List<TcpClient> connections = [];
        await Send("203.0.113.2", "");
        using StreamReader answer = new(connections[0].GetStream());
        Assert.Equal("HTTP/1.1 400 Bad Request", await answer.ReadLineAsync());
        for (int i = 0; i < 50; i++)
            await Send("203.0.113.1", "Content-Length: 1\r\n");
        await connections[0].GetStream().WriteAsync("GET / HTTP/1.1\r\nHost: a\r\nConnection: close\r\n\r\n"u8.ToArray());
        Assert.Contains("HTTP/1.1 404 Not Found", await answer.ReadToEndAsync());
        connections.ForEach(connection => connection.Dispose());

        async Task Send(string address, string header)
        {
            connections.Add(new TcpClient("127.0.0.1", host.Addresses[0].Uri.Port));
            await connections[^1].GetStream().WriteAsync(Encoding.ASCII.GetBytes(
                $"POST {Routes.SignIn.Path} HTTP/1.1\r\nHost: a\r\nX-Forwarded-For: {address}\r\n{header}\r\n"));
        }

        static SignInRequest CreateSecret() => new(RandomNumberGenerator.GetBytes(SignInRequest.SecretLength));

        HttpClient ConnectFrom(string address) => new()
        {
            BaseAddress = host.Addresses[0].Uri,
            DefaultRequestHeaders = { { "X-Forwarded-For", address }, { "X-Forwarded-Proto", "https" }, { "X-Forwarded-Host", "play.example" } },
        };
    }

    private static async Task<TReply> Ask<TRequest, TReply>(HttpClient client, Route<TRequest, TReply> route, TRequest request)
    {
        using HttpResponseMessage response = await client.PostAsync(new Uri(route.Path, UriKind.Relative), new ByteArrayContent(WireFormat.Write(request)));
        return WireFormat.Read<TReply>(await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync());
    }

    private static async Task<List<TcpClient>> ConnectSilently(TestServer server, int number, int numOfAddresses)
    {
        List<TcpClient> silent = [.. Enumerable.Range(0, number).Select(i => new TcpClient(new IPEndPoint(IPAddress.Parse($"127.0.1.{i % numOfAddresses}"), 0)))];
        foreach (TcpClient connection in silent)
            await connection.ConnectAsync("127.0.0.1", server.Address.Uri.Port);
        return silent;
    }

    private static async Task WaitUntil(Func<Task<bool>> isTrue)
    {
        using CancellationTokenSource patience = new(TestServer.Patience);
        while (!await isTrue())
            await Task.Delay(10, patience.Token);
    }
}

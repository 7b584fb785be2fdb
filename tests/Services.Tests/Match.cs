using System.Diagnostics;
using System.Net.WebSockets;
using Ironwake.Engine.Network;
using Ironwake.Online;
using Ironwake.Online.Protocol;

namespace Ironwake.Services.Tests;

/// <summary>Two players in a lobby, each with a seat at the relay.</summary>
internal sealed record Match(IOnlineServices Host, IOnlineServices Guest, Lobby Lobby, string JoinCode, Allocation HostSeat, Allocation GuestSeat)
{
    public ITransport HostLink { get; } = CreateLink(Host, HostSeat);

    public ITransport GuestLink { get; } = CreateLink(Guest, GuestSeat);

    public static async Task<Match> Arrange(IOnlineServices host, IOnlineServices guest, bool isPrivate = false)
    {
        Lobby lobby = await host.Lobbies.Create("Duel", 2, isPrivate, null, new LobbyData { ["Secret"] = new("for members") });
        Allocation seat = await host.Relay.Allocate(2);
        string code = await host.Relay.JoinCode(seat.AllocationId);
        lobby = await guest.Lobbies.JoinByCode(lobby.LobbyCode!, null);
        return new Match(host, guest, lobby, code, seat, await guest.Relay.Join(code));
    }

    /// <summary>Lets a host stand at its relay, as it must for its public lobby to be listed.</summary>
    public static async Task<ITransport> Stand(IOnlineServices host, Lobby lobby)
    {
        Allocation seat = await host.Relay.Allocate(2);
        DataEntry code = new(await host.Relay.JoinCode(seat.AllocationId), EntryVisibility.Public);
        await host.Lobbies.Update(lobby.Id, new LobbyData { [Lobby.RelayCodeKey] = code });
        ITransport link = CreateLink(host, seat);
        link.Listen();
        while (!(await host.Lobbies.Query(100, null, null)).Exists(listed => listed.Id == lobby.Id))
            await Task.Delay(1);
        return link;
    }

    public static ITransport CreateLink(IOnlineServices player, Allocation seat)
    {
        RelayEndpoint endpoint = seat.ServerEndpoints.Single(endpoint => endpoint.ConnectionType == "dtls");
        return player.Relay.CreateTransport(
            new RelayServerData(endpoint.Host, endpoint.Port, seat.AllocationId, seat.ConnectionData, seat.ConnectionData, seat.Key, true, false));
    }

    /// <summary>The next thing that happens on a link, which must be of that kind.</summary>
    public static async Task<TransportEvent> Expect(ITransport link, TransportEventKind kind)
    {
        TransportEvent happened;
        for (Stopwatch waiting = Stopwatch.StartNew(); !link.TryPoll(out happened); await Task.Delay(1))
            Assert.True(waiting.Elapsed < TestServer.Patience, $"{kind} didn't come.");
        Assert.Equal(kind, happened.Kind);
        return happened;
    }

    /// <summary>Starts both links, the guest's first, and returns the guest's number.</summary>
    public Task<ulong> Connect()
    {
        Task<ulong> connecting = ConnectGuest();
        HostLink.Listen();
        return connecting;
    }

    public async Task<ulong> ConnectGuest()
    {
        GuestLink.Connect();
        Assert.Equal(Host.SignIn.PlayerId, (await Expect(GuestLink, TransportEventKind.Connected)).Identity);
        TransportEvent guest = await Expect(HostLink, TransportEventKind.Connected);
        Assert.Equal(Guest.SignIn.PlayerId, guest.Identity);
        return guest.Peer;
    }

    /// <summary>A link of the guest's that does nothing by itself, in place of the other. Returns the guest's new number too.</summary>
    public async Task<(WebSocket Socket, ulong Number)> OpenBareSocketForGuest()
    {
        GuestLink.Close(discardQueue: true);
        await Expect(HostLink, TransportEventKind.Left);
        ClientWebSocket socket = new();
        socket.Options.SetRequestHeader("Authorization", $"Bearer {Guest.SignIn.AccessToken}");
        socket.Options.SetRequestHeader(Routes.RelayKeyHeader, Convert.ToBase64String(GuestSeat.Key));
        await socket.ConnectAsync(new Uri($"ws://127.0.0.1:{GuestSeat.ServerEndpoints[0].Port}{Routes.RelaySocket}{GuestSeat.AllocationId}"), default);
        return (socket, (await Expect(HostLink, TransportEventKind.Connected)).Peer);
    }

    public async Task AssertCarries()
    {
        GuestLink.Send(ITransport.HostPeer, [7]);
        Assert.Equal([7], (await Expect(HostLink, TransportEventKind.Received)).Message.ToArray());
    }
}

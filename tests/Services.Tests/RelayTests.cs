using Ironwake.Engine.Network;
using Ironwake.Online;
using static Ironwake.Engine.Network.TransportEventKind;
using static Ironwake.Services.Tests.Match;

namespace Ironwake.Services.Tests;

public sealed class RelayTests
{
    [Theory]
    [InlineData("http")]
    [InlineData("https")]
    public async Task MessagesArriveWholeAndInOrderLongAfterTheLobbyHasGone(string scheme)
    {
        using TestServer server = new(scheme: scheme);
        Match match = await Arrange(await server.SignIn("host"), await server.SignIn("guest"));
        RegionResult region = Assert.Single(await match.Guest.Latency.Measure("relay"));
        Assert.True(region.Region == match.HostSeat.Region && region.AverageLatencyMs >= 1);
        ulong guest = await match.Connect();
        await match.Host.Lobbies.Delete(match.Lobby.Id);
        server.MoveClock(TimeSpan.FromDays(1));

        Random random = new(1);
        byte[][] messages = [.. ((int[])[0, 1, 4087, 4088, ITransport.MaxMessageLength, .. Enumerable.Range(2, 200)]).Select(length => new byte[length])];
        foreach (byte[] message in messages)
        {
            random.NextBytes(message);
            match.HostLink.Send(guest, message);
            match.GuestLink.Send(ITransport.HostPeer, message);
        }

        foreach (byte[] message in messages)
        {
            Assert.Equal(message, (await Expect(match.GuestLink, Received)).Message.ToArray());
            TransportEvent fromGuest = await Expect(match.HostLink, Received);
            Assert.Equal(guest, fromGuest.Peer);
            Assert.Equal(message, fromGuest.Message.ToArray());
        }
    }

    [Fact]
    public async Task AGuestWhoStopsReadingHasLeftAndTheHostPlaysOn()
    {
        using TestServer server = new();
        Match match = await Arrange(await server.SignIn("host"), await server.SignIn("guest"));
        await match.Connect();
        (IDisposable frozen, ulong number) = await match.OpenBareSocketForGuest();
        using (frozen)
            Assert.Equal(number, (await Expect(match.HostLink, Left)).Peer);
        await match.ConnectGuest();
        await match.AssertCarries();
    }

    [Fact]
    public async Task TheOtherOnesLeavingIsToldApartFromBeingCutOff()
    {
        using TestServer server = new();
        Match match = await Arrange(await server.SignIn("host"), await server.SignIn("guest"));

        // Dismissed, after a last word.
        ulong guest = await match.Connect();
        match.HostLink.Send(guest, [1]);
        match.HostLink.Disconnect(guest);
        await Expect(match.GuestLink, Received);
        await Expect(match.GuestLink, Left);

        // The guest comes again, and dies without a word.
        match.GuestLink.Connect();
        Assert.NotEqual(guest, (await Expect(match.HostLink, Connected)).Peer);
        match.GuestLink.Close(discardQueue: true);
        await Expect(match.HostLink, Left);

        // The host ends, after a last word.
        match.GuestLink.Connect();
        await Expect(match.GuestLink, Connected);
        match.HostLink.Send((await Expect(match.HostLink, Connected)).Peer, [2]);
        match.HostLink.Close();
        await Expect(match.GuestLink, Received);
        await Expect(match.GuestLink, Left);

        // The same allocation serves again, until the server goes.
        await match.Connect();
        server.Stop();
        await Expect(match.HostLink, Failed);
        await Expect(match.GuestLink, Failed);
    }

    [Fact]
    public async Task AHostWhoFloodsTheGuestIsCutOff()
    {
        using TestServer server = new();
        Match match = await Arrange(await server.SignIn("host"), await server.SignIn("guest"));
        ulong guest = await match.Connect();
        for (int i = 0; i < 20; i++)
            match.HostLink.Send(guest, new byte[ITransport.MaxMessageLength]);

        await Expect(match.HostLink, Failed);
        TransportEvent happened;
        while (!match.GuestLink.TryPoll(out happened) || happened.Kind == Received)
            await Task.Yield();
        Assert.Equal(Left, happened.Kind);
    }
}

/*
 * Loads a server process with 100 matches of two linked players and reports the processor time and
 * messages that this takes. Connect signs up a pair through a lobby and a relay seat and returns
 * both ends, each with the peer it sends to. Play then sends one message from each end at each
 * tick and counts what arrives. The first round of Play is thrown away, and the server's processor
 * time is read before and after the second.
 */
using System.Diagnostics;
using Ironwake.Engine.Network;
using Ironwake.Online;

namespace Ironwake.Bench.Services;

/// <summary>What it costs a server to carry 100 matches at 30 messages a second each way. The budget is one core.</summary>
internal sealed class RelayBenchmark : IBenchmark
{
    private const int NumOfMatches = 100;
    private const int TicksPerSecond = 30;
    /// <summary>
    /// 450 ticks, so a round lasts about 15 s.
    /// </summary>
    private const int NumOfTicks = 15 * TicksPerSecond;
    private const int MessageLength = 600;

    public string Name => "relay";

    public void Run(Table table) => Task.Run(() => RunAsync(table)).Wait();

    private static async Task RunAsync(Table table)
    {
        using ServerProcess server = new();
        List<(ITransport Link, ulong Peer)> ends = [];
        for (int i = 0; i < NumOfMatches; i++)
            ends.AddRange(await Connect(await server.SignInNewPlayer(), await server.SignInNewPlayer()));

        // The first round gives the compiler its time.
        await Play(ends);
        (long start, TimeSpan usedBefore) = (Stopwatch.GetTimestamp(), server.ProcessorTime);
        int numOfArrived = await Play(ends);
        TimeSpan time = Stopwatch.GetElapsedTime(start);
        // Processor time over elapsed time: 7.5 s used in 15 s would be 0.5 cores.
        table.Add($"relay for {NumOfMatches} matches", (server.ProcessorTime - usedBefore) / time, "cores");
        table.Add($"  messages of {MessageLength} bytes that it carried", numOfArrived / time.TotalSeconds, "a second");
        ends.ForEach(end => end.Link.Close());
    }

    /// <summary>Returns how many messages arrived.</summary>
    private static async Task<int> Play(List<(ITransport Link, ulong Peer)> ends)
    {
        byte[] message = new byte[MessageLength];
        int numOfArrived = 0;
        using PeriodicTimer ticks = new(TimeSpan.FromSeconds(1.0 / TicksPerSecond));
        // A PeriodicTimer merges ticks that were missed, so a round that falls behind takes longer
        // and does not send in bursts. The rate is therefore worked out from the measured time.
        for (int tick = 0; tick < NumOfTicks && await ticks.WaitForNextTickAsync(); tick++)
        {
            foreach ((ITransport link, ulong peer) in ends)
            {
                // With 200 ends, a round sends 450 * 200 = 90,000 messages. Polling right after
                // each send keeps the queues short.
                link.Send(peer, message);
                // Anything but a received message, such as a lost link, stops the benchmark, so no
                // figure comes from a broken match.
                while (link.TryPoll(out TransportEvent happened))
                    numOfArrived += happened.Kind == TransportEventKind.Received ? 1 : throw new IOException($"A link reports {happened.Kind}.");
            }
        }

        return numOfArrived;
    }

    private static async Task<(ITransport, ulong)[]> Connect(IOnlineServices host, IOnlineServices guest)
    {
        Lobby lobby = await host.Lobbies.Create("Duel", 2, isPrivate: true, null, null);
        await guest.Lobbies.JoinByCode(lobby.LobbyCode!, null);
        Allocation seat = await host.Relay.Allocate(1);
        ITransport hostLink = CreateLink(host, seat);
        // The host listens before the guest connects, and both links are under way before either
        // is waited for.
        hostLink.Listen();
        ITransport guestLink = CreateLink(guest, await guest.Relay.Join(await host.Relay.JoinCode(seat.AllocationId)));
        guestLink.Connect();
        return [(hostLink, await WaitForPeer(hostLink)), (guestLink, await WaitForPeer(guestLink))];
    }

    private static ITransport CreateLink(IOnlineServices player, Allocation seat) => player.Relay.CreateTransport(new RelayServerData(
        seat.ServerEndpoints[0].Host, seat.ServerEndpoints[0].Port, seat.AllocationId, seat.ConnectionData, seat.ConnectionData, seat.Key,
        IsSecure: true, IsWebSocket: true));

    /// <summary>
    /// Polls until the first event and takes the peer from it. That event is used up here, so Play,
    /// which accepts only received messages, does not meet it.
    /// </summary>
    private static async Task<ulong> WaitForPeer(ITransport link)
    {
        TransportEvent happened;
        while (!link.TryPoll(out happened))
            await Task.Delay(1);
        return happened.Peer;
    }
}

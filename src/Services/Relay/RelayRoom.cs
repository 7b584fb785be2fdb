using System.Collections.Concurrent;
using System.Threading.RateLimiting;
using Ironwake.Engine.Network;
using Ironwake.Online.Protocol;

namespace Ironwake.Services.Relay;

/// <summary>A host who listens, and their guests. Guests reach only the host, and never under another's number.</summary>
internal sealed class RelayRoom(RelayPeer host, int maxGuests)
{
    /// <summary>What a guest may send, in bytes: several times what a battle needs. Behind a flood the host's link would seem dead.</summary>
    private const int LargestBurst = 512 * 1024, BytesPerSecond = 32 * 1024;

    /// <summary>What a frame costs its receiver beside its bytes.</summary>
    private const int FrameWeight = 64;

    /// <summary>It goes by the player, so that coming again wins nothing.</summary>
    private static readonly PartitionedRateLimiter<RelayPeer> Flow = PartitionedRateLimiter.Create<RelayPeer, string>(guest =>
        RateLimitPartition.GetTokenBucketLimiter(guest.PlayerId, _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = LargestBurst, TokensPerPeriod = BytesPerSecond, ReplenishmentPeriod = TimeSpan.FromSeconds(1),
        }));

    private readonly ConcurrentDictionary<ulong, RelayPeer> _guests = new();
    private readonly Lock _door = new();
    private ulong _lastNumber = ITransport.HostPeer;
    private bool _isClosed;

    public bool HasRoom => !_isClosed && _guests.Count < maxGuests;

    public async Task RunHost()
    {
        await host.Listen(frame =>
        {
            RelayPeer? guest;
            if (frame.Kind == TransportEventKind.Left)
                return _guests.TryRemove(frame.Peer, out guest) ? guest.Dismiss() : default;
            return _guests.TryGetValue(frame.Peer, out guest) ? Forward(frame, ITransport.HostPeer, guest) : default;
        });

        lock (_door)
            _isClosed = true;
        foreach (ulong number in _guests.Keys)
        {
            if (_guests.TryRemove(number, out RelayPeer? guest))
                await guest.Dismiss();
        }
    }

    public async Task RunGuest(RelayPeer guest)
    {
        // Said first, so that nothing of the host's can overtake it.
        await guest.TellConnected(ITransport.HostPeer, host.PlayerId);
        if (Admit(guest) is not { } number)
        {
            await guest.Dismiss();
            return;
        }

        await host.TellConnected(number, guest.PlayerId);
        await guest.Listen(frame =>
        {
            if (!Flow.AttemptAcquire(guest, frame.Bytes.Length + FrameWeight).IsAcquired)
                throw new InvalidDataException("A guest floods its host.");
            return _guests.ContainsKey(number) ? Forward(frame, number, host) : default;
        });
        if (_guests.TryRemove(number, out _))
            await host.TellLeft(number);
    }

    public void CutOffHost() => host.CutOff();

    private static ValueTask Forward(RelayFrame frame, ulong from, RelayPeer to)
    {
        if (frame.Kind != TransportEventKind.Received)
            throw new InvalidDataException("Only the relay tells who comes and goes.");

        frame.Peer = from;
        return to.Send(frame);
    }

    private ulong? Admit(RelayPeer guest)
    {
        lock (_door)
            return HasRoom && _guests.TryAdd(++_lastNumber, guest) ? _lastNumber : null;
    }
}

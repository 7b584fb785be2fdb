using System.Collections.Concurrent;
using System.Threading.RateLimiting;
using Ironwake.Engine.Network;
using Ironwake.Online.Protocol;

namespace Ironwake.Services.Relay;

/// <summary>A host who listens, and their guests. Guests reach only the host, and never under another's number.</summary>
internal sealed class RelayRoom(RelayPeer host, int maxGuests)
{
    /// <summary>What a guest may send, in bytes: several times what a battle needs. Behind a flood the host's link would seem dead.</summary>
    private const int GuestsBurst = 512 * 1024, GuestsBytesPerSecond = 32 * 1024;

    /// <summary>The same for a host, whose flood would freeze the battle of its guest.</summary>
    private const int HostsBurst = 2 * 1024 * 1024, HostsBytesPerSecond = 200 * 1024;

    /// <summary>What a frame costs its receiver beside its bytes.</summary>
    private const int FrameWeight = 64;

    /// <summary>It goes by the player, so that coming again wins nothing.</summary>
    private static readonly PartitionedRateLimiter<RelayPeer> GuestsFlow = LimitFlow(GuestsBurst, GuestsBytesPerSecond);
    private static readonly PartitionedRateLimiter<RelayPeer> HostsFlow = LimitFlow(HostsBurst, HostsBytesPerSecond);

    private readonly ConcurrentDictionary<ulong, RelayPeer> _guests = new();
    private readonly Lock _door = new();
    private ulong _lastNumber = ITransport.HostPeer;
    private bool _isClosed;

    public bool HasRoom => !_isClosed && _guests.Count < maxGuests;

    /// <summary>
    /// Frees the places of those who have left the lobby, for somebody who comes from it. A battle has no lobby any more, and
    /// so no newcomers.
    /// </summary>
    public async Task CutOffStrays(string newcomer, Func<string, string, Task<bool>> isGuestOf)
    {
        foreach (RelayPeer guest in _guests.Values)
        {
            if (guest.PlayerId == newcomer || !await isGuestOf(host.PlayerId, guest.PlayerId))
                guest.CutOff();
        }
    }

    public async Task RunHost()
    {
        await host.Listen(frame =>
        {
            RefuseFlood(HostsFlow, host, frame);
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
            RefuseFlood(GuestsFlow, guest, frame);
            return _guests.ContainsKey(number) ? Forward(frame, number, host) : default;
        });
        if (_guests.TryRemove(number, out _))
            await host.TellLeft(number);
    }

    private static PartitionedRateLimiter<RelayPeer> LimitFlow(int largestBurst, int bytesPerSecond) => PartitionedRateLimiter.Create<RelayPeer, string>(sender =>
        RateLimitPartition.GetTokenBucketLimiter(sender.PlayerId, _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = largestBurst, TokensPerPeriod = bytesPerSecond, ReplenishmentPeriod = TimeSpan.FromSeconds(1),
        }));

    private static void RefuseFlood(PartitionedRateLimiter<RelayPeer> flow, RelayPeer sender, RelayFrame frame)
    {
        if (!flow.AttemptAcquire(sender, frame.Bytes.Length + FrameWeight).IsAcquired)
            throw new InvalidDataException("A player floods the other.");
    }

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

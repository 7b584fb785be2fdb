using Ironwake.Engine.Network;
using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>A transport through the server's relay. The seat says whether it is the host's or a guest's.</summary>
internal sealed class RelayTransport(RelayServerData seat, ServerAddress server, Func<string?> getToken) : ITransport
{
    private readonly HashSet<ulong> _peers = [];
    private RelayLink? _link;

    public void Listen() => Start(isGuest: false);

    public void Connect() => Start(isGuest: true);

    public bool TryPoll(out TransportEvent happened)
    {
        while (_link is not null && _link.TryTake(out happened))
        {
            // What a dismissed guest had under way is nobody's concern.
            bool counts = happened.Kind switch
            {
                TransportEventKind.Connected => _peers.Add(happened.Peer),
                TransportEventKind.Received => _peers.Contains(happened.Peer),
                TransportEventKind.Left => _peers.Remove(happened.Peer),
                TransportEventKind.Failed => true,
                _ => throw new InvalidOperationException($"{happened.Kind} is no event."),
            };
            if (happened.Kind == TransportEventKind.Failed)
                Close(discardQueue: true);
            if (counts)
                return true;
        }

        happened = default;
        return false;
    }

    public void Send(ulong peer, ReadOnlySpan<byte> message)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(message.Length, ITransport.MaxMessageLength);
        if (_peers.Contains(peer))
            _link?.Send(RelayFrame.Create(TransportEventKind.Received, peer, message));
    }

    public void Disconnect(ulong peer)
    {
        if (peer == ITransport.HostPeer)
            Close();
        else if (_peers.Remove(peer))
            _link?.Send(RelayFrame.Create(TransportEventKind.Left, peer));
    }

    public void Close(bool discardQueue = false)
    {
        _link?.Close(discardQueue);
        _link = null;
        _peers.Clear();
    }

    private void Start(bool isGuest)
    {
        Close();
        _link = new RelayLink(seat, server, getToken(), isGuest);
    }
}

using Ironwake.Engine.Network;

namespace Ironwake.Engine.Tests.Network;

/// <summary>What lies between the games of a test, in the relay's place. It can delay, cut and falsify.</summary>
public sealed class QueueNetwork
{
    private readonly Dictionary<string, End> _ends = [];
    private readonly Random _random = new(1);
    private End? _host;
    private ulong _lastPeer;
    private int _frame;

    /// <summary>One way.</summary>
    public float DelayInS { get; set; }

    /// <summary>Up to so much more for each message. The order is kept.</summary>
    public float JitterInS { get; set; }

    /// <summary>Gets the receiver's name and a message, and gives what arrives in its place.</summary>
    public Func<string, byte[], byte[]>? Tamper { get; set; }

    public long BytesSentTo(string name) => _ends[name].NumOfBytes;

    /// <summary>Breaks that game's own link. It hears that it has failed; the others, that it has left.</summary>
    public void Cut(string name)
    {
        End end = _ends[name];
        Close(end);
        Post(end, TransportEventKind.Failed, ITransport.HostPeer);
    }

    internal void Advance() => _frame++;

    internal (Action<int, ulong, byte[]>, Func<(int, ulong, byte[], string?)?>) Plug(string name)
    {
        End end = _ends[name] = new End(name);
        return ((request, peer, message) => Handle(end, (QueueTransport.Request)request, peer, message),
            () => end.Inbox.TryPeek(out var next) && next.Frame <= _frame ? end.Inbox.Dequeue().Event : null);
    }

    private void Handle(End end, QueueTransport.Request request, ulong peer, byte[] message)
    {
        End? other = end == _host ? _ends.Values.FirstOrDefault(guest => guest.Peer == peer) : end.Peer is null ? null : _host;
        switch (request)
        {
            case QueueTransport.Request.Listen:
                _host = end;
                break;
            case QueueTransport.Request.Connect when _host is not null:
                end.Peer = ++_lastPeer;
                Post(_host, TransportEventKind.Connected, _lastPeer, identity: end.Name);
                Post(end, TransportEventKind.Connected, ITransport.HostPeer, identity: _host.Name);
                break;
            case QueueTransport.Request.Send when other is not null:
                other.NumOfBytes += message.Length;
                Post(other, TransportEventKind.Received, end.Peer ?? ITransport.HostPeer, Tamper?.Invoke(other.Name, message) ?? message);
                break;
            case QueueTransport.Request.Disconnect when other is not null:
                Dismiss(other);
                break;
            case QueueTransport.Request.Close:
                Close(end);
                break;
        }
    }

    private void Close(End end)
    {
        end.Inbox.Clear();
        if (end == _host)
        {
            _host = null;
            foreach (End guest in _ends.Values.Where(guest => guest.Peer is not null))
                Dismiss(guest);
        }
        else if (end.Peer is { } peer)
        {
            end.Peer = null;
            Post(_host!, TransportEventKind.Left, peer);
        }
    }

    private void Dismiss(End guest)
    {
        guest.Peer = null;
        Post(guest, TransportEventKind.Left, ITransport.HostPeer);
    }

    private void Post(End to, TransportEventKind kind, ulong peer, byte[]? message = null, string? identity = null)
    {
        int frames = (int)MathF.Round((DelayInS + JitterInS * _random.NextSingle()) / Clock.FrameLength);
        to.Inbox.Enqueue((_frame + frames, ((int)kind, peer, message ?? [], identity)));
    }

    private sealed class End(string name)
    {
        public string Name { get; } = name;

        public Queue<(int Frame, (int, ulong, byte[], string?) Event)> Inbox { get; } = new();

        /// <summary>The number of a guest that is connected.</summary>
        public ulong? Peer { get; set; }

        public long NumOfBytes { get; set; }
    }
}

using System.Runtime.InteropServices;

namespace Ironwake.Engine.Network;

/// <summary>The peers behind a transport, and the records on their way to them. One record is written at a time.</summary>
internal sealed class NetLink(ITransport transport, int longestMessage)
{
    private const int LongestLengthPrefix = 3;

    private readonly NetWriter _record = new();

    public ITransport Transport { get; } = transport;

    public List<Peer> Peers { get; } = [];

    public Peer? Find(ulong id)
    {
        foreach (Peer peer in CollectionsMarshal.AsSpan(Peers))
        {
            if (peer.Id == id)
                return peer;
        }

        return null;
    }

    public NetWriter Begin(RecordKind kind)
    {
        _record.Clear();
        _record.WriteByte((byte)kind);
        return _record;
    }

    /// <summary>Sends the record that was begun last to one peer, or else to all that are connected.</summary>
    public void Send(Peer? to = null)
    {
        if (_record.Length + LongestLengthPrefix > longestMessage)
            throw new InvalidOperationException($"A record of {_record.Length} bytes is too long to be sent.");

        foreach (Peer peer in CollectionsMarshal.AsSpan(Peers))
        {
            if (to is null ? !peer.IsConnected : peer != to)
                continue;
            if (peer.Outbox.Length + LongestLengthPrefix + _record.Length > longestMessage)
                Flush(peer);
            peer.Outbox.WriteBytes(_record.Written);
        }
    }

    public void Flush()
    {
        foreach (Peer peer in CollectionsMarshal.AsSpan(Peers))
            Flush(peer);
    }

    public void Flush(Peer peer)
    {
        if (peer.Outbox.Length > 0)
            Transport.Send(peer.Id, peer.Outbox.Written);
        peer.Outbox.Clear();
    }
}

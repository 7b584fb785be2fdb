namespace Ironwake.Engine.Network;

/// <summary>Messages by name, which need no object. One that nobody listens to is dropped.</summary>
public sealed class NetMessages
{
    private readonly Dictionary<string, Action<ulong, NetReader>> _listeners = [];
    private readonly NetSession _session;

    internal NetMessages(NetSession session) => _session = session;

    /// <param name="listener">Gets the sender and the message.</param>
    public void Register(string name, Action<ulong, NetReader> listener) => _listeners[name] = listener;

    public void Unregister(string name) => _listeners.Remove(name);

    /// <summary>Reaches also a guest that still waits to be let in.</summary>
    public void Send(string name, ulong peer, NetWriter message)
    {
        if (_session.Link?.Find(peer) is { } to)
            Send(name, message, to);
    }

    public void SendToAll(string name, NetWriter message) => Send(name, message, to: null);

    internal void Read(NetReader record, ulong sender)
    {
        if (_listeners.TryGetValue(record.ReadText(), out Action<ulong, NetReader>? listener))
            listener(sender, new NetReader(record.ReadBytes()));
    }

    private void Send(string name, NetWriter message, Peer? to)
    {
        if (_session.Link is not { } link)
            return;

        NetWriter record = link.Begin(RecordKind.Named);
        record.WriteText(name);
        record.WriteBytes(message.Written);
        link.Send(to);
    }
}

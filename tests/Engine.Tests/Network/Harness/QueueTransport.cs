using Ironwake.Engine.Network;

namespace Ironwake.Engine.Tests.Network;

/// <summary>A game's end of a <see cref="QueueNetwork"/>, which lies outside the game and is reached by delegates alone.</summary>
internal sealed class QueueTransport(Action<int, ulong, byte[]> tell, Func<(int, ulong, byte[], string?)?> poll) : ITransport
{
    internal enum Request
    {
        Listen,
        Connect,
        Send,
        Disconnect,
        Close,
    }

    public void Listen() => Tell(Request.Listen);

    public void Connect() => Tell(Request.Connect);

    public void Send(ulong peer, ReadOnlySpan<byte> message) => Tell(Request.Send, peer, message);

    public void Disconnect(ulong peer) => Tell(Request.Disconnect, peer);

    public void Close(bool discardQueue = false) => Tell(Request.Close);

    public bool TryPoll(out TransportEvent happened)
    {
        (int Kind, ulong Peer, byte[] Message, string? Identity)? next = poll();
        happened = next is { } found ? new TransportEvent((TransportEventKind)found.Kind, found.Peer, found.Message, found.Identity) : default;
        return next is not null;
    }

    private void Tell(Request request, ulong peer = 0, ReadOnlySpan<byte> message = default) => tell((int)request, peer, message.ToArray());
}

namespace Ironwake.Engine.Network;

/// <summary>
/// Carries whole messages between a host and its guests, reliably and in order. No call waits, and none throws because
/// of the network: what happens comes out of <see cref="TryPoll"/>. After <see cref="Close"/> it may be started again.
/// </summary>
public interface ITransport
{
    /// <summary>The peer that a guest is connected to. Guests are numbered from 1, and no number comes twice while it listens.</summary>
    const ulong HostPeer = 0;

    /// <summary>The longest message, in bytes.</summary>
    const int MaxMessageLength = 256 * 1024;

    /// <summary>Begins to take guests.</summary>
    void Listen();

    /// <summary>Begins to look for the host, and keeps trying for a few seconds.</summary>
    void Connect();

    /// <summary>Takes the oldest thing that has happened, if there is one.</summary>
    bool TryPoll(out TransportEvent happened);

    /// <summary>Sends a copy of the message. One for a peer that isn't connected is dropped.</summary>
    void Send(ulong peer, ReadOnlySpan<byte> message);

    /// <summary>
    /// Lets a guest go, after what was sent to it. The guest hears <see cref="TransportEventKind.Left"/>; the host
    /// hears no more of it.
    /// </summary>
    void Disconnect(ulong peer);

    /// <summary>Ends the link. The others hear <see cref="TransportEventKind.Left"/>; this side hears nothing more.</summary>
    /// <param name="discardQueue">Whether what hasn't left yet is dropped.</param>
    void Close(bool discardQueue = false);
}

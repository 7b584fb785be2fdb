namespace Ironwake.Engine.Network;

/// <summary>Something that happened on an <see cref="ITransport"/>.</summary>
/// <param name="Message">What was received. It belongs to the receiver.</param>
/// <param name="Identity">Who has connected, if somebody whom both trust vouches for that: the peer's player id.</param>
public readonly record struct TransportEvent(
    TransportEventKind Kind, ulong Peer, ReadOnlyMemory<byte> Message = default, string? Identity = null);

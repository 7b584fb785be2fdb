using System.Buffers.Binary;
using System.Net.WebSockets;
using System.Runtime.CompilerServices;
using Ironwake.Engine.Network;

namespace Ironwake.Online.Protocol;

/// <summary>
/// One message on the relay's WebSocket: a kind, a peer, and the rest. From the relay it tells what a peer did, and the
/// rest of "connected" is that peer's player id. To the relay, "received" sends to a peer and "left" dismisses one.
/// </summary>
public readonly struct RelayFrame(Memory<byte> bytes)
{
    private const int HeaderLength = 1 + sizeof(ulong);
    private const int FirstBufferLength = 4096;

    /// <summary>How often each end of a link asks whether the other is still there.</summary>
    public static TimeSpan KeepAliveInterval { get; } = TimeSpan.FromSeconds(2);

    /// <summary>How long it waits for the answer.</summary>
    public static TimeSpan KeepAliveTimeout { get; } = TimeSpan.FromSeconds(8);

    public ReadOnlyMemory<byte> Bytes => bytes;

    public TransportEventKind Kind => (TransportEventKind)bytes.Span[0];

    public ulong Peer
    {
        get => BinaryPrimitives.ReadUInt64LittleEndian(bytes.Span[1..]);
        set => BinaryPrimitives.WriteUInt64LittleEndian(bytes.Span[1..], value);
    }

    public ReadOnlySpan<byte> Rest => bytes.Span[HeaderLength..];

    public static RelayFrame Create(TransportEventKind kind, ulong peer, ReadOnlySpan<byte> rest = default)
    {
        byte[] bytes = new byte[HeaderLength + rest.Length];
        bytes[0] = (byte)kind;
        rest.CopyTo(bytes.AsSpan(HeaderLength));
        return new RelayFrame(bytes) { Peer = peer };
    }

    /// <summary>The frames that arrive until the socket is closed. Each is valid until the next is asked for.</summary>
    /// <exception cref="InvalidDataException">A message is too short or too long.</exception>
    public static async IAsyncEnumerable<RelayFrame> ReadAll(
        WebSocket socket, [EnumeratorCancellation] CancellationToken cancellation)
    {
        const int Longest = HeaderLength + ITransport.MaxMessageLength;
        byte[] buffer = new byte[FirstBufferLength];
        int length = 0;
        while (true)
        {
            if (length == buffer.Length)
                Array.Resize(ref buffer, Math.Min(2 * length, Longest + 1));

            ValueWebSocketReceiveResult part = await socket.ReceiveAsync(buffer.AsMemory(length), cancellation);
            if (part.MessageType == WebSocketMessageType.Close)
                yield break;

            length += part.Count;
            if (length > Longest || part.EndOfMessage && length < HeaderLength)
                throw new InvalidDataException($"A message of {length} bytes is no frame.");
            if (!part.EndOfMessage)
                continue;

            yield return new RelayFrame(buffer.AsMemory(0, length));
            length = 0;
        }
    }

    /// <summary>Whether an exception only says that a link has ended, in one of the many ways it can.</summary>
    public static bool EndsLink(Exception exception) =>
        exception is WebSocketException or IOException or InvalidDataException or OperationCanceledException
            or ObjectDisposedException or TimeoutException;
}

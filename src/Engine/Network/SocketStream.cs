using System.Buffers.Binary;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Ironwake.Engine.Network;

/// <summary>Whole messages over one socket, each after its length. No call waits.</summary>
internal sealed class SocketStream : IDisposable
{
    /// <summary>A peer that lets so many bytes wait has stopped reading.</summary>
    private const int MostUnsentBytes = 16 * ITransport.MaxMessageLength;

    private readonly Socket _socket;
    private readonly List<byte> _unsent = [];
    private readonly byte[] _length = new byte[sizeof(int)];
    private byte[]? _message;
    private int _numOfBytesRead;

    public SocketStream(Socket socket) => (_socket, socket.Blocking, socket.NoDelay) = (socket, false, true);

    public bool HasEnded { get; private set; }

    public void Send(ReadOnlySpan<byte> message)
    {
        Span<byte> length = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(length, message.Length);
        _unsent.AddRange(length);
        _unsent.AddRange(message);
        Flush();
    }

    public byte[]? TryReceive()
    {
        Flush();
        if (_message is null && Fill(_length))
        {
            int length = BinaryPrimitives.ReadInt32LittleEndian(_length);
            HasEnded |= length is < 0 or > ITransport.MaxMessageLength;
            _message = HasEnded ? null : new byte[length];
        }

        if (_message is not { } message || !Fill(message))
            return null;

        _message = null;
        return message;
    }

    public void Dispose() => _socket.Dispose();

    /// <summary>A socket that fails here is found ended by the next read, after all that has arrived.</summary>
    private void Flush()
    {
        if (_unsent.Count > 0)
            _unsent.RemoveRange(0, Math.Max(0, _socket.Send(CollectionsMarshal.AsSpan(_unsent), SocketFlags.None, out _)));
        HasEnded |= _unsent.Count > MostUnsentBytes;
    }

    /// <summary>Reads on where the last call stopped, and tells whether the buffer is full.</summary>
    private bool Fill(byte[] buffer)
    {
        while (_numOfBytesRead < buffer.Length && !HasEnded)
        {
            int count = _socket.Receive(buffer.AsSpan(_numOfBytesRead), SocketFlags.None, out SocketError error);
            if (error == SocketError.WouldBlock)
                return false;
            HasEnded = count <= 0;
            _numOfBytesRead += count;
        }

        _numOfBytesRead = 0;
        return !HasEnded;
    }
}

using System.Net;
using System.Net.Sockets;

namespace Ironwake.Engine.Network;

/// <summary>A transport straight to an address, over TCP. It neither encrypts nor vouches for anybody.</summary>
/// <param name="address">In numbers, such as 127.0.0.1. A host listens there.</param>
public sealed class AddressTransport(string address, int port) : ITransport
{
    private const int MaxNumOfGuests = 8;

    private readonly IPEndPoint _endPoint = new(IPAddress.Parse(address), port);
    private readonly Dictionary<ulong, SocketStream> _peers = [];
    private readonly Queue<TransportEvent> _happened = new();
    private Socket? _listener;
    private (Socket Socket, Task Done)? _attempt;
    private ulong _lastPeer;

    public void Listen()
    {
        Close();
        try
        {
            _listener = CreateSocket();
            _listener.Bind(_endPoint);
            _listener.Listen();
        }
        catch (SocketException exception)
        {
            Fail(exception);
        }
    }

    public void Connect()
    {
        Close();
        Socket socket = CreateSocket();
        _attempt = (socket, socket.ConnectAsync(_endPoint));
    }

    public bool TryPoll(out TransportEvent happened)
    {
        if (_happened.Count == 0)
            Look();
        return _happened.TryDequeue(out happened);
    }

    public void Send(ulong peer, ReadOnlySpan<byte> message) => _peers.GetValueOrDefault(peer)?.Send(message);

    public void Disconnect(ulong peer)
    {
        if (_peers.Remove(peer, out SocketStream? stream))
            stream.Dispose();
    }

    /// <remarks>What the system has taken over still leaves; what it hasn't is dropped either way.</remarks>
    public void Close(bool discardQueue = false)
    {
        foreach (SocketStream stream in _peers.Values)
            stream.Dispose();
        _peers.Clear();
        _happened.Clear();
        _listener?.Dispose();
        _attempt?.Socket.Dispose();
        _attempt?.Done.ContinueWith(static ended => ended.Exception, TaskScheduler.Default);
        (_listener, _attempt) = (null, null);
    }

    private Socket CreateSocket() => new(_endPoint.AddressFamily, SocketType.Stream, ProtocolType.Tcp);

    private void Look()
    {
        try
        {
            if (_attempt is { Done.IsCompleted: true } attempt)
            {
                attempt.Done.GetAwaiter().GetResult();
                _attempt = null;
                Add(ITransport.HostPeer, attempt.Socket);
            }

            if (_peers.Count < MaxNumOfGuests && _listener?.Poll(TimeSpan.Zero, SelectMode.SelectRead) == true)
                Add(++_lastPeer, _listener.Accept());
        }
        catch (SocketException exception)
        {
            Fail(exception);
        }

        foreach ((ulong peer, SocketStream stream) in _peers)
        {
            if (stream.TryReceive() is { } message)
            {
                _happened.Enqueue(new TransportEvent(TransportEventKind.Received, peer, message));
            }
            else if (stream.HasEnded)
            {
                Disconnect(peer);
                _happened.Enqueue(new TransportEvent(TransportEventKind.Left, peer));
            }
        }
    }

    private void Add(ulong peer, Socket socket)
    {
        _peers.Add(peer, new SocketStream(socket));
        _happened.Enqueue(new TransportEvent(TransportEventKind.Connected, peer));
    }

    private void Fail(SocketException exception)
    {
        Log.Warning($"[Network] {_endPoint}: {exception.Message}");
        Close();
        _happened.Enqueue(new TransportEvent(TransportEventKind.Failed, ITransport.HostPeer));
    }
}

using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>One WebSocket to the relay, from its start to its end. It runs off the caller's thread, between two queues.</summary>
internal sealed class RelayLink
{
    /// <summary>How many bytes may wait in each direction. Beyond that, sending fails and receiving pauses.</summary>
    private const int QueueLimit = 8 * 1024 * 1024;

    /// <summary>What a message weighs beside its bytes, so that empty ones fill a queue too.</summary>
    private const int MessageWeight = 64;

    private static readonly TimeSpan ConnectLimit = TimeSpan.FromSeconds(8);
    private static readonly TimeSpan RetryPause = TimeSpan.FromMilliseconds(100);
    private static readonly TimeSpan FarewellLimit = TimeSpan.FromSeconds(2);

    private readonly Channel<RelayFrame> _outgoing = Channel.CreateUnbounded<RelayFrame>(new() { SingleReader = true });
    private readonly ConcurrentQueue<TransportEvent> _incoming = new();
    private readonly CancellationTokenSource _end = new();
    private readonly RelayServerData _seat;
    private readonly ServerAddress _server;
    private readonly string? _token;
    private readonly bool _isGuest;
    private volatile bool _isConnected;
    private int _outgoingWeight;
    private int _incomingWeight;

    public RelayLink(RelayServerData seat, ServerAddress server, string? token, bool isGuest)
    {
        (_seat, _server, _token, _isGuest) = (seat, server, token, isGuest);
        _ = Task.Run(RunAsync);
    }

    public bool TryTake(out TransportEvent happened)
    {
        if (!_incoming.TryDequeue(out happened))
            return false;

        Interlocked.Add(ref _incomingWeight, -(happened.Message.Length + MessageWeight));
        return true;
    }

    public void Send(RelayFrame frame)
    {
        if (Interlocked.Add(ref _outgoingWeight, frame.Bytes.Length + MessageWeight) > QueueLimit)
            Close(discardQueue: true);
        else
            _outgoing.Writer.TryWrite(frame);
    }

    public void Close(bool discardQueue)
    {
        _outgoing.Writer.TryComplete();
        _end.CancelAfter(discardQueue || !_isConnected ? TimeSpan.Zero : FarewellLimit);
    }

    private async Task RunAsync()
    {
        bool hasHostLeft = false;
        try
        {
            using HttpMessageInvoker http = new(_server.CreateHandler());
            using ClientWebSocket socket = await ConnectAsync(http);
            _isConnected = true;
            _ = SendAllAsync(socket);
            hasHostLeft = await ReceiveAllAsync(socket);
        }
        catch (Exception exception)
        {
            if (!_end.IsCancellationRequested)
                Log.Warning($"[Relay] The link has ended: {exception.GetBaseException().Message}");
        }

        _outgoing.Writer.TryComplete();
        if (!hasHostLeft)
            Tell(new TransportEvent(TransportEventKind.Failed, ITransport.HostPeer));
    }

    /// <remarks>A host publishes its code just before it listens, so a guest who is early tries again.</remarks>
    private async Task<ClientWebSocket> ConnectAsync(HttpMessageInvoker http)
    {
        Uri address = new UriBuilder(_server.IsEncrypted ? "wss" : "ws", _seat.Host, _seat.Port, Routes.RelaySocket + _seat.AllocationId).Uri;
        if (!_server.IsEncrypted && !address.IsLoopback)
            throw new InvalidDataException("A relay on another machine is reached with encryption only.");

        using CancellationTokenSource patience = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
        patience.CancelAfter(ConnectLimit);
        while (true)
        {
            ClientWebSocket socket = CreateSocket();
            try
            {
                await socket.ConnectAsync(address, http, patience.Token);
                return socket;
            }
            catch (WebSocketException) when (socket.HttpStatusCode is HttpStatusCode.Conflict or HttpStatusCode.TooManyRequests)
            {
                await Task.Delay(RetryPause, patience.Token);
            }
        }
    }

    private ClientWebSocket CreateSocket()
    {
        ClientWebSocket socket = new();
        socket.Options.CollectHttpResponseDetails = true;
        socket.Options.KeepAliveInterval = RelayFrame.KeepAliveInterval;
        socket.Options.KeepAliveTimeout = RelayFrame.KeepAliveTimeout;
        socket.Options.SetRequestHeader("Authorization", $"Bearer {_token}");
        socket.Options.SetRequestHeader(Routes.RelayKeyHeader, Convert.ToBase64String(_seat.Key));
        return socket;
    }

    private async Task SendAllAsync(WebSocket socket)
    {
        try
        {
            await foreach (RelayFrame frame in _outgoing.Reader.ReadAllAsync(_end.Token))
            {
                await socket.SendAsync(frame.Bytes, WebSocketMessageType.Binary, endOfMessage: true, _end.Token);
                Interlocked.Add(ref _outgoingWeight, -(frame.Bytes.Length + MessageWeight));
            }

            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _end.Token);
        }
        catch (Exception exception) when (RelayFrame.EndsLink(exception))
        {
            // The receiving side hears of it too, after all that has arrived, and tells.
        }
    }

    /// <summary>Tells whether it ended because the host has gone.</summary>
    private async Task<bool> ReceiveAllAsync(WebSocket socket)
    {
        await foreach (RelayFrame frame in RelayFrame.ReadAll(socket, _end.Token))
        {
            Tell(frame.Kind switch
            {
                TransportEventKind.Connected => new(frame.Kind, frame.Peer, Identity: Encoding.UTF8.GetString(frame.Rest)),
                TransportEventKind.Received => new(frame.Kind, frame.Peer, frame.Rest.ToArray()),
                TransportEventKind.Left => new(frame.Kind, frame.Peer),
                _ => throw new InvalidDataException($"The relay sends a frame of the kind {frame.Kind}."),
            });
            if (_isGuest && frame.Kind == TransportEventKind.Left)
                return true;
            while (Volatile.Read(ref _incomingWeight) > QueueLimit)
                await Task.Delay(RetryPause, _end.Token);
        }

        return false;
    }

    private void Tell(TransportEvent happened)
    {
        Interlocked.Add(ref _incomingWeight, happened.Message.Length + MessageWeight);
        _incoming.Enqueue(happened);
    }
}

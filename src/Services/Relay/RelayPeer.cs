using System.Net.WebSockets;
using System.Text;
using Ironwake.Engine.Network;
using Ironwake.Online.Protocol;

namespace Ironwake.Services.Relay;

/// <summary>One player's socket at the relay. Nothing queues here: whoever sends to it waits until the bytes are on their way.</summary>
/// <remarks>When the server ends, every player is told so, and nobody that the other has left.</remarks>
internal sealed class RelayPeer : IDisposable
{
    /// <summary>The farewell that only the server itself can say.</summary>
    private const WebSocketCloseStatus ServerEnds = WebSocketCloseStatus.EndpointUnavailable;

    /// <summary>Who takes no bytes for so long is cut off.</summary>
    private static readonly TimeSpan SendLimit = TimeSpan.FromSeconds(5);

    /// <summary>What the server's own end leaves a player to answer the farewell.</summary>
    private static readonly TimeSpan FarewellLimit = TimeSpan.FromSeconds(1);

    private readonly SemaphoreSlim _sender = new(1, 1);
    private readonly Lock _gate = new();
    private readonly WebSocket _socket;
    private readonly CancellationToken _shutdown;
    private readonly CancellationTokenRegistration _farewell;
    private bool _hasEnded;

    public RelayPeer(string playerId, WebSocket socket, CancellationToken shutdown)
    {
        (PlayerId, _socket, _shutdown) = (playerId, socket, shutdown);
        _farewell = shutdown.Register(() => _ = SayServerEnds());
    }

    public string PlayerId { get; }

    public void Dispose() => _farewell.Dispose();

    /// <summary>Hands on every frame that the player sends, until the link ends in any way.</summary>
    public async Task Listen(Func<RelayFrame, ValueTask> handle)
    {
        try
        {
            await foreach (RelayFrame frame in RelayFrame.ReadAll(_socket, CancellationToken.None))
                await handle(frame);
        }
        catch (Exception exception) when (RelayFrame.EndsLink(exception))
        {
            CutOff();
        }
    }

    public ValueTask Send(RelayFrame frame) => Use(frame, static (socket, frame) =>
        socket.SendAsync(frame.Bytes, WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None));

    public ValueTask TellConnected(ulong peer, string identity) =>
        Send(RelayFrame.Create(TransportEventKind.Connected, peer, Encoding.UTF8.GetBytes(identity)));

    public ValueTask TellLeft(ulong peer) => Send(RelayFrame.Create(TransportEventKind.Left, peer));

    /// <summary>Tells a guest that the host has gone, and cuts the link once that has had time to arrive.</summary>
    public async ValueTask Dismiss()
    {
        await TellLeft(ITransport.HostPeer);
        _ = Task.Delay(SendLimit, CancellationToken.None).ContinueWith(_ => CutOff(), TaskScheduler.Default);
    }

    /// <summary>The last call of the request that owns the socket.</summary>
    public async Task Close()
    {
        await Use(default, static (socket, _) => CloseOutput(socket, WebSocketCloseStatus.NormalClosure));
        lock (_gate)
            _hasEnded = true;
    }

    /// <remarks>Aborting reaches into the request, which must not be touched once it has ended.</remarks>
    public void CutOff()
    {
        lock (_gate)
        {
            if (!_hasEnded)
                _socket.Abort();
        }
    }

    private static ValueTask CloseOutput(WebSocket socket, WebSocketCloseStatus status) => new(socket.CloseOutputAsync(status, null, CancellationToken.None));

    private async Task SayServerEnds()
    {
        await Use(default, static (socket, _) => CloseOutput(socket, ServerEnds), isFarewell: true);
        await Task.Delay(FarewellLimit, CancellationToken.None);
        CutOff();
    }

    private async ValueTask Use(RelayFrame frame, Func<WebSocket, RelayFrame, ValueTask> send, bool isFarewell = false)
    {
        await _sender.WaitAsync(CancellationToken.None);
        Task? slow = null;
        try
        {
            if (_shutdown.IsCancellationRequested && !isFarewell)
                return;

            ValueTask sending = send(_socket, frame);
            if (sending.IsCompleted)
                await sending;
            else
                await (slow = sending.AsTask()).WaitAsync(SendLimit);
        }
        catch (Exception exception) when (RelayFrame.EndsLink(exception))
        {
            CutOff();
            _ = slow?.ContinueWith(late => late.Exception, TaskScheduler.Default);
        }
        finally
        {
            _sender.Release();
        }
    }
}

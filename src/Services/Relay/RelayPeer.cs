using System.Net.WebSockets;
using System.Text;
using Ironwake.Engine.Network;
using Ironwake.Online.Protocol;

namespace Ironwake.Services.Relay;

/// <summary>One player's socket at the relay. Nothing queues here: whoever sends to it waits until the bytes are on their way.</summary>
/// <param name="shutdown">When the server ends, every link is cut, and nobody is told that the other has left.</param>
internal sealed class RelayPeer(string playerId, WebSocket socket, CancellationToken shutdown)
{
    /// <summary>Who takes no bytes for so long is cut off.</summary>
    private static readonly TimeSpan SendLimit = TimeSpan.FromSeconds(5);

    private readonly SemaphoreSlim _sender = new(1, 1);
    private readonly Lock _gate = new();
    private bool _hasEnded;

    public string PlayerId => playerId;

    /// <summary>Hands on every frame that the player sends, until the link ends in any way.</summary>
    public async Task Listen(Func<RelayFrame, ValueTask> handle)
    {
        try
        {
            await foreach (RelayFrame frame in RelayFrame.ReadAll(socket, shutdown))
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
        _ = Task.Delay(SendLimit, shutdown).ContinueWith(_ => CutOff(), TaskScheduler.Default);
    }

    /// <summary>The last call of the request that owns the socket.</summary>
    public async Task Close()
    {
        await Use(default, static (socket, _) =>
            new ValueTask(socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None)));
        lock (_gate)
            _hasEnded = true;
    }

    /// <remarks>Aborting reaches into the request, which must not be touched once it has ended.</remarks>
    public void CutOff()
    {
        lock (_gate)
        {
            if (!_hasEnded)
                socket.Abort();
        }
    }

    private async ValueTask Use(RelayFrame frame, Func<WebSocket, RelayFrame, ValueTask> send)
    {
        await _sender.WaitAsync(CancellationToken.None);
        Task? slow = null;
        try
        {
            shutdown.ThrowIfCancellationRequested();
            ValueTask sending = send(socket, frame);
            if (sending.IsCompleted)
                await sending;
            else
                await (slow = sending.AsTask()).WaitAsync(SendLimit, shutdown);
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

namespace Ironwake.PvP.Infrastructure;

/// <summary>Unsubscribes its handler, once.</summary>
public sealed class DisposableSubscription<T>(IMessageChannel<T> channel, Action<T> handler) : IDisposable
{
    private (IMessageChannel<T> Channel, Action<T> Handler)? _subscribed = (channel, handler);

    public void Dispose()
    {
        if (_subscribed is { Channel.IsDisposed: false } subscribed)
            subscribed.Channel.Unsubscribe(subscribed.Handler);
        _subscribed = null;
    }
}

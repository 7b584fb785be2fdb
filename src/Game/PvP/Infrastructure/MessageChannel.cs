namespace Ironwake.PvP.Infrastructure;

/// <summary>A channel whose handlers may subscribe and unsubscribe anything while a message is delivered.</summary>
public class MessageChannel<T> : IMessageChannel<T>
{
    private readonly List<Action<T>> _messageHandlers = [];

    /// <summary>Whether to add or to remove each, at the next publication.</summary>
    private readonly OrderedDictionary<Action<T>, bool> _pendingHandlers = [];

    public bool IsDisposed { get; private set; }

    public virtual void Dispose()
    {
        if (IsDisposed)
            return;

        IsDisposed = true;
        _messageHandlers.Clear();
        _pendingHandlers.Clear();
    }

    public virtual void Publish(T message)
    {
        foreach ((Action<T> handler, bool isAdded) in _pendingHandlers)
        {
            if (isAdded)
                _messageHandlers.Add(handler);
            else
                _messageHandlers.Remove(handler);
        }

        _pendingHandlers.Clear();
        foreach (Action<T> handler in _messageHandlers)
            handler(message);
    }

    public virtual IDisposable Subscribe(Action<T> handler)
    {
        Request(handler, isAdded: true);
        return new DisposableSubscription<T>(this, handler);
    }

    public void Unsubscribe(Action<T> handler)
    {
        if (IsSubscribed(handler))
            Request(handler, isAdded: false);
    }

    private bool IsSubscribed(Action<T> handler) =>
        _pendingHandlers.TryGetValue(handler, out bool isAdded) ? isAdded : _messageHandlers.Contains(handler);

    /// <summary>Opposite requests cancel out.</summary>
    private void Request(Action<T> handler, bool isAdded)
    {
        if (!_pendingHandlers.TryAdd(handler, isAdded) && _pendingHandlers[handler] != isAdded)
            _pendingHandlers.Remove(handler);
    }
}

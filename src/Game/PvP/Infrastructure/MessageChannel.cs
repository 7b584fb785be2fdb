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

/// <inheritdoc cref="IBufferedMessageChannel{T}"/>
public sealed class BufferedMessageChannel<T> : MessageChannel<T>, IBufferedMessageChannel<T>
{
    public bool HasBufferedMessage { get; private set; }

    public T? BufferedMessage { get; private set; }

    public override void Publish(T message)
    {
        (HasBufferedMessage, BufferedMessage) = (true, message);
        base.Publish(message);
    }

    public override IDisposable Subscribe(Action<T> handler)
    {
        IDisposable subscription = base.Subscribe(handler);
        if (HasBufferedMessage)
            handler(BufferedMessage!);
        return subscription;
    }
}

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

/// <summary>Disposes its members in the order of their adding, and can then be filled again.</summary>
public sealed class DisposableGroup : IDisposable
{
    private readonly List<IDisposable> _disposables = [];

    public void Add(IDisposable disposable) => _disposables.Add(disposable);

    public void Dispose()
    {
        _disposables.ForEach(disposable => disposable.Dispose());
        _disposables.Clear();
    }
}

/// <summary>Carries messages of one type between parts that don't know each other.</summary>
public interface IMessageChannel<T> : IPublisher<T>, ISubscriber<T>, IDisposable
{
    bool IsDisposed { get; }
}

/// <summary>A channel that tells a new subscriber its last message at once.</summary>
public interface IBufferedMessageChannel<T> : IMessageChannel<T>
{
    bool HasBufferedMessage { get; }

    T? BufferedMessage { get; }
}

/// <summary>The side of a channel that sends.</summary>
public interface IPublisher<in T>
{
    void Publish(T message);
}

/// <summary>The side of a channel that listens. Both operations take effect at the next publication.</summary>
public interface ISubscriber<out T>
{
    IDisposable Subscribe(Action<T> handler);

    void Unsubscribe(Action<T> handler);
}

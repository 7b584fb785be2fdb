namespace Ironwake.PvP.Infrastructure;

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

namespace Ironwake.PvP.Infrastructure;

/// <summary>A channel that tells a new subscriber its last message at once.</summary>
public interface IBufferedMessageChannel<T> : IMessageChannel<T>
{
    bool HasBufferedMessage { get; }

    T? BufferedMessage { get; }
}

namespace Ironwake.PvP.Infrastructure;

/// <summary>Carries messages of one type between parts that don't know each other.</summary>
public interface IMessageChannel<T> : IPublisher<T>, ISubscriber<T>, IDisposable
{
    bool IsDisposed { get; }
}

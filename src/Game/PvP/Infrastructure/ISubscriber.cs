namespace Ironwake.PvP.Infrastructure;

/// <summary>The side of a channel that listens. Both operations take effect at the next publication.</summary>
public interface ISubscriber<out T>
{
    IDisposable Subscribe(Action<T> handler);

    void Unsubscribe(Action<T> handler);
}

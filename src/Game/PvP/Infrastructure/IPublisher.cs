namespace Ironwake.PvP.Infrastructure;

/// <summary>The side of a channel that sends.</summary>
public interface IPublisher<in T>
{
    void Publish(T message);
}

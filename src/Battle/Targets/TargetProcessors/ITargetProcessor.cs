using Ironwake.Utils;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>Hands the most wanted target to its consumers, now and whenever it changes.</summary>
public interface ITargetProcessor : IManagedDisposable
{
    void AddTargetConsumer(ITargetConsumer targetConsumer);

    void RemoveTargetConsumer(ITargetConsumer targetConsumer);
}

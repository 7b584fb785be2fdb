using Ironwake.Buildables;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>Hands every consumer the same target for good.</summary>
public sealed class StaticTargetProcessor(ITarget target) : ITargetProcessor
{
    public void AddTargetConsumer(ITargetConsumer targetConsumer) => targetConsumer.Target = target;

    public void RemoveTargetConsumer(ITargetConsumer targetConsumer) { }

    public void DisposeManagedState() { }
}

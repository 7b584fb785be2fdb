using Ironwake.AI.Drones;
using Ironwake.AI.Tasks;
using Ironwake.Utils;

namespace Ironwake.AI;

/// <summary>The computer's opponent. Once disposed it thinks of nothing new, but its crew carries out what was ordered.</summary>
public sealed class ArtificialIntelligence(
    TaskConsumer taskConsumer, IReadOnlyList<IManagedDisposable> taskProducers, DroneConsumerFocusManager focusManager)
    : IManagedDisposable
{
    public bool IsDisposed { get; private set; }

    public void DisposeManagedState()
    {
        if (IsDisposed)
            return;

        IsDisposed = true;
        taskConsumer.DisposeManagedState();
        focusManager.DisposeManagedState();
        foreach (IManagedDisposable producer in taskProducers)
            producer.DisposeManagedState();
    }
}

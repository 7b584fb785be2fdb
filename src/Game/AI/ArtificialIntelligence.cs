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

    /// <summary>What goes on after the disposal: the factories' production, and tasks that wait for their start.</summary>
    public IReadOnlyList<IManagedDisposable> StandingOrders { get; init; } = [];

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

    /// <summary>Leaves the cruiser to somebody else: the standing orders end too.</summary>
    public void Dismiss()
    {
        DisposeManagedState();
        foreach (IManagedDisposable order in StandingOrders)
            order.DisposeManagedState();
    }
}

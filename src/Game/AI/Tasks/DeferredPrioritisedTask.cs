using Ironwake.Utils.Threading;

namespace Ironwake.AI.Tasks;

/// <summary>Passes each start and stop on after a delay. None of them cancels another.</summary>
public sealed class DeferredPrioritisedTask(IPrioritisedTask baseTask, IDeferrer deferrer, float delayInS) : IPrioritisedTask
{
    public event EventHandler? Completed
    {
        add => baseTask.Completed += value;
        remove => baseTask.Completed -= value;
    }

    public TaskPriority Priority => baseTask.Priority;

    public void Start() => deferrer.Defer(baseTask.Start, delayInS);

    public void Stop() => deferrer.Defer(baseTask.Stop, delayInS);

    public override string? ToString() => baseTask.ToString();
}

using Ironwake.AI.Tasks;
using Ironwake.Cruisers;
using Ironwake.Utils;

namespace Ironwake.AI.TaskProducers;

/// <summary>One reason for the opponent to build something.</summary>
public abstract class TaskProducer(TaskList tasks, ICruiserController cruiser, ITaskFactory taskFactory) : IManagedDisposable
{
    protected TaskList Tasks { get; } = tasks;

    protected ICruiserController Cruiser { get; } = cruiser;

    protected ITaskFactory TaskFactory { get; } = taskFactory;

    public abstract void DisposeManagedState();
}

using Ironwake.AI.Tasks;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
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

/// <summary>Works down the build order, one building at a time, whenever there is nothing else to do.</summary>
public sealed class BasicTaskProducer : TaskProducer
{
    private readonly Queue<BuildingKey> _buildOrder;

    public BasicTaskProducer(TaskList tasks, ICruiserController cruiser, ITaskFactory taskFactory, IEnumerable<BuildingKey?> buildOrder)
        : base(tasks, cruiser, taskFactory)
    {
        _buildOrder = new Queue<BuildingKey>(buildOrder.OfType<BuildingKey>());
        Tasks.IsEmptyChanged += OnIsEmptyChanged;
        OnIsEmptyChanged(this, EventArgs.Empty);
    }

    public override void DisposeManagedState() => Tasks.IsEmptyChanged -= OnIsEmptyChanged;

    private void OnIsEmptyChanged(object? sender, EventArgs e)
    {
        if (!Tasks.IsEmpty || !Cruiser.IsAlive)
            return;

        while (_buildOrder.TryDequeue(out BuildingKey? key))
        {
            if (!Cruiser.SlotAccessor.IsSlotAvailable(BuildingTemplates.Get(key).SlotSpecification))
                continue;

            Tasks.Add(TaskFactory.CreateConstructBuildingTask(TaskPriority.Low, key));
            return;
        }

        DisposeManagedState();
    }
}

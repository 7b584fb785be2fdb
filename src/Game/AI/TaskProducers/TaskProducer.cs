using Ironwake.AI.Tasks;
using Ironwake.Buildables.Buildings;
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

/// <summary>
/// Works down the build order, one building at a time, whenever there is nothing else to do. What is beyond the cruiser's
/// drones waits until there are enough, and lets the next one pass.
/// </summary>
public sealed class BasicTaskProducer : TaskProducer
{
    private readonly List<BuildingKey> _buildOrder;

    public BasicTaskProducer(TaskList tasks, ICruiserController cruiser, ITaskFactory taskFactory, IEnumerable<BuildingKey?> buildOrder)
        : base(tasks, cruiser, taskFactory)
    {
        _buildOrder = [.. buildOrder.OfType<BuildingKey>()];
        Tasks.IsEmptyChanged += OnCircumstancesChanged;
        Cruiser.DroneManager.DroneNumChanged += OnCircumstancesChanged;
        AddNextTask();
    }

    public override void DisposeManagedState()
    {
        Tasks.IsEmptyChanged -= OnCircumstancesChanged;
        Cruiser.DroneManager.DroneNumChanged -= OnCircumstancesChanged;
    }

    private void OnCircumstancesChanged(object? sender, EventArgs e) => AddNextTask();

    private void AddNextTask()
    {
        if (!Tasks.IsEmpty || !Cruiser.IsAlive)
            return;

        int next = 0;
        while (next < _buildOrder.Count)
        {
            BuildingKey key = _buildOrder[next];
            IBuilding template = BuildingTemplates.Get(key);
            bool hasSlot = Cruiser.SlotAccessor.IsSlotAvailable(template.SlotSpecification);
            if (hasSlot && !Cruiser.DroneManager.CanSupportDroneConsumer(template.NumOfDronesRequired))
            {
                next++;
                continue;
            }

            _buildOrder.RemoveAt(next);
            if (!hasSlot)
                continue;

            Tasks.Add(TaskFactory.CreateConstructBuildingTask(TaskPriority.Low, key));
            return;
        }

        if (_buildOrder.Count == 0)
            DisposeManagedState();
    }
}

using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Threading;

namespace Ironwake.AI.Tasks;

/// <summary>Makes tasks that take a moment to begin, as a player's hand would.</summary>
public sealed class TaskFactory : ITaskFactory
{
    public const float DEFAULT_DELAY_IN_S = 1.5f;
    public const float MIN_DELAY_IN_S = 0.1f;

    private readonly ICruiserController _cruiser;
    private readonly IDeferrer _deferrer;

    public TaskFactory(ICruiserController cruiser, IDeferrer deferrer)
    {
        _cruiser = cruiser;
        _deferrer = deferrer;
        DelayInS = DEFAULT_DELAY_IN_S;
    }

    /// <summary>For the tasks that are made from now on. The developers' speed controls shorten it until the next battle.</summary>
    public static float DelayInS { get; set; } = DEFAULT_DELAY_IN_S;

    public IPrioritisedTask CreateConstructBuildingTask(TaskPriority priority, IPrefabKey buildingKey) =>
        CreatePrioritisedTask(new ConstructBuildingTask(buildingKey, _cruiser), priority);

    public IPrioritisedTask CreatePrioritisedTask(ITask task, TaskPriority priority) =>
        new DeferredPrioritisedTask(new PrioritisedTask(priority, task), _deferrer, DelayInS);
}

/// <summary>Makes the tasks that the producers ask for.</summary>
public interface ITaskFactory
{
    IPrioritisedTask CreateConstructBuildingTask(TaskPriority priority, IPrefabKey buildingKey);
}

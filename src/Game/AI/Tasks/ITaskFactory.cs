using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.AI.Tasks;

/// <summary>Makes the tasks that the producers ask for.</summary>
public interface ITaskFactory
{
    IPrioritisedTask CreateConstructBuildingTask(TaskPriority priority, IPrefabKey buildingKey);
}

using Ironwake.AI.Tasks;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.AI.TaskProducers;

/// <summary>Orders a lost building again. The wreck still fills its slot at that moment, so it takes another free one.</summary>
public sealed class ReplaceDestroyedBuildingsTaskProducer : TaskProducer
{
    private readonly Dictionary<string, BuildingKey> _buildingNamesToKeys;

    public ReplaceDestroyedBuildingsTaskProducer(
        TaskList tasks, ICruiserController cruiser, ITaskFactory taskFactory, IEnumerable<BuildingKey> buildingKeys)
        : base(tasks, cruiser, taskFactory)
    {
        _buildingNamesToKeys = buildingKeys.ToDictionary(key => BuildingTemplates.Get(key).KeyName);
        Cruiser.BuildingMonitor.BuildingDestroyed += OnBuildingDestroyed;
    }

    public override void DisposeManagedState() => Cruiser.BuildingMonitor.BuildingDestroyed -= OnBuildingDestroyed;

    private void OnBuildingDestroyed(object? sender, BuildingDestroyedEventArgs e)
    {
        if (!_buildingNamesToKeys.TryGetValue(e.DestroyedBuilding.KeyName, out BuildingKey? key)
            || !BuildingTemplates.CanBegin(Cruiser, BuildingTemplates.Get(key)))
        {
            return;
        }

        TaskPriority priority = key.Equals(StaticPrefabKeys.Buildings.DroneStation) ? TaskPriority.High : TaskPriority.Normal;
        Tasks.Add(TaskFactory.CreateConstructBuildingTask(priority, key));
    }
}

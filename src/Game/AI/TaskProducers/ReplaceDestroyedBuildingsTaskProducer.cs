using Ironwake.AI.Tasks;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.AI.TaskProducers;

/// <summary>
/// Orders a lost building again if there are the drones for it. The wreck has cleared its slot by the time that the task begins.
/// What was shot down unfinished would only meet the same end.
/// </summary>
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
        if (!Cruiser.IsAlive
            || e.DestroyedBuilding.BuildableState != BuildableState.Completed
            || !_buildingNamesToKeys.TryGetValue(e.DestroyedBuilding.KeyName, out BuildingKey? key)
            || !Cruiser.DroneManager.CanSupportDroneConsumer(BuildingTemplates.Get(key).NumOfDronesRequired))
        {
            return;
        }

        TaskPriority priority = key.Equals(StaticPrefabKeys.Buildings.DroneStation) ? TaskPriority.High : TaskPriority.Normal;
        Tasks.Add(TaskFactory.CreateConstructBuildingTask(priority, key));
    }
}

using Ironwake.AI.Tasks;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.AI.TaskProducers;

/// <summary>
/// Orders a lost building again as soon as the cruiser has the drones for it. By the time that the task begins, the wreck
/// has cleared its slot. What was lost unfinished is as urgent as the build order, and comes before the rest of it.
/// </summary>
public sealed class ReplaceDestroyedBuildingsTaskProducer : TaskProducer
{
    private readonly Dictionary<string, BuildingKey> _buildingNamesToKeys;
    private readonly List<(BuildingKey Key, TaskPriority Priority)> _lostBuildings = [];

    public ReplaceDestroyedBuildingsTaskProducer(
        TaskList tasks, ICruiserController cruiser, ITaskFactory taskFactory, IEnumerable<BuildingKey> buildingKeys)
        : base(tasks, cruiser, taskFactory)
    {
        _buildingNamesToKeys = buildingKeys.ToDictionary(key => BuildingTemplates.Get(key).KeyName);
        Cruiser.BuildingMonitor.BuildingDestroyed += OnBuildingDestroyed;
        Cruiser.DroneManager.DroneNumChanged += OnDroneNumChanged;
    }

    public override void DisposeManagedState()
    {
        Cruiser.BuildingMonitor.BuildingDestroyed -= OnBuildingDestroyed;
        Cruiser.DroneManager.DroneNumChanged -= OnDroneNumChanged;
    }

    private static TaskPriority FindPriority(BuildingKey key, IBuildable lostBuilding)
    {
        if (lostBuilding.BuildableState != BuildableState.Completed)
            return TaskPriority.Low;

        return key.Equals(StaticPrefabKeys.Buildings.DroneStation) ? TaskPriority.High : TaskPriority.Normal;
    }

    private void OnBuildingDestroyed(object? sender, BuildingDestroyedEventArgs e)
    {
        if (!_buildingNamesToKeys.TryGetValue(e.DestroyedBuilding.KeyName, out BuildingKey? key))
            return;

        _lostBuildings.Add((key, FindPriority(key, e.DestroyedBuilding)));
        OrderWhatIsAffordable();
    }

    private void OnDroneNumChanged(object? sender, DroneNumChangedEventArgs e) => OrderWhatIsAffordable();

    private void OrderWhatIsAffordable()
    {
        if (!Cruiser.IsAlive)
            return;

        foreach ((BuildingKey Key, TaskPriority Priority) lost in _lostBuildings.Where(lost => IsAffordable(lost.Key)).ToList())
        {
            _lostBuildings.Remove(lost);
            Tasks.Add(TaskFactory.CreateConstructBuildingTask(lost.Priority, lost.Key));
        }
    }

    private bool IsAffordable(BuildingKey key) => Cruiser.DroneManager.CanSupportDroneConsumer(BuildingTemplates.Get(key).NumOfDronesRequired);
}

using Ironwake.AI.Tasks;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils.Threading;

namespace Ironwake.AI.TaskProducers;

/// <summary>
/// Orders a lost building again as soon as the cruiser has the drones for it. By the time that the task begins, the wreck
/// has cleared its slot. What was shot down unfinished, or soon after, would only meet the same end there: it is begun
/// elsewhere, or waits. Each further time that this happens to its kind, it waits longer.
/// </summary>
public sealed class ReplaceDestroyedBuildingsTaskProducer : TaskProducer
{
    private readonly IDeferrer _deferrer;
    private readonly Dictionary<string, BuildingKey> _buildingNamesToKeys;
    private readonly List<BuildingKey> _lostBuildings = [];
    private readonly Dictionary<BuildingKey, int> _numOfQuickLosses = [];

    public ReplaceDestroyedBuildingsTaskProducer(
        TaskList tasks, ICruiserController cruiser, ITaskFactory taskFactory, IDeferrer deferrer, IEnumerable<BuildingKey> buildingKeys)
        : base(tasks, cruiser, taskFactory)
    {
        _deferrer = deferrer;
        _buildingNamesToKeys = buildingKeys.ToDictionary(key => BuildingTemplates.Get(key).KeyName);
        Cruiser.BuildingMonitor.BuildingDestroyed += OnBuildingDestroyed;
        Cruiser.DroneManager.DroneNumChanged += OnDroneNumChanged;
    }

    public override void DisposeManagedState()
    {
        Cruiser.BuildingMonitor.BuildingDestroyed -= OnBuildingDestroyed;
        Cruiser.DroneManager.DroneNumChanged -= OnDroneNumChanged;
    }

    private void OnBuildingDestroyed(object? sender, BuildingDestroyedEventArgs e)
    {
        if (!_buildingNamesToKeys.TryGetValue(e.DestroyedBuilding.KeyName, out BuildingKey? key))
            return;

        bool isUnderFire = Cruiser.SlotAccessor.GetSlot(e.DestroyedBuilding) is { IsUnderFire: true };
        int losses = _numOfQuickLosses[key] = isUnderFire ? _numOfQuickLosses.GetValueOrDefault(key) + 1 : 0;
        if (!isUnderFire || losses == 1 && Cruiser.SlotAccessor.IsSlotAvailable(e.DestroyedBuilding.SlotSpecification))
            Order(key);
        else
            _deferrer.Defer(() => Order(key), losses * Slot.TimeUnderFireInS);
    }

    private void OnDroneNumChanged(object? sender, DroneNumChangedEventArgs e) => OrderWhatIsAffordable();

    private void Order(BuildingKey key)
    {
        _lostBuildings.Add(key);
        OrderWhatIsAffordable();
    }

    private void OrderWhatIsAffordable()
    {
        if (!Cruiser.IsAlive)
            return;

        foreach (BuildingKey key in _lostBuildings.Where(IsAffordable).ToList())
        {
            _lostBuildings.Remove(key);
            TaskPriority priority = key.Equals(StaticPrefabKeys.Buildings.DroneStation) ? TaskPriority.High : TaskPriority.Normal;
            Tasks.Add(TaskFactory.CreateConstructBuildingTask(priority, key));
        }
    }

    private bool IsAffordable(BuildingKey key) => Cruiser.DroneManager.CanSupportDroneConsumer(BuildingTemplates.Get(key).NumOfDronesRequired);
}

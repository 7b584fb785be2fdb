using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Utils;

namespace Ironwake.AI.Drones.BuildingMonitors;

/// <summary>Knows a cruiser's buildings under construction, the oldest first.</summary>
public sealed class InProgressBuildingMonitor : IManagedDisposable
{
    private readonly ICruiserController _cruiser;
    private readonly List<IBuilding> _inProgressBuildings = [];

    public InProgressBuildingMonitor(ICruiserController cruiser)
    {
        _cruiser = cruiser;
        _cruiser.BuildingStarted += OnBuildingStarted;
    }

    public IReadOnlyList<IBuilding> InProgressBuildings => _inProgressBuildings;

    public void DisposeManagedState()
    {
        _cruiser.BuildingStarted -= OnBuildingStarted;
        while (_inProgressBuildings.Count > 0)
            RemoveInProgressBuilding(_inProgressBuildings[^1]);
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        e.StartedBuilding.CompletedBuildable += OnBuildingCompleted;
        e.StartedBuilding.Destroyed += OnBuildingDestroyed;
        _inProgressBuildings.Add(e.StartedBuilding);
    }

    private void OnBuildingCompleted(object? sender, EventArgs e) => RemoveInProgressBuilding((IBuilding)sender!);

    private void OnBuildingDestroyed(object? sender, DestroyedEventArgs e) => RemoveInProgressBuilding((IBuilding)e.DestroyedTarget);

    private void RemoveInProgressBuilding(IBuilding building)
    {
        _inProgressBuildings.Remove(building);
        building.CompletedBuildable -= OnBuildingCompleted;
        building.Destroyed -= OnBuildingDestroyed;
    }
}

/// <summary>Finds the oldest building under construction that could do with more drones.</summary>
public sealed class AffordableInProgressNonFocusedProvider(DroneManager droneManager, InProgressBuildingMonitor buildingMonitor)
{
    public IBuilding? Building => buildingMonitor.InProgressBuildings.FirstOrDefault(building =>
        building.DroneConsumer is { State: not DroneConsumerState.Focused } consumer
        && droneManager.CanSupportDroneConsumer(consumer.NumOfDronesRequired));
}

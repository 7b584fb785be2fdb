using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Drones;

namespace Ironwake.AI.Drones.BuildingMonitors;

/// <summary>Finds the oldest building under construction that could do with more drones.</summary>
public sealed class AffordableInProgressNonFocusedProvider(DroneManager droneManager, InProgressBuildingMonitor buildingMonitor)
{
    public IBuilding? Building => buildingMonitor.InProgressBuildings.FirstOrDefault(building =>
        building.DroneConsumer is { State: not DroneConsumerState.Focused } consumer
        && droneManager.CanSupportDroneConsumer(consumer.NumOfDronesRequired));
}

using Ironwake.AI.Drones.BuildingMonitors;
using Ironwake.Cruisers.Drones;

namespace Ironwake.AI.Drones;

/// <summary>Takes drones from factories that have had their share, and wakes a building with them.</summary>
public sealed class DroneConsumerFocusHelper(
    DroneManager droneManager, FactoryAnalyzer factoryAnalyzer, AffordableInProgressNonFocusedProvider buildingProvider)
{
    /// <param name="forceInProgressBuildingToFocused">Whether the building gets all drones, not only those that it needs.</param>
    public void FocusOnNonFactoryDroneConsumer(bool forceInProgressBuildingToFocused)
    {
        if (!factoryAnalyzer.AreAnyFactoriesWronglyUsingDrones || buildingProvider.Building?.DroneConsumer is not { } consumer)
            return;

        if (consumer.State == DroneConsumerState.Idle)
            droneManager.ToggleDroneConsumerFocus(consumer);

        if (consumer.State == DroneConsumerState.Active && forceInProgressBuildingToFocused)
            droneManager.ToggleDroneConsumerFocus(consumer);
    }
}

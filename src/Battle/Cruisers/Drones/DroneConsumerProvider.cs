using Ironwake.Utils.Factories;

namespace Ironwake.Cruisers.Drones;

/// <summary>Lets work join and leave the sharing of a cruiser's drones. A device that doesn't simulate shares none out.</summary>
public sealed class DroneConsumerProvider(DroneManager droneManager) : IDroneConsumerProvider
{
    /// <summary>A consumer that gets no drones before it is activated.</summary>
    public IDroneConsumer RequestDroneConsumer(int numOfDronesRequired) => new DroneConsumer(numOfDronesRequired, droneManager);

    public void ActivateDroneConsumer(IDroneConsumer droneConsumer)
    {
        if (FactoryProvider.Role.IsSimulating && !droneManager.HasDroneConsumer(droneConsumer))
            droneManager.AddDroneConsumer(droneConsumer);
    }

    public void ReleaseDroneConsumer(IDroneConsumer droneConsumer)
    {
        if (droneManager.HasDroneConsumer(droneConsumer))
            droneManager.RemoveDroneConsumer(droneConsumer);
    }
}

namespace Ironwake.Cruisers.Drones;

/// <summary>Where work gets its drones.</summary>
public interface IDroneConsumerProvider
{
    IDroneConsumer RequestDroneConsumer(int numOfDronesRequired);

    void ActivateDroneConsumer(IDroneConsumer droneConsumer);

    void ReleaseDroneConsumer(IDroneConsumer droneConsumer);
}

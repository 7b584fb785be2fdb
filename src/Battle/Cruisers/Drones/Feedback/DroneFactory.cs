using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Takes the drones of a battle from their pool.</summary>
public sealed class DroneFactory : IDroneFactory
{
    public event EventHandler<DroneCreatedEventArgs>? DroneCreated;

    public IDroneController CreateItem()
    {
        DroneController drone = PrefabFactory.GetDrone();
        DroneCreated?.Invoke(this, new DroneCreatedEventArgs(drone));
        return drone;
    }
}

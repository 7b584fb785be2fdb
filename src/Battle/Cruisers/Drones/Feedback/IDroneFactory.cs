using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Utils.BattleScene.Pools;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Where both cruisers get the drones that the player sees.</summary>
public interface IDroneFactory : IPoolableFactory<IDroneController, DroneActivationArgs>
{
    /// <summary>Raised before a drone is handed out, new or used before.</summary>
    event EventHandler<DroneCreatedEventArgs>? DroneCreated;
}

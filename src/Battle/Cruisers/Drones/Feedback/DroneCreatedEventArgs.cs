using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Says which drone is about to come into play.</summary>
public sealed class DroneCreatedEventArgs(IDroneController drone) : EventArgs
{
    public IDroneController Drone { get; } = drone;
}

using System.Numerics;

namespace Ironwake.Buildables;

/// <summary>Something that drones can repair.</summary>
public interface IRepairable
{
    /// <summary>The health that one drone restores in a second of repair.</summary>
    float HealthGainPerDroneS { get; }

    /// <summary>Takes the health to add; it can run while something is broken.</summary>
    RepairCommand RepairCommand { get; }

    /// <summary>The area over which working drones fly, in metres.</summary>
    Vector2 DroneAreaSize { get; }

    Vector2 DroneAreaPosition { get; }
}

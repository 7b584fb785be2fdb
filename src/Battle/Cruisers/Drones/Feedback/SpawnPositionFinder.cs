using System.Numerics;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Spreads drones over their work, and never below the water.</summary>
public sealed class SpawnPositionFinder(float waterLine)
{
    public Vector2 FindSpawnPosition(DroneConsumerInfo droneConsumerInfo)
    {
        Vector2 lowerLeft = droneConsumerInfo.Position - droneConsumerInfo.Size / 2;
        Vector2 upperRight = droneConsumerInfo.Position + droneConsumerInfo.Size / 2;
        return new Vector2(
            RandomGenerator.Range(lowerLeft.X, upperRight.X),
            RandomGenerator.Range(Math.Max(lowerLeft.Y, waterLine), Math.Max(upperRight.Y, waterLine)));
    }
}

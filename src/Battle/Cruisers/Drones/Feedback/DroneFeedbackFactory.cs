using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Lets a cruiser's drones fly over what is built or repaired.</summary>
public class DroneFeedbackFactory(SpawnPositionFinder spawnPositionFinder, IDroneFactory droneFactory, Faction faction)
{
    /// <param name="position">The middle of the area over which the drones fly.</param>
    /// <param name="sourceTransform">What the drones follow; without one they stay where they appeared.</param>
    public virtual IDroneFeedback CreateFeedback(
        IDroneConsumer droneConsumer, Vector2 position, Vector2 size, Transform? sourceTransform = null) =>
        new DroneFeedback(
            new DroneConsumerInfo(droneConsumer, position, size, sourceTransform), spawnPositionFinder, droneFactory, faction);

    /// <summary>For work inside a building.</summary>
    public virtual IDroneFeedback CreateDummyFeedback() => new DummyDroneFeedback();
}

using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Work, and where its drones are seen.</summary>
/// <param name="Position">The middle of the area over which they fly.</param>
/// <param name="Size">Its width and height in metres.</param>
/// <param name="SourceTransform">What they follow, if that moves.</param>
public sealed record DroneConsumerInfo(IDroneConsumer DroneConsumer, Vector2 Position, Vector2 Size, Transform? SourceTransform);

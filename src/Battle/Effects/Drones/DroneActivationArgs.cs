using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;

namespace Ironwake.Effects.Drones;

/// <param name="Position">Where the drone appears.</param>
/// <param name="SourceTransform">What the drone follows, if that moves.</param>
public readonly record struct DroneActivationArgs(Vector2 Position, Faction Faction, Transform? SourceTransform = null);

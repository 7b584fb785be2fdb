using System.Numerics;

namespace Ironwake.Engine.Physics;

/// <summary>Where a ray enters a shape. A ray that begins inside enters at its origin.</summary>
public readonly record struct RayHit(Shape Shape, Vector2 Point, float Distance);

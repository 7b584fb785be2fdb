using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Buildables;

/// <summary>Marks a place below a target that weapons aim at before all others.</summary>
public sealed class PreferredAimTarget : SceneComponent
{
    /// <summary>The middle of the marker's own shape, or its position if no shape is at work.</summary>
    public Vector2 AimPoint =>
        GetComponent<Shape>() is { IsRunning: true } shape ? shape.Bounds.Centre : Transform.Position2D;
}

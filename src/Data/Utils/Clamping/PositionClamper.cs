using System.Numerics;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Utils.Clamping;

/// <summary>Keeps a position within a rectangle and leaves its z alone.</summary>
public sealed class PositionClamper(Rectangle bounds) : IPositionClamper
{
    public Vector2 Clamp(Vector2 position) => new(
        position.X.ClampLowFirst(bounds.MinX, bounds.MaxX),
        position.Y.ClampLowFirst(bounds.MinY, bounds.MaxY));

    public Vector3 Clamp(Vector3 position) => new(Clamp(new Vector2(position.X, position.Y)), position.Z);
}

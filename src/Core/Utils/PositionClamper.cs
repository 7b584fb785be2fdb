using System.Numerics;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Utils;

/// <summary>Keeps a position within a rectangle and leaves its z alone.</summary>
public sealed class PositionClamper(Rectangle bounds) : IPositionClamper
{
    public Vector2 Clamp(Vector2 position) => new(
        position.X.ClampLowFirst(bounds.MinX, bounds.MaxX),
        position.Y.ClampLowFirst(bounds.MinY, bounds.MaxY));

    public Vector3 Clamp(Vector3 position) => new(Clamp(new Vector2(position.X, position.Y)), position.Z);
}

/// <summary>Keeps a position within an area.</summary>
public interface IPositionClamper
{
    Vector2 Clamp(Vector2 position);

    Vector3 Clamp(Vector3 position);
}

/// <summary>Keeps a position within a pyramid. A clamped position in space has z = 0.</summary>
public sealed class PyramidPositionClamper(Pyramid pyramid) : IPositionClamper
{
    public Vector2 Clamp(Vector2 position)
    {
        float x = position.X.ClampLowFirst(pyramid.BottomLeftVertex.X, pyramid.BottomRightVertex.X);
        return new Vector2(x, position.Y.ClampLowFirst(pyramid.BottomLeftVertex.Y, pyramid.FindMaxY(x)));
    }

    public Vector3 Clamp(Vector3 position) => new(Clamp(new Vector2(position.X, position.Y)), 0);
}

/// <summary>Keeps a value within a range that is widened on both sides.</summary>
public sealed class BufferClamper(float buffer)
{
    public float Clamp(float value, IRange<float> validRange) =>
        value.ClampLowFirst(validRange.Min - buffer, validRange.Max + buffer);
}

/// <summary>Clamping that accepts bounds in the wrong order.</summary>
public static class ClampExtensions
{
    /// <summary>Looks at the lower bound first; so with swapped bounds a small value gives the lower one.</summary>
    public static float ClampLowFirst(this float value, float min, float max) =>
        value < min ? min : value > max ? max : value;
}

using System.Numerics;

namespace Ironwake.Engine;

/// <summary>Products for the innermost loops. Those of <see cref="Vector2"/> compile to an instruction that is several times slower.</summary>
internal static class Plane2D
{
    public static float Dot(Vector2 one, Vector2 other) => one.X * other.X + one.Y * other.Y;

    public static float Cross(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;

    /// <summary>The square of the length.</summary>
    public static float Square(Vector2 way) => Dot(way, way);
}

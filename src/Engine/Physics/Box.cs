using System.Numerics;

namespace Ironwake.Engine.Physics;

/// <summary>An upright rectangle by its corners, which is what overlap tests need.</summary>
internal readonly record struct Box(Vector2 Min, Vector2 Max)
{
    public Vector2 Centre => (Min + Max) / 2;

    public bool IsFinite => float.IsFinite(Min.X + Min.Y + Max.X + Max.Y);

    public static Box Around(ReadOnlySpan<Vector2> points, float margin)
    {
        Vector2 min = points[0];
        Vector2 max = min;
        for (int i = 1; i < points.Length; i++)
        {
            min = Vector2.Min(min, points[i]);
            max = Vector2.Max(max, points[i]);
        }

        return new Box(min - new Vector2(margin), max + new Vector2(margin));
    }

    public bool Overlaps(in Box other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y;

    public Box Union(in Box other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>The box that also holds this one moved by <paramref name="way"/>.</summary>
    public Box Stretched(Vector2 way) => new(Min + Vector2.Min(way, Vector2.Zero), Max + Vector2.Max(way, Vector2.Zero));

    /// <summary>Whether a ray without end meets the box.</summary>
    public bool IsCrossedBy(Vector2 origin, Vector2 direction)
    {
        Vector2 half = (Max - Min) / 2;
        Vector2 toCentre = Centre - origin;
        Vector2 size = Vector2.Abs(direction);
        bool isOnLine = MathF.Abs(direction.X * toCentre.Y - direction.Y * toCentre.X) <= size.X * half.Y + size.Y * half.X;
        return isOnLine && Vector2.Dot(toCentre, direction) + Vector2.Dot(size, half) >= 0;
    }
}

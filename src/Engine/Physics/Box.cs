using System.Numerics;
using System.Runtime.Intrinsics;

namespace Ironwake.Engine.Physics;

/// <summary>An upright rectangle that is quick to compare and to join.</summary>
internal readonly struct Box
{
    // The lower left corner and the negated upper right one: boxes are joined by the lesser of each part.
    private readonly Vector128<float> _edges;

    public Box(Vector2 min, Vector2 max) => _edges = Vector128.Create(min.X, min.Y, -max.X, -max.Y);

    private Box(Vector128<float> edges) => _edges = edges;

    /// <summary>Overlaps nothing and contains nothing.</summary>
    public static Box Nowhere => new(Vector128.Create(float.PositiveInfinity));

    public Vector2 Min => new(_edges[0], _edges[1]);

    public Vector2 Max => new(-_edges[2], -_edges[3]);

    public Vector2 Centre => (Min + Max) / 2;

    public bool IsFinite => float.IsFinite(Vector128.Sum(_edges));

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

    public bool Overlaps(Box other)
    {
        Vector128<float> opposite = -Vector128.Shuffle(other._edges, Vector128.Create(2, 3, 0, 1));
        return Vector128.LessThanOrEqualAll(_edges, opposite);
    }

    public bool Contains(Box other) => Vector128.LessThanOrEqualAll(_edges, other._edges);

    /// <summary>The widest gap between the two along an axis; below 0 if they overlap.</summary>
    public float GapTo(Box other)
    {
        Vector2 gaps = Vector2.Max(Min - other.Max, other.Min - Max);
        return MathF.Max(gaps.X, gaps.Y);
    }

    public Box Grown(float margin) => new(_edges - Vector128.Create(margin));

    public Box Union(Box other) => new(Vector128.Min(_edges, other._edges));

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

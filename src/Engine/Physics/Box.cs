using System.Numerics;
using System.Runtime.Intrinsics;

namespace Ironwake.Engine.Physics;

/// <summary>An upright rectangle that is quick to compare.</summary>
internal readonly struct Box
{
    // The lower left corner and the negated upper right one, so that a box grows by making each part less.
    private readonly Vector128<float> _edges;

    public Box(Vector2 min, Vector2 max) => _edges = Vector128.Create(min.X, min.Y, -max.X, -max.Y);

    private Box(Vector128<float> edges) => _edges = edges;

    /// <summary>Overlaps nothing and contains nothing.</summary>
    public static Box Nowhere => new(Vector128.Create(float.PositiveInfinity));

    public Vector2 Min => new(_edges[0], _edges[1]);

    public Vector2 Max => new(-_edges[2], -_edges[3]);

    public Vector2 Centre => (Min + Max) / 2;

    public float Width => -_edges[2] - _edges[0];

    public static Box Around(ReadOnlySpan<Vector2> points, float margin)
    {
        Vector2 min = points[0];
        Vector2 max = min;
        for (int i = 1; i < points.Length; i++)
        {
            min = Vector2.MinNative(min, points[i]);
            max = Vector2.MaxNative(max, points[i]);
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
        Vector128<float> gaps = _edges + Vector128.Shuffle(other._edges, Vector128.Create(2, 3, 0, 1));
        return float.MaxNative(float.MaxNative(gaps[0], gaps[1]), float.MaxNative(gaps[2], gaps[3]));
    }

    public Box Grown(float margin) => new(_edges - Vector128.Create(margin));

    /// <summary>The box that also holds this one moved by <paramref name="way"/>.</summary>
    public Box Stretched(Vector2 way) =>
        new(_edges + Vector128.MinNative(Vector128.Create(way.X, way.Y, -way.X, -way.Y), Vector128<float>.Zero));

    /// <summary>Whether a ray without end meets the box.</summary>
    public bool IsCrossedBy(in Ray ray) => ray.Crosses(_edges);
}

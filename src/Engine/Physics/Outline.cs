using System.Numerics;
using System.Runtime.CompilerServices;
using static Ironwake.Engine.Plane2D;

namespace Ironwake.Engine.Physics;

/// <summary>
/// An area in the world: a point (a circle), a line (a capsule) or a closed polygon, and all that lies within
/// <see cref="Radius"/> of it. Polygons may be hollowed out, but must not cross themselves.
/// </summary>
internal readonly ref struct Outline(ReadOnlySpan<Vector2> points, float radius)
{
    public readonly ReadOnlySpan<Vector2> Points = points;
    public readonly float Radius = radius;

    public Box Bounds => Box.Around(Points, Radius);

    private int EdgeCount => Points.Length <= 2 ? Points.Length - 1 : Points.Length;

    public bool Touches(Outline other)
    {
        float reach = Radius + other.Radius;
        return CoreDistanceSquared(other) <= reach * reach;
    }

    /// <summary>The distance between the two. If they touch it is 0 or less, and they overlap by at least so much.</summary>
    public float GapTo(Outline other) => MathF.Sqrt(CoreDistanceSquared(other)) - (Radius + other.Radius);

    /// <summary>Whether the two touch at any time while this one moves by <paramref name="way"/>.</summary>
    public bool TouchesOnWay(Vector2 way, Outline other)
    {
        if (Touches(other))
            return true;

        // Two outlines first meet with a corner of one at an edge of the other.
        float reach = Radius + other.Radius;
        return MeetsCornerPath(other, way, this, reach * reach) || MeetsCornerPath(this, -way, other, reach * reach);
    }

    /// <summary>The point of the area that is nearest to <paramref name="target"/>.</summary>
    public Vector2 ClosestPoint(Vector2 target)
    {
        if (Encloses(target))
            return target;

        Vector2 closest = ClosestCorePoint(target);
        Vector2 rest = target - closest;
        float distance = MathF.Sqrt(Square(rest));
        return distance <= Radius ? target : closest + rest * (Radius / distance);
    }

    /// <summary>
    /// Where a ray with a direction of length 1 first meets the circle or polygon, as the distance from its
    /// origin: 0 when it begins inside, infinity when it misses.
    /// </summary>
    public float Raycast(Vector2 origin, Vector2 direction)
    {
        if (Points.Length == 1)
            return RaycastCircle(origin - Points[0], direction);
        if (Encloses(origin))
            return 0;

        float nearest = float.PositiveInfinity;
        for (int i = 0; i < EdgeCount; i++)
        {
            Edge(i, out Vector2 from, out Vector2 to);
            Vector2 edge = to - from;
            Vector2 offset = from - origin;
            float slant = Cross(direction, edge);
            if (slant == 0)
                continue;

            float distance = Cross(offset, edge) / slant;
            float along = Cross(offset, direction) / slant;
            if (distance >= 0 && along is >= 0 and <= 1)
                nearest = MathF.Min(nearest, distance);
        }

        return nearest;
    }

    private float RaycastCircle(Vector2 offset, Vector2 direction)
    {
        float outside = Square(offset) - Radius * Radius;
        if (outside <= 0)
            return 0;

        float approach = -Dot(offset, direction);
        float root = approach * approach - outside;
        return approach < 0 || root < 0 ? float.PositiveInfinity : approach - MathF.Sqrt(root);
    }

    private float CoreDistanceSquared(Outline other)
    {
        if (other.Points.Length == 1)
            return CoreDistanceSquared(other.Points[0]);
        if (Points.Length == 1)
            return other.CoreDistanceSquared(Points[0]);
        if (Encloses(other.Points[0]) || other.Encloses(Points[0]))
            return 0;

        float least = float.PositiveInfinity;
        for (int i = 0; i < EdgeCount && least > 0; i++)
        {
            Edge(i, out Vector2 from, out Vector2 to);
            least = MathF.Min(least, other.EdgeDistanceSquared(from, to));
        }

        return least;
    }

    // Without a branch for each edge: this is asked for every target that comes near the rim of a range.
    private float CoreDistanceSquared(Vector2 point)
    {
        if (Points.Length == 1)
            return Square(point - Points[0]);

        float least = float.PositiveInfinity;
        Vector2 from = Points[^1];
        foreach (Vector2 to in Points)
        {
            least = float.MinNative(least, LineDistanceSquared(point, from, to));
            from = to;
        }

        return Encloses(point) ? 0 : least;
    }

    private Vector2 ClosestCorePoint(Vector2 point)
    {
        Vector2 closest = Points[0];
        float least = Square(point - closest);
        for (int i = 0; i < EdgeCount; i++)
        {
            Edge(i, out Vector2 from, out Vector2 to);
            Vector2 candidate = ClosestOnLine(point, from, to);
            float distance = Square(point - candidate);
            if (distance >= least)
                continue;
            least = distance;
            closest = candidate;
        }

        return closest;
    }

    private static bool MeetsCornerPath(Outline fixedOne, Vector2 way, Outline moving, float reachSquared)
    {
        foreach (Vector2 corner in moving.Points)
        {
            if (fixedOne.EdgeDistanceSquared(corner, corner + way) <= reachSquared)
                return true;
        }

        return false;
    }

    private float EdgeDistanceSquared(Vector2 from, Vector2 to)
    {
        if (Points.Length == 1)
            return Square(Points[0] - ClosestOnLine(Points[0], from, to));

        float least = float.PositiveInfinity;
        for (int i = 0; i < EdgeCount; i++)
        {
            Edge(i, out Vector2 ownFrom, out Vector2 ownTo);
            least = MathF.Min(least, LineDistanceSquared(ownFrom, ownTo, from, to));
        }

        return least;
    }

    private void Edge(int index, out Vector2 from, out Vector2 to)
    {
        from = Points[index];
        to = Points[index + 1 < Points.Length ? index + 1 : 0];
    }

    // A point is inside if a line from it to the right crosses the edges an odd number of times.
    private bool Encloses(Vector2 point)
    {
        if (Points.Length < 3)
            return false;

        bool isInside = false;
        Vector2 from = Points[^1];
        foreach (Vector2 to in Points)
        {
            if (from.Y > point.Y != to.Y > point.Y
                && point.X < from.X + (point.Y - from.Y) / (to.Y - from.Y) * (to.X - from.X))
            {
                isInside = !isInside;
            }

            from = to;
        }

        return isInside;
    }

    private static float LineDistanceSquared(Vector2 from1, Vector2 to1, Vector2 from2, Vector2 to2)
    {
        if (AreOnBothSides(from1, to1, from2, to2) && AreOnBothSides(from2, to2, from1, to1))
            return 0;

        float first = MathF.Min(LineDistanceSquared(from1, from2, to2), LineDistanceSquared(to1, from2, to2));
        float second = MathF.Min(LineDistanceSquared(from2, from1, to1), LineDistanceSquared(to2, from1, to1));
        return MathF.Min(first, second);
    }

    private static float LineDistanceSquared(Vector2 point, Vector2 from, Vector2 to) =>
        Square(point - ClosestOnLine(point, from, to));

    private static bool AreOnBothSides(Vector2 from, Vector2 to, Vector2 one, Vector2 other) =>
        Cross(to - from, one - from) * Cross(to - from, other - from) < 0;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector2 ClosestOnLine(Vector2 point, Vector2 from, Vector2 to)
    {
        Vector2 line = to - from;
        float share = Dot(point - from, line) / float.MaxNative(Square(line), float.Epsilon);
        return from + line * float.ClampNative(share, 0, 1);
    }
}

using System.Numerics;

namespace Ironwake.Engine.Physics;

// Queries see every running shape where it is at that moment. They fill the caller's buffer and answer how many
// they put there; what doesn't fit is dropped. Overlaps come in the order in which the shapes were made.
public sealed partial class PhysicsWorld
{
    private readonly ShapeList _found = new();
    private readonly List<RayHit> _hits = [];

    /// <summary>All shapes that a point lies in.</summary>
    public int OverlapPoint(Vector2 point, Span<Shape> found, LayerMask layers) =>
        Overlap(new Outline([point], 0), found, layers);

    /// <summary>All shapes that touch a circle. A circle without size touches nothing.</summary>
    /// <param name="filter">Shapes that it doesn't admit are left out.</param>
    public int OverlapCircle(Vector2 centre, float radius, Span<Shape> found, LayerMask layers, ContactFilter filter = default) =>
        radius > 0 ? Overlap(new Outline([centre], radius), found, layers, filter) : 0;

    /// <summary>All shapes that touch an upright rectangle.</summary>
    public int OverlapBox(Rect area, Span<Shape> found, LayerMask layers)
    {
        (Vector2 min, Vector2 max) = (area.Min, area.Max);
        return Overlap(new Outline([min, new(max.X, min.Y), max, new(min.X, max.Y)], 0), found, layers);
    }

    /// <summary>All shapes that touch a bar with round ends.</summary>
    /// <param name="length">The whole length, round ends included.</param>
    /// <param name="angle">The direction in which the bar lies, in degrees.</param>
    public int OverlapCapsule(
        Vector2 centre, float length, float width, float angle, Span<Shape> found, LayerMask layers)
    {
        Vector2 toEnd = new Rotation(angle).Right * (MathF.Max(0, length - width) / 2);
        return Overlap(new Outline([centre - toEnd, centre + toEnd], width / 2), found, layers);
    }

    /// <summary>All shapes that a ray meets, nearest first.</summary>
    /// <param name="filter">Shapes that it doesn't admit are left out.</param>
    public int Raycast(Vector2 origin, Vector2 direction, Span<RayHit> hits, LayerMask layers, ContactFilter filter = default)
    {
        if (direction == Vector2.Zero)
            return 0;

        direction = Vector2.Normalize(direction);
        Ray ray = new(origin, direction);
        PlaceMoved(isInStep: false);
        for (uint rest = layers.Bits & _usedLayers; rest != 0; rest &= rest - 1)
            _rows[BitOperations.TrailingZeroCount(rest)].Find(ray, filter, _found);

        foreach (Shape shape in _found)
        {
            if (!shape.Reach.IsCrossedBy(ray))
                continue;

            float distance = shape.Outline.Raycast(origin, direction);
            if (float.IsFinite(distance))
                _hits.Add(new RayHit(shape, origin + direction * distance, distance));
        }

        _hits.Sort(static (one, other) =>
        {
            int order = one.Distance.CompareTo(other.Distance);
            return order != 0 ? order : one.Shape.Id.CompareTo(other.Shape.Id);
        });
        int count = Math.Min(_hits.Count, hits.Length);
        for (int i = 0; i < count; i++)
            hits[i] = _hits[i];
        _found.Clear();
        _hits.Clear();
        return count;
    }

    private int Overlap(Outline area, Span<Shape> found, LayerMask layers, ContactFilter filter = default)
    {
        PlaceMoved(isInStep: false);
        Box bounds = area.Bounds;
        for (uint rest = layers.Bits & _usedLayers; rest != 0; rest &= rest - 1)
            _rows[BitOperations.TrailingZeroCount(rest)].Find(bounds, filter, _found);

        _found.SortById();
        int count = 0;
        foreach (Shape shape in _found)
        {
            if (count == found.Length)
                break;
            if (bounds.Overlaps(shape.Reach) && area.Touches(shape.Outline))
                found[count++] = shape;
        }

        _found.Clear();
        return count;
    }
}

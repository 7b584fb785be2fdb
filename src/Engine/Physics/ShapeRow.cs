using System.Runtime.InteropServices;

namespace Ironwake.Engine.Physics;

/// <summary>
/// The shapes of one layer. What a search goes by lies side by side, so it fetches none of the shapes that it passes over. A
/// battle has too few of them for a tree to be faster.
/// </summary>
internal sealed class ShapeRow
{
    private readonly List<Entry> _entries = [];

    private readonly record struct Entry(Box Room, ContactFilter Filter, Shape Shape);

    /// <summary>Makes a place for the shape, for <see cref="Update"/> to fill.</summary>
    public void Add(Shape shape)
    {
        (shape.Row, shape.RowSlot) = (this, _entries.Count);
        _entries.Add(default);
    }

    public void Remove(Shape shape)
    {
        Entry last = _entries[^1];
        last.Shape.RowSlot = shape.RowSlot;
        _entries[shape.RowSlot] = last;
        _entries.RemoveAt(_entries.Count - 1);
        shape.Row = null;
    }

    /// <summary>Takes over the room and filter of a shape that is new or has strayed.</summary>
    public void Update(Shape shape) => _entries[shape.RowSlot] = new Entry(shape.Room, shape.Filter, shape);

    /// <summary>Adds every shape whose room overlaps the area and that the filter admits.</summary>
    public void Find(Box area, ContactFilter filter, ShapeList found)
    {
        foreach (ref readonly Entry entry in CollectionsMarshal.AsSpan(_entries))
        {
            if (entry.Filter.Admits(filter) && entry.Room.Overlaps(area))
                found.Add(entry.Shape);
        }
    }

    /// <summary>Adds every shape whose room a ray without end meets and that the filter admits.</summary>
    public void Find(in Ray ray, ContactFilter filter, ShapeList found)
    {
        foreach (ref readonly Entry entry in CollectionsMarshal.AsSpan(_entries))
        {
            if (entry.Filter.Admits(filter) && entry.Room.IsCrossedBy(ray))
                found.Add(entry.Shape);
        }
    }
}

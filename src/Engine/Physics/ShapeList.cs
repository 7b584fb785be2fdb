using System.Runtime.InteropServices;

namespace Ironwake.Engine.Physics;

/// <summary>
/// Shapes in the order in which they were added. A plain list would check the class of each shape that it stores and
/// call <see cref="object.Equals(object)"/> on each that it passes, tens of thousands of times in a step.
/// </summary>
internal sealed class ShapeList
{
    private readonly List<Entry> _items = [];

    public int Count => _items.Count;

    public Shape this[int index] => _items[index].Shape;

    public void Add(Shape shape) => _items.Add(new Entry(shape));

    public bool Contains(Shape shape) => IndexOf(shape) >= 0;

    public void Remove(Shape shape) => _items.RemoveAt(IndexOf(shape));

    public void Clear() => _items.Clear();

    public void SortById() => _items.Sort(static (one, other) => one.Shape.Id.CompareTo(other.Shape.Id));

    /// <summary>The list must not change while it is gone through.</summary>
    public ReadOnlySpan<Shape>.Enumerator GetEnumerator() => AsSpan().GetEnumerator();

    private ReadOnlySpan<Shape> AsSpan() =>
        MemoryMarshal.CreateReadOnlySpan(ref MemoryMarshal.GetReference(CollectionsMarshal.AsSpan(_items)).Shape, Count);

    // From the back: the newest is asked for most.
    private int IndexOf(Shape shape)
    {
        ReadOnlySpan<Shape> shapes = AsSpan();
        int index = shapes.Length - 1;
        while (index >= 0 && shapes[index] != shape)
            index--;
        return index;
    }

    private struct Entry(Shape shape)
    {
        public Shape Shape = shape;
    }
}

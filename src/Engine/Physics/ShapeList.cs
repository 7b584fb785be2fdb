using System.Runtime.InteropServices;

namespace Ironwake.Engine.Physics;

/// <summary>
/// Shapes in the order in which they were added. A plain list would check the class of each shape that it stores and
/// call <see cref="object.Equals(object)"/> on each that it passes, tens of thousands of times in a step.
/// </summary>
internal sealed class ShapeList
{
    private const int FirstCapacity = 4;

    private Entry[] _items = [];

    public int Count { get; private set; }

    public Shape this[int index] => AsSpan()[index];

    public void Add(Shape shape)
    {
        if (Count == _items.Length)
            Array.Resize(ref _items, Math.Max(FirstCapacity, 2 * Count));
        _items[Count++].Shape = shape;
    }

    public bool Contains(Shape shape) => IndexOf(shape) >= 0;

    public void Remove(Shape shape)
    {
        int index = IndexOf(shape);
        _items.AsSpan((index + 1)..Count).CopyTo(_items.AsSpan(index));
        _items[--Count] = default;
    }

    public void Clear()
    {
        _items.AsSpan(0, Count).Clear();
        Count = 0;
    }

    public void SortById() => _items.AsSpan(0, Count).Sort(static (one, other) => one.Shape.Id.CompareTo(other.Shape.Id));

    /// <summary>The list must not change while it is gone through.</summary>
    public ReadOnlySpan<Shape>.Enumerator GetEnumerator() => AsSpan().GetEnumerator();

    private ReadOnlySpan<Shape> AsSpan() =>
        MemoryMarshal.CreateReadOnlySpan(ref MemoryMarshal.GetArrayDataReference(_items).Shape, Count);

    // From the back: the newest is asked for most.
    private int IndexOf(Shape shape)
    {
        ReadOnlySpan<Shape> shapes = AsSpan();
        int index = shapes.Length - 1;
        while (index >= 0 && shapes[index] != shape)
            index--;
        return index;
    }

    private struct Entry
    {
        public Shape Shape;
    }
}

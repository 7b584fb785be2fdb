using System.Numerics;

namespace Ironwake.Engine.Physics;

/// <summary>
/// The shapes of one layer, sorted so that those near a place that a filter admits are found without a look at the
/// others. As long as none of them moves, the tree costs nothing.
/// </summary>
internal sealed class ShapeTree
{
    private const int LeafSize = 8;

    // Moved shapes only stretch the boxes above them. After so many rounds of that, sorting anew pays.
    private const int MostFits = 64;

    // New shapes wait in a leaf of their own behind the sorted ones, until they are more than so many.
    private const int MostUnsorted = 40;

    private Shape?[] _shapes = new Shape?[16];
    private Box[] _boxes = new Box[16];
    private ContactFilter[] _filters = new ContactFilter[16];
    private ulong[] _sortKeys = [];
    private int _count;
    private int _sortedCount;
    private int _holes;

    // Every node is followed by its first child; Next leads past all below it.
    private Node[] _nodes = new Node[1];
    private int _nodeCount = 1;
    private int _fits;
    private bool _isFitted;

    /// <summary>The shape is found once it has been updated.</summary>
    public void Add(Shape shape)
    {
        if (_count == _shapes.Length)
        {
            Array.Resize(ref _shapes, _count * 2);
            Array.Resize(ref _boxes, _count * 2);
            Array.Resize(ref _filters, _count * 2);
        }

        shape.Tree = this;
        shape.TreeSlot = _count;
        _shapes[_count++] = shape;
    }

    public void Remove(Shape shape)
    {
        _shapes[shape.TreeSlot] = null;
        shape.Tree = null;
        _holes++;
    }

    /// <summary>Takes over the room and filter of a shape that is new or has strayed.</summary>
    public void Update(Shape shape)
    {
        _boxes[shape.TreeSlot] = shape.Room;
        _filters[shape.TreeSlot] = shape.Filter;
        _isFitted = false;
    }

    /// <summary>Adds every shape whose room overlaps the area and that the filter admits.</summary>
    public void Find(Box area, ContactFilter filter, ShapeList found)
    {
        Prepare();
        int at = 0;
        while (at < _nodeCount)
        {
            ref readonly Node node = ref _nodes[at];
            if (!node.Shared.Admits(filter) || !node.Bounds.Overlaps(area))
            {
                at = node.Next;
                continue;
            }

            for (int i = node.First; i < node.End; i++)
            {
                if (_boxes[i].Overlaps(area) && _filters[i].Admits(filter) && _shapes[i] is { } shape)
                    found.Add(shape);
            }

            at++;
        }
    }

    /// <summary>Adds every shape whose room a ray without end meets and that the filter admits.</summary>
    public void Find(in Ray ray, ContactFilter filter, ShapeList found)
    {
        Prepare();
        int at = 0;
        while (at < _nodeCount)
        {
            ref readonly Node node = ref _nodes[at];
            if (!node.Shared.Admits(filter) || !node.Bounds.IsCrossedBy(ray))
            {
                at = node.Next;
                continue;
            }

            for (int i = node.First; i < node.End; i++)
            {
                if (_filters[i].Admits(filter) && _boxes[i].IsCrossedBy(ray) && _shapes[i] is { } shape)
                    found.Add(shape);
            }

            at++;
        }
    }

    private void Prepare()
    {
        if (_isFitted)
            return;
        if (_count - _sortedCount > MostUnsorted || _fits >= MostFits)
            Sort();
        Fit();
    }

    private void Sort()
    {
        CloseHoles();
        if (_sortKeys.Length < _count)
        {
            _sortKeys = new ulong[_shapes.Length];
            _nodes = new Node[_shapes.Length + 1];
        }

        SetSortKeys();
        Array.Sort(_sortKeys, _shapes, 0, _count);
        for (int i = 0; i < _count; i++)
        {
            Shape shape = _shapes[i]!;
            shape.TreeSlot = i;
            Update(shape);
        }

        _nodeCount = 0;
        if (_count > 0)
            AddNode(0, _count);
        _nodeCount++; // The leaf for new shapes.
        _sortedCount = _count;
        _fits = 0;
    }

    private void CloseHoles()
    {
        if (_holes == 0)
            return;

        int next = 0;
        for (int i = 0; i < _count; i++)
        {
            if (_shapes[i] is { } shape)
                _shapes[next++] = shape;
        }

        Array.Clear(_shapes, next, _count - next);
        _count = next;
        _holes = 0;
    }

    // Shapes with the same filter come together, so that whole branches can be passed over. Among them the keys
    // follow a curve through the plane that keeps neighbours together.
    private void SetSortKeys()
    {
        Vector2 min = new(float.MaxValue);
        Vector2 max = new(float.MinValue);
        for (int i = 0; i < _count; i++)
        {
            Vector2 centre = _shapes[i]!.Room.Centre;
            min = Vector2.Min(min, centre);
            max = Vector2.Max(max, centre);
        }

        float extent = MathF.Max(MathF.Max(max.X - min.X, max.Y - min.Y), float.Epsilon);
        for (int i = 0; i < _count; i++)
        {
            Shape shape = _shapes[i]!;
            Vector2 place = (shape.Room.Centre - min) / extent * ushort.MaxValue;
            uint alongCurve = Spread((uint)place.X) | Spread((uint)place.Y) << 1;
            _sortKeys[i] = (ulong)shape.Filter.Groups << 48 | (ulong)shape.Filter.Ignored << 32 | alongCurve;
        }
    }

    /// <summary>Puts a zero bit between all bits of a 16-bit number.</summary>
    private static uint Spread(uint value)
    {
        value = (value | value << 8) & 0x00FF00FF;
        value = (value | value << 4) & 0x0F0F0F0F;
        value = (value | value << 2) & 0x33333333;
        return (value | value << 1) & 0x55555555;
    }

    private void AddNode(int first, int end)
    {
        int index = _nodeCount++;
        bool isLeaf = end - first <= LeafSize;
        if (!isLeaf)
        {
            int middle = (first + end) / 2;
            AddNode(first, middle);
            AddNode(middle, end);
        }

        _nodes[index] = new Node { First = first, End = isLeaf ? end : first, Next = _nodeCount };
    }

    // From the back, so that children come before their parents.
    private void Fit()
    {
        _nodes[_nodeCount - 1] = new Node { First = _sortedCount, End = _count, Next = _nodeCount };
        for (int at = _nodeCount - 1; at >= 0; at--)
        {
            ref Node node = ref _nodes[at];
            if (node.Next > at + 1)
            {
                ref readonly Node child = ref _nodes[at + 1];
                ref readonly Node sibling = ref _nodes[child.Next];
                node.Bounds = child.Bounds.Union(sibling.Bounds);
                node.Shared = child.Shared.SharedWith(sibling.Shared);
                continue;
            }

            Box bounds = Box.Nowhere;
            ContactFilter shared = new(ushort.MaxValue, ushort.MaxValue);
            for (int i = node.First; i < node.End; i++)
            {
                bounds = bounds.Union(_boxes[i]);
                shared = shared.SharedWith(_filters[i]);
            }

            (node.Bounds, node.Shared) = (bounds, shared);
        }

        _isFitted = true;
        _fits++;
    }

    /// <summary>A box around some shapes. A leaf names them; other nodes have two children.</summary>
    private struct Node
    {
        public Box Bounds;
        public ContactFilter Shared;
        public int First;
        public int End;
        public int Next;
    }
}

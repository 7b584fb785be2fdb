using System.Runtime.InteropServices;

namespace Ironwake.Engine.Physics;

/// <summary>
/// How far each shape has travelled, side by side. Thousands of pairs are told to rest on in every step, and none of
/// their shapes has to be fetched from memory for it.
/// </summary>
internal sealed class TravelBook
{
    public const int NoLine = -1;

    private readonly List<double> _travels = [];
    private readonly List<Shape?> _shapes = [];
    private readonly Stack<int> _freeLines = new();

    public ReadOnlySpan<double> Lines => CollectionsMarshal.AsSpan(_travels);

    public Shape ShapeOn(int line) => _shapes[line]!;

    /// <summary>Gives the shape a line if it has none.</summary>
    public void Note(Shape shape, double travel)
    {
        if (shape.TravelLine == NoLine)
            Enter(shape);
        CollectionsMarshal.AsSpan(_travels)[shape.TravelLine] = travel;
    }

    /// <summary>Frees the line of a shape that is in no pair any more.</summary>
    public void Strike(Shape shape)
    {
        _shapes[shape.TravelLine] = null;
        _freeLines.Push(shape.TravelLine);
        shape.TravelLine = NoLine;
    }

    private void Enter(Shape shape)
    {
        if (!_freeLines.TryPop(out int line))
        {
            line = _shapes.Count;
            _shapes.Add(null);
            _travels.Add(0);
        }

        _shapes[line] = shape;
        shape.TravelLine = line;
    }
}

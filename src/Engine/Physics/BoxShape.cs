/*
 * Derives four corners from a size and a middle, and hands them to the base class again whenever
 * either is set.
 */
using System.Numerics;

namespace Ironwake.Engine.Physics;

/// <summary>A rectangle that turns with its object.</summary>
public sealed class BoxShape : Shape
{
    private Vector2 _size;
    private Vector2 _offset;

    public BoxShape() : this(Vector2.One) { }

    public BoxShape(Vector2 size, Vector2 offset = default)
    {
        _size = size;
        _offset = offset;
        SetCorners();
    }

    public Vector2 Size
    {
        get => _size;
        set
        {
            _size = value;
            SetCorners();
        }
    }

    /// <summary>Where the middle lies in the object's own frame.</summary>
    public Vector2 Offset
    {
        get => _offset;
        set
        {
            _offset = value;
            SetCorners();
        }
    }

    private void SetCorners()
    {
        // Half diagonals: size (4, 2) gives rising (2, 1) and falling (2, -1).
        Vector2 rising = _size / 2;
        Vector2 falling = new(rising.X, -rising.Y);
        // The corners must follow one another around the rim, or edges would cross; here (-2, -1),
        // (2, -1), (2, 1), (-2, 1) without an offset.
        SetForm([_offset - rising, _offset + falling, _offset + rising, _offset - falling], 0);
    }
}

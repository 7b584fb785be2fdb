using System.Numerics;

namespace Ironwake.Engine.Physics;

/// <summary>A closed polygon that turns with its object. It may be hollowed out, but must not cross itself.</summary>
public sealed class PolygonShape : Shape
{
    /// <param name="corners">Three or more corners in the object's own frame, in either direction around.</param>
    public PolygonShape(params ReadOnlySpan<Vector2> corners)
    {
        if (corners.Length < 3)
            throw new ArgumentException("A polygon needs three corners at least.", nameof(corners));
        SetForm(corners, 0);
    }
}

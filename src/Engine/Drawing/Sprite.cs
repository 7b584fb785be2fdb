using System.Numerics;
using System.Runtime.CompilerServices;

namespace Ironwake.Engine.Drawing;

/// <summary>
/// A picture of known size in metres, also without a window. Its pixels are made when it is first drawn, at the
/// density that the screen needs.
/// </summary>
public abstract class Sprite
{
    public abstract string Name { get; }

    /// <summary>Width and height in metres.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>The point that lies on the object's position, from (0, 0) at the lower left to (1, 1).</summary>
    public virtual Vector2 Pivot => new(0.5f, 0.5f);

    /// <summary>Where the picture lies around the object's position, in metres.</summary>
    public Rect Area
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            (Vector2 size, Vector2 pivot) = (Size, Pivot);
            return new Rect(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
        }
    }

    /// <summary>The pixels that suit a scale of so many screen pixels to the metre.</summary>
    public abstract TextureRegion GetRegion(float pixelsPerMetre);
}

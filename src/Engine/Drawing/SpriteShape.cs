using System.Numerics;
using System.Runtime.CompilerServices;

namespace Ironwake.Engine.Drawing;

/// <summary>What everything that shows a sprite in the world has to work out.</summary>
internal static class SpriteShape
{
    /// <summary>The upright rectangle around a turned one.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Rect Around(Rect area, in Matrix3x2 toWorld)
    {
        Vector2 centre = Vector2.Transform(area.Centre, toWorld);
        Vector2 size = new(
            MathF.Abs(area.Width * toWorld.M11) + MathF.Abs(area.Height * toWorld.M21),
            MathF.Abs(area.Width * toWorld.M12) + MathF.Abs(area.Height * toWorld.M22));
        return Rect.FromCentre(centre, size);
    }

    /// <summary>The area, widened about its middle where it would cover fewer pixels than that.</summary>
    public static Rect AtLeast(Rect area, Vector2 pixels, in Matrix3x2 toWorld, DrawList list)
    {
        if (pixels == Vector2.Zero)
            return area;

        Vector2 scale = new(new Vector2(toWorld.M11, toWorld.M12).Length(), new Vector2(toWorld.M21, toWorld.M22).Length());
        return scale is { X: > 0, Y: > 0 } ? Rect.FromCentre(area.Centre, Vector2.Max(area.Size, pixels / (scale * list.PixelsPerUnit))) : area;
    }

    /// <summary>The sprite's pixels at the density that its size on the screen needs.</summary>
    public static TextureRegion RegionOf(Sprite sprite, in Matrix3x2 toWorld, DrawList list)
    {
        float scaleSquared = MathF.Max(
            toWorld.M11 * toWorld.M11 + toWorld.M12 * toWorld.M12, toWorld.M21 * toWorld.M21 + toWorld.M22 * toWorld.M22);
        return sprite.GetRegion(list.PixelsPerUnit * MathF.Sqrt(scaleSquared));
    }
}

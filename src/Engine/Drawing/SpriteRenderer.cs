using System.Numerics;
using System.Runtime.CompilerServices;

namespace Ironwake.Engine.Drawing;

/// <summary>Shows a sprite at the object's pose.</summary>
public sealed class SpriteRenderer : Renderer
{
    public SpriteRenderer() { }

    public SpriteRenderer(Sprite? sprite) => Sprite = sprite;

    /// <summary>What is shown; nothing if left out.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Multiplies the sprite's own colours.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>Swaps left and right about the sprite's pivot.</summary>
    public bool IsFlippedX { get; set; }

    public BlendMode Blend { get; set; }

    /// <summary>How often the sprite is shown, in a line along the object's x axis. Far cheaper than an object for each.</summary>
    public int Count { get; set; } = 1;

    /// <summary>From each of those to the next, in metres.</summary>
    public float Spacing { get; set; }

    /// <summary>However far away the camera is, it is drawn at least so wide and high.</summary>
    public Vector2 LeastSizeInPixels { get; set; }

    public override Rect Bounds => BoundsOf(Sprite?.Area ?? default);

    internal override bool IsSeenIn(in Rect view) =>
        Sprite is { } sprite && Tint.A > 0 && BoundsOf(sprite.Area).Overlaps(view);

    protected internal override void Draw(DrawList list)
    {
        if (Sprite is not { } sprite || Tint.A <= 0)
            return;

        Matrix3x2 toWorld = ToWorld();
        TextureRegion region = SpriteShape.RegionOf(sprite, toWorld, list);
        Rect area = SpriteShape.AtLeast(sprite.Area, LeastSizeInPixels, toWorld, list);
        for (int i = 0; i < Count; i++)
            list.AddQuad(region, area with { X = area.X + i * Spacing }, toWorld, Tint, Blend);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Rect BoundsOf(Rect first)
    {
        float toLast = (Count - 1) * Spacing;
        Rect line = first with { X = first.X + MathF.Min(toLast, 0), Width = first.Width + MathF.Abs(toLast) };
        return SpriteShape.Around(line, ToWorld());
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Matrix3x2 ToWorld()
    {
        Matrix3x2 toWorld = Transform.LocalToWorld;
        return IsFlippedX ? Matrix3x2.CreateScale(-1, 1) * toWorld : toWorld;
    }
}

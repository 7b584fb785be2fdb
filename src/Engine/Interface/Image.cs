using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Engine.Interface;

/// <summary>How an image shows a part of itself.</summary>
public enum ImageFill
{
    Whole,

    /// <summary>From the left.</summary>
    Horizontal,

    /// <summary>From the bottom.</summary>
    Vertical,

    /// <summary>Clockwise from the top.</summary>
    Radial,
}

/// <summary>A sprite or, without one, a plain rectangle whose corners may be round: panels, bars, icons.</summary>
public sealed class Image : Graphic
{
    private float _fillAmount = 1;

    public Image() => TakesHits = true;

    public Sprite? Sprite { get; set; }

    /// <summary>Rounds the corners of a plain rectangle. A large value makes a capsule or a circle.</summary>
    public float CornerRadius { get; set; }

    /// <summary>Whether the sprite keeps its proportions, centred in the rectangle.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>Whether the sprite keeps its proportions and its corners lie on the circle that fits the rectangle.</summary>
    public bool IsInscribed { get; set; }

    public ImageFill Fill { get; set; }

    /// <summary>Whether the fill starts at the other side: the right, the top, or anticlockwise.</summary>
    public bool IsFillReversed { get; set; }

    /// <summary>The part that is shown, from 0 to 1, if there is a <see cref="Fill"/>.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    /// <summary>Prepares for being drawn soon.</summary>
    internal void PaintAhead(DrawList list)
    {
        if (Sprite is PaintedSprite sprite)
            sprite.PaintAhead(FindDensity(list, sprite, FindArea()));
    }

    protected internal override void Draw(DrawList list, Colour tint)
    {
        Rect area = FindArea();
        if (area is not { Width: > 0, Height: > 0 } || Fill != ImageFill.Whole && _fillAmount <= 0)
            return;

        Matrix3x2 toWorld = Transform.LocalToWorld;
        if (Fill == ImageFill.Radial)
        {
            DrawRadial(list, area, toWorld, tint);
            return;
        }

        Rect share = FilledShare();
        Rect filled = new(
            area.X + share.X * area.Width, area.Y + share.Y * area.Height, share.Width * area.Width, share.Height * area.Height);
        if (Sprite is null)
            RoundedRectangle.Draw(list, filled, CornerRadius, toWorld, tint);
        else
            list.AddQuad(Part(RegionFor(list, area), share), filled, toWorld, tint);
    }

    private Rect FindArea() =>
        Sprite is { } sprite && (KeepsAspect || IsInscribed) ? FitInto(RectTransform.Area, sprite.Size) : RectTransform.Area;

    private Rect FitInto(Rect area, Vector2 size)
    {
        if (size is not { X: > 0, Y: > 0 })
            return area;
        if (IsInscribed)
            return Rect.FromCentre(area.Centre, Vector2.Normalize(size) * Math.Min(area.Width, area.Height));
        Vector2 scales = area.Size / size;
        return Rect.FromCentre(area.Centre, size * Math.Min(scales.X, scales.Y));
    }

    private static TextureRegion Part(TextureRegion region, Rect share) => region with
    {
        Left = float.Lerp(region.Left, region.Right, share.X),
        Right = float.Lerp(region.Left, region.Right, share.X + share.Width),
        Top = float.Lerp(region.Bottom, region.Top, share.Y + share.Height),
        Bottom = float.Lerp(region.Bottom, region.Top, share.Y),
    };

    private Rect FilledShare() => Fill switch
    {
        ImageFill.Horizontal => new Rect(IsFillReversed ? 1 - _fillAmount : 0, 0, _fillAmount, 1),
        ImageFill.Vertical => new Rect(0, IsFillReversed ? 1 - _fillAmount : 0, 1, _fillAmount),
        _ => new Rect(0, 0, 1, 1),
    };

    private TextureRegion RegionFor(DrawList list, Rect area) =>
        Sprite is { } sprite ? sprite.GetRegion(FindDensity(list, sprite, area)) : RoundedRectangle.Solid;

    private float FindDensity(DrawList list, Sprite sprite, Rect area)
    {
        Vector2 pixels = area.Size * Vector2.Abs(Transform.Scale) * list.PixelsPerUnit;
        return Math.Max(pixels.X / sprite.Size.X, pixels.Y / sprite.Size.Y);
    }

    /// <summary>A fan around the centre, whose rim goes through the corners that it passes.</summary>
    private void DrawRadial(DrawList list, Rect area, in Matrix3x2 toWorld, Colour tint)
    {
        const float FirstCorner = 0.125f;
        const float BetweenCorners = 0.25f;

        TextureRegion region = RegionFor(list, area);
        uint packed = tint.ToPremultiplied();
        Span<Vertex> vertices = stackalloc Vertex[7];
        int count = 0;
        vertices[count++] = RimVertex(0, 0, area, region, toWorld, packed);
        vertices[count++] = RimVertex(0, 1, area, region, toWorld, packed);
        for (float corner = FirstCorner; corner < _fillAmount; corner += BetweenCorners)
            vertices[count++] = RimVertex(corner, 1, area, region, toWorld, packed);
        vertices[count++] = RimVertex(_fillAmount, 1, area, region, toWorld, packed);

        ReadOnlySpan<int> fan = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6];
        list.AddTriangles(region.Texture, vertices[..count], fan[..((count - 2) * 3)]);
    }

    private Vertex RimVertex(float turn, float distance, Rect area, TextureRegion region, in Matrix3x2 toWorld, uint packed)
    {
        (float x, float y) = MathF.SinCos(turn * MathF.Tau);
        Vector2 share = new Vector2(IsFillReversed ? -x : x, y) / Math.Max(MathF.Abs(x), MathF.Abs(y));
        share = (Vector2.One + share * distance) / 2;
        return new Vertex(
            Vector2.Transform(area.Min + share * area.Size, toWorld),
            new Vector2(float.Lerp(region.Left, region.Right, share.X), float.Lerp(region.Bottom, region.Top, share.Y)),
            packed);
    }
}

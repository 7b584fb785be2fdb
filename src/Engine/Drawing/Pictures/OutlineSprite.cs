using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>
/// Only the edges of another picture, with a breath of what lies between them. It covers the other exactly; lines
/// thinner than the edge stay whole.
/// </summary>
/// <param name="edgeInM">The width of the edge; it is never finer than a pixel.</param>
public sealed class OutlineSprite(PaintedSprite source, float edgeInM = 0.03f, float innerOpacity = 0.2f)
    : PaintedSprite($"{source.Name} outline")
{
    public override Vector2 Size => source.Size;

    public override Vector2 Pivot => source.Pivot;

    protected internal override void Paint(SKCanvas canvas)
    {
        float pixelsPerMetre = canvas.TotalMatrix.ScaleX;
        float edge = MathF.Max(edgeInM, 1 / pixelsPerMetre);
        using SKImageFilter inside = SKImageFilter.CreateErode(edge, edge);
        using SKPaint cut = new()
        {
            ImageFilter = inside,
            BlendMode = SKBlendMode.DstOut,
            Color = SKColors.White.WithAlpha((byte)((1 - innerOpacity) * byte.MaxValue)),
        };

        canvas.Save();
        source.Paint(canvas);
        canvas.Restore();
        canvas.SaveLayer(cut);
        source.Paint(canvas);
        canvas.Restore();
    }
}

using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>
/// Only the edges of another picture, with a breath of what lies between them. It covers the other exactly; lines
/// thinner than the edge stay whole.
/// </summary>
public sealed class OutlineSprite(PaintedSprite source) : PaintedSprite($"{source.Name} outline")
{
    // It is never finer than a pixel.
    private const float EdgeInM = 0.03f;
    private const float InnerOpacity = 0.2f;

    public override Vector2 Size => source.Size;

    public override Vector2 Pivot => source.Pivot;

    protected internal override void Paint(SKCanvas canvas)
    {
        float pixelsPerMetre = canvas.TotalMatrix.ScaleX;
        float edge = MathF.Max(EdgeInM, 1 / pixelsPerMetre);
        using SKImageFilter inside = SKImageFilter.CreateErode(edge, edge);
        using SKPaint cut = new()
        {
            ImageFilter = inside,
            BlendMode = SKBlendMode.DstOut,
            Color = SKColors.White.WithAlpha((byte)((1 - InnerOpacity) * byte.MaxValue)),
        };

        canvas.Save();
        source.Paint(canvas);
        canvas.Restore();
        canvas.SaveLayer(cut);
        source.Paint(canvas);
        canvas.Restore();
    }
}

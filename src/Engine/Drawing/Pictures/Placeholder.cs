using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>What is seen in place of a picture that can't be shown: loud enough that nobody overlooks it.</summary>
internal static class Placeholder
{
    private static readonly SKColor Loud = new(255, 0, 200);

    public static void Paint(SKCanvas canvas, Vector2 size)
    {
        using SKPaint paint = new() { Color = Loud, StrokeWidth = Math.Min(size.X, size.Y) / 8, IsAntialias = true };
        canvas.DrawLine(0, 0, size.X, size.Y, paint);
        canvas.DrawLine(0, size.Y, size.X, 0, paint);
        paint.Style = SKPaintStyle.Stroke;
        canvas.DrawRect(0, 0, size.X, size.Y, paint);
    }
}

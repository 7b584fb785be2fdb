using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>A bank of cloud: flat lenses one over the other, lit from below as by a low sun.</summary>
/// <param name="seed">Each gives another cloud.</param>
internal sealed class CloudSprite(int seed, Colour shade, Colour edge) : PaintedSprite($"Cloud {seed}")
{
    private const int LensCount = 34;
    private const float Opacity = 0.24f;
    private const float RimInM = 0.05f;

    public override Vector2 Size { get; } = new(24, 4.4f);

    // It has no details that a closer look could show.
    protected override float GreatestDensity => 40;

    protected override void Paint(SKCanvas canvas)
    {
        Random random = new(seed);
        using SKMaskFilter soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, RimInM);
        for (int i = 0; i < LensCount; i++)
        {
            // The sum of two makes the middle thick and the ends thin.
            float across = random.NextSingle() + random.NextSingle() - 1;
            float halfWidth = (1.6f + 3.6f * random.NextSingle()) * (1.1f - MathF.Abs(across));
            float halfHeight = 0.2f + 0.62f * random.NextSingle() * (1 - MathF.Abs(across));
            float x = Size.X / 2 + across * (Size.X / 2 - 3.6f);
            float y = Size.Y * 0.55f + (random.NextSingle() - 0.5f) * 2.3f * (1 - 0.7f * MathF.Abs(across));
            PaintLens(canvas, SKRect.Create(x - halfWidth, y - halfHeight, halfWidth * 2, halfHeight * 2), soft);
        }
    }

    private void PaintLens(SKCanvas canvas, SKRect area, SKMaskFilter soft)
    {
        using SKShader light = SKShader.CreateLinearGradient(
            new SKPoint(0, area.Top), new SKPoint(0, area.Bottom),
            [shade.WithAlpha(Opacity).ToSkia(), edge.WithAlpha(Opacity).ToSkia()], [0.3f, 1], SKShaderTileMode.Clamp);
        using SKPaint paint = new() { IsAntialias = true, Shader = light, MaskFilter = soft };
        canvas.DrawOval(area, paint);
    }
}

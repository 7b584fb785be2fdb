using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>A sky and its sea as one still picture, for menus that show where a battle will be.</summary>
internal sealed class SkyPicture(Sky sky) : PaintedSprite(sky.Name)
{
    private const float HorizonInM = 25;
    private const float LowestDarkCloudInM = 10;
    private const int NumOfGlints = 90;

    private static readonly Vector2[] CloudPlaces = [new(-5, 3), new(38, 1.5f), new(18, 7), new(44, 11), new(2, 13), new(30, 17)];

    public override Vector2 Size { get; } = new(64, 36);

    // Everything in it is soft.
    protected override float GreatestDensity => 20;

    protected override void Paint(SKCanvas canvas)
    {
        SKPoint light = new(Size.X / 2 + sky.LightPlace.X * Size.Y, HorizonInM * (1 - sky.LightPlace.Y));
        float radius = sky.LightSize * Size.Y / 2;
        PaintBand(canvas, sky.Air, edge: 0);
        PaintGlow(canvas, light, 7 * radius, sky.Halo.WithAlpha(0.7f), solidShare: 0);
        PaintGlow(canvas, light, radius, sky.Light, solidShare: 0.92f);
        PaintClouds(canvas);
        PaintBand(canvas, sky.Water, edge: Size.Y);
        PaintGlints(canvas, light.X);
    }

    private static void PaintGlow(SKCanvas canvas, SKPoint centre, float radius, Colour colour, float solidShare)
    {
        using SKShader glow = SKShader.CreateRadialGradient(
            centre, radius, [colour.ToSkia(), colour.WithAlpha(0).ToSkia()], [solidShare, 1], SKShaderTileMode.Clamp);
        using SKPaint paint = new() { Shader = glow };
        canvas.DrawCircle(centre, radius, paint);
    }

    private void PaintBand(SKCanvas canvas, Gradient colours, float edge)
    {
        GradientKey[] keys = [.. colours.Keys];
        using SKShader fade = SKShader.CreateLinearGradient(
            new SKPoint(0, HorizonInM),
            new SKPoint(0, edge),
            [.. keys.Select(key => key.Colour.ToSkia())],
            [.. keys.Select(key => key.At)],
            SKShaderTileMode.Clamp);
        using SKPaint paint = new() { Shader = fade };
        canvas.DrawRect(new SKRect(0, HorizonInM, Size.X, edge).Standardized, paint);
    }

    private void PaintClouds(SKCanvas canvas)
    {
        for (int i = 0; i < CloudPlaces.Length * sky.CloudCover; i++)
        {
            Vector2 place = CloudPlaces[i % CloudPlaces.Length];
            bool isHigh = place.Y < LowestDarkCloudInM;
            using SKAutoCanvasRestore moved = new(canvas);
            canvas.Translate(place.X, place.Y);
            new CloudSprite(sky.CloudPattern * CloudPlaces.Length + i, isHigh ? sky.CloudShade : sky.Veil, isHigh ? sky.CloudEdge : sky.Veil)
                .PaintOn(canvas);
        }
    }

    /// <summary>A path of light on the water, which widens towards the viewer.</summary>
    private void PaintGlints(SKCanvas canvas, float middle)
    {
        Random random = new(sky.CloudPattern);
        using SKPaint paint = new() { IsAntialias = true, Color = sky.Glint.WithAlpha(0.35f).ToSkia() };
        for (int i = 0; i < NumOfGlints; i++)
        {
            float nearness = MathF.Pow(random.NextSingle(), 2);
            float x = middle + (random.NextSingle() - random.NextSingle()) * (4 + 24 * nearness);
            canvas.DrawOval(x, float.Lerp(HorizonInM, Size.Y, nearness), 0.3f + nearness, 0.05f, paint);
        }
    }
}

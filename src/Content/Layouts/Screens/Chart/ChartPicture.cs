using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>Sea and land of one sheet of the chart, in flat bands, with its mountains, waves and lines.</summary>
internal sealed class ChartPicture(string name, ChartRow row, int seed) : PaintedSprite(name)
{
    public static readonly Colour DeepSea = Colour.FromHex("#17608a");

    /// <summary>What it shows around the design's middle: enough for windows from 5:4 to 21:9.</summary>
    public static readonly Vector2 Extent = new(2640, 1536);

    /// <summary>One of the densities at which pictures are painted, so that a window of the design's size gets no more pixels than it shows.</summary>
    private const float UnitsPerMetre = 128;

    private const float GridPitch = 320;
    private const int NumOfRhumbLines = 32;
    private const float LeastMountainHeight = 84;
    private const float MostWaveHeight = -110;

    private static readonly Rect Sheet = Rect.FromCentre(GameScreen.DesignSize / 2, Extent);
    private static readonly float[] LandHeights = [0, 12, 34];
    private static readonly (float Floor, Colour Colour)[] Banks = [(-0.14f, Colour.FromHex("#19668f")), (0.2f, Colour.FromHex("#1b6c95"))];

    private static readonly (float Height, Colour Colour)[] Shallows =
    [
        (-112, Colour.FromHex("#1e779e")), (-68, Colour.FromHex("#2688a6")), (-38, Colour.FromHex("#3c9fae")), (-16, Colour.FromHex("#66bcb8")),
    ];

    private readonly Terrain _terrain = new(row.Islands, seed);

    public override Vector2 Size => Extent / UnitsPerMetre;

    protected override void Paint(SKCanvas canvas)
    {
        canvas.Scale(1 / UnitsPerMetre);
        canvas.Translate(-Sheet.X, -Sheet.Y);
        canvas.Clear(DeepSea.ToSkia());

        PaintBands(canvas, new Contours(Sheet, _terrain.FindFloor), Banks);
        PaintBands(canvas, new Contours(Sheet, _terrain.FindHeight), [.. Shallows, .. LandHeights.Zip(row.Land)]);
        PaintLines(canvas);
        PaintWaves(canvas);
        PaintMountains(canvas);
    }

    private static void PaintBands(SKCanvas canvas, Contours contours, (float Height, Colour Colour)[] bands)
    {
        foreach ((float height, Colour colour) in bands)
        {
            using SKPath band = contours.TraceAbove(height);
            using SKPaint paint = Brush(colour);
            canvas.DrawPath(band, paint);
        }
    }

    private static SKPaint Brush(Colour colour) => new() { IsAntialias = true, Color = colour.ToSkia() };

    private static SKPaint Pen(float opacity, float width) =>
        new() { IsAntialias = true, Color = Colour.White.WithAlpha(opacity).ToSkia(), IsStroke = true, StrokeWidth = width };

    private void PaintLines(SKCanvas canvas)
    {
        using SKPaint pen = Pen(opacity: 0.07f, width: 1);
        for (float x = -GridPitch; x < Sheet.Max.X; x += GridPitch)
            canvas.DrawLine(x, Sheet.Y, x, Sheet.Max.Y, pen);
        for (float y = -GridPitch / 2; y < Sheet.Max.Y; y += GridPitch)
            canvas.DrawLine(Sheet.X, y, Sheet.Max.X, y, pen);

        for (int i = 0; i < NumOfRhumbLines; i++)
        {
            (float x, float y) = MathF.SinCos(i * MathF.Tau / NumOfRhumbLines);
            canvas.DrawLine(row.Compass.Place, row.Compass.Place + Extent.X * new Vector2(x, y), pen);
        }
    }

    private void PaintWaves(SKCanvas canvas)
    {
        using SKPaint pen = Pen(opacity: 0.22f, width: 1.5f);
        using SKPath wave = SKPath.ParseSvgPathData("M-24,0q6,8 12,0q6,8 12,0q6,8 12,0M-12,10q6,8 12,0q6,8 12,0q6,8 12,0");
        foreach (Vector2 place in Scatter(pitch: 290).Where(place => _terrain.FindHeight(place) < MostWaveHeight))
        {
            using SKAutoCanvasRestore moved = new(canvas);
            canvas.Translate(place);
            canvas.DrawPath(wave, pen);
        }
    }

    /// <summary>The further inland, the higher; none stands on a landmark.</summary>
    private void PaintMountains(SKCanvas canvas)
    {
        const float Clearance = 96;
        const float LargestScale = 1.5f;
        using SKPaint shade = Brush(Theme.Silhouette);
        using SKPaint light = Brush(Colour.Lerp(Theme.Silhouette, row.Land[^1], 0.5f));
        using SKPath mountain = SKPath.ParseSvgPathData("M-36,16 -14,-12 -9,-8 3,-28 36,16Z");
        using SKPath litSide = SKPath.ParseSvgPathData("M3,-28 20,16H6L10,2 2,-8Z");
        ChartRow.Spot[] taken = [.. row.Landmarks, .. row.SecretLevels];
        foreach (Vector2 place in Scatter(pitch: 88).OrderBy(place => place.Y))
        {
            float height = _terrain.FindHeight(place);
            bool isInRange = _terrain.FindFloor(3 * place) > -0.1f;
            if (height < LeastMountainHeight || !isInRange || taken.Any(spot => Vector2.Distance(spot.Place, place) < Clearance))
                continue;

            using SKAutoCanvasRestore moved = new(canvas);
            canvas.Translate(place);
            canvas.Scale(Math.Min(MathF.Sqrt(height / LeastMountainHeight) * 0.85f, LargestScale));
            canvas.DrawPath(mountain, shade);
            canvas.DrawPath(litSide, light);
        }
    }

    /// <summary>A place somewhere in each square of a grid.</summary>
    private IEnumerable<Vector2> Scatter(float pitch)
    {
        Random random = new(seed);
        for (float y = Sheet.Y; y < Sheet.Max.Y; y += pitch)
        {
            for (float x = Sheet.X; x < Sheet.Max.X; x += pitch)
                yield return new Vector2(x, y) + 0.7f * pitch * new Vector2(random.NextSingle(), random.NextSingle());
        }
    }
}

using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>
/// How high fog must stand along a hull to hide it, with its masts and all that can be built on it. That is worked out
/// when it is first asked for, as few hulls ever lie in fog.
/// </summary>
internal sealed class FogOutline(HullRow row, PaintedSprite silhouette)
{
    public const float MostHeightInM = 20;

    private const float ColumnsPerM = 2;
    private const float MarginInM = 0.8f;

    /// <summary>So far beyond the ends of the hull it has sunk to the water.</summary>
    private const float ReachInM = 11;

    /// <summary>From the hull's middle to either of its ends.</summary>
    public float HalfHullInM => silhouette.Size.X / 2;

    /// <summary>Holds all that it covers, from the keel up, in the hull's own frame.</summary>
    public Rect Room => Rect.FromCorners(row.FindPlace(-HalfCoverInM, -row.DraughtInM), row.FindPlace(HalfCoverInM, MostHeightInM));

    /// <summary>The water's surface in the hull's own frame.</summary>
    public float Waterline => row.FindPlace(0, 0).Y;

    private float HalfCoverInM => HalfHullInM + MarginInM;

    private Task<float[]> Heights => field ??= Task.Run(() => FindHeights(row, silhouette));

    /// <summary>For a fog that will soon be seen.</summary>
    public void WorkOutAhead() => _ = Heights;

    /// <summary>Above the water.</summary>
    public float HeightAt(float xInM)
    {
        float[] heights = Heights.Result;
        float column = Math.Clamp((xInM + HalfHullInM + ReachInM) * ColumnsPerM, 0, heights.Length - 1.001f);
        int left = (int)column;
        return float.Lerp(heights[left], heights[left + 1], column - left);
    }

    /// <param name="place">In the hull's own frame.</param>
    public bool Covers(Vector2 place) => MathF.Abs(place.X) < HalfCoverInM && place.Y - Waterline < HeightAt(place.X);

    /// <summary>An even bank along the whole hull, which swells gently where something stands up out of it.</summary>
    private static float[] FindHeights(HullRow row, PaintedSprite silhouette)
    {
        const float BankShare = 0.65f;
        const float SwellInM = 14;

        float[] tops = FindTops(row, silhouette);
        float bank = tops.Max() * BankShare;
        int reach = (int)(ReachInM * ColumnsPerM);
        float[] heights = new float[tops.Length + 2 * reach];
        for (int i = 0; i < heights.Length; i++)
        {
            int column = i - reach;
            float swell = 0;
            for (int other = 0; other < tops.Length; other++)
                swell = MathF.Max(swell, (tops[other] - bank) * Sink(Math.Abs(column - other) / (SwellInM * ColumnsPerM)));
            heights[i] = swell + bank * Sink(Math.Max(0, Math.Max(-column, column - tops.Length + 1)) / (float)reach);
        }

        return heights;
    }

    /// <summary>From 1 softly down to 0.</summary>
    private static float Sink(float share) => 1 - Easing.InOut.Apply(MathF.Min(share, 1));

    /// <summary>The highest point of each column of the hull's picture, or of what may be built there.</summary>
    private static float[] FindTops(HullRow row, PaintedSprite silhouette)
    {
        const int BytesPerPixel = 4;
        const int Opacity = 3;

        int width = (int)MathF.Ceiling(silhouette.Size.X * ColumnsPerM), height = (int)MathF.Ceiling(silhouette.Size.Y * ColumnsPerM);
        byte[] pixels = silhouette.PaintUnmultiplied(width, height);
        float[] tops = new float[width];
        for (int column = 0; column < width; column++)
        {
            int above = 0;
            while (above < height && pixels[(above * width + column) * BytesPerPixel + Opacity] == 0)
                above++;

            float x = (column + 0.5f) / ColumnsPerM - silhouette.Size.X / 2;
            IEnumerable<float> buildings = row.Slots
                .Select(slot => SlotFootprints.FindArea(slot.Type, new Vector2(slot.XInM, slot.YInM)))
                .Where(room => x > room.X && x < room.Max.X)
                .Select(room => room.Max.Y);
            tops[column] = buildings.Append((height - above) / ColumnsPerM - row.DraughtInM).Max() + MarginInM;
        }

        return tops;
    }
}

using System.Numerics;
using Ironwake.Engine;
using SkiaSharp;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>Surveys a landscape on a grid, and traces the outlines of what lies above a height.</summary>
internal sealed class Contours
{
    private const float Step = 8;

    /// <summary>The height all around the grid, so that every outline closes.</summary>
    private const float Abyss = -1e6f;

    private readonly Vector2 _corner;
    private readonly float[,] _heights;

    public Contours(Rect area, Func<Vector2, float> findHeight)
    {
        _corner = area.Min - new Vector2(2 * Step);
        (int columns, int rows) = ((int)(area.Width / Step) + 5, (int)(area.Height / Step) + 5);
        _heights = new float[columns, rows];
        for (int x = 0; x < columns; x++)
        {
            for (int y = 0; y < rows; y++)
                _heights[x, y] = x == 0 || y == 0 || x == columns - 1 || y == rows - 1 ? Abyss : findHeight(PlaceOf((x, y)));
        }
    }

    public SKPath TraceAbove(float height)
    {
        Dictionary<Crossing, Crossing> links = LinkCrossings(height);
        using SKPathBuilder outlines = new() { FillType = SKPathFillType.EvenOdd };
        foreach (Crossing start in links.Keys.ToList())
        {
            List<SKPoint> outline = [];
            for (Crossing at = start; links.Remove(at, out Crossing next); at = next)
            {
                float share = (height - HeightOf(at.Low)) / (HeightOf(at.High) - HeightOf(at.Low));
                outline.Add(Vector2.Lerp(PlaceOf(at.Low), PlaceOf(at.High), share));
            }

            if (outline.Count > 0)
                outlines.AddPoly([.. outline], close: true);
        }

        return outlines.Detach();
    }

    /// <summary>Going round a cell, an outline leads from each side that climbs over the height to the next that falls below it.</summary>
    private Dictionary<Crossing, Crossing> LinkCrossings(float height)
    {
        Dictionary<Crossing, Crossing> links = [];
        for (int x = 0; x < _heights.GetLength(0) - 1; x++)
        {
            for (int y = 0; y < _heights.GetLength(1) - 1; y++)
                LinkCell([(x, y), (x + 1, y), (x + 1, y + 1), (x, y + 1)]);
        }

        return links;

        void LinkCell(ReadOnlySpan<(int X, int Y)> corners)
        {
            const int Sides = 4;
            for (int low = 0; low < Sides; low++)
            {
                int high = (low + 1) % Sides;
                if (HeightOf(corners[low]) > height || HeightOf(corners[high]) <= height)
                    continue;

                int lastHigh = high;
                while (HeightOf(corners[(lastHigh + 1) % Sides]) > height)
                    lastHigh = (lastHigh + 1) % Sides;

                links[new Crossing(corners[low], corners[high])] = new Crossing(corners[(lastHigh + 1) % Sides], corners[lastHigh]);
            }
        }
    }

    private float HeightOf((int X, int Y) point) => _heights[point.X, point.Y];

    private Vector2 PlaceOf((int X, int Y) point) => _corner + Step * new Vector2(point.X, point.Y);

    /// <summary>Two neighbouring points of the grid between which an outline passes.</summary>
    private readonly record struct Crossing((int X, int Y) Low, (int X, int Y) High);
}

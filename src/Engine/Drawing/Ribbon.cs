using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>A point of a <see cref="Ribbon"/>.</summary>
internal readonly record struct RibbonPoint(Vector2 Position, float Width, Colour Colour);

/// <summary>A band of changing width and colour along points, from which trails, beams and lightning are drawn.</summary>
internal static class Ribbon
{
    // In screen pixels: a thinner band would break up into dots when the camera is far away.
    private const float LeastWidth = 1.6f;

    // In screen pixels too.
    private const float RimWidth = 1.5f;

    // How far a sharp corner may stick out, in widths.
    private const float LongestCorner = 2;

    private static Vertex[] _vertices = new Vertex[256];
    private static int[] _indices = new int[768];

    public static void Draw(DrawList list, ReadOnlySpan<RibbonPoint> points, BlendMode blend, RibbonEmphasis emphasis = default)
    {
        if (points.Length < 2)
            return;

        float pixel = 1 / MathF.Max(list.PixelsPerUnit, 0.001f);
        float widening = points[0].Width > 0 ? MathF.Max(1, emphasis.LeastWidthInPixels * pixel / points[0].Width) : 1;
        if (emphasis.Rim.A > 0)
            DrawBand(list, points, BlendMode.Normal, widening, 2 * RimWidth * pixel, emphasis.Rim);
        DrawBand(list, points, blend, widening, 0, Colour.White);
    }

    private static void DrawBand(DrawList list, ReadOnlySpan<RibbonPoint> points, BlendMode blend, float widening, float addedWidth, Colour tint)
    {
        Reserve(points.Length);
        TextureRegion region = SoftShapes.Region(SoftShape.Band);
        float leastWidth = LeastWidth / MathF.Max(list.PixelsPerUnit, 0.001f);
        Vector2 before = Vector2.Zero;
        for (int i = 0; i < points.Length; i++)
        {
            ref readonly RibbonPoint point = ref points[i];
            Vector2 after = i + 1 < points.Length ? Direction(point.Position, points[i + 1].Position, before) : before;
            if (i == 0)
                before = after;

            float ownWidth = point.Width * widening + addedWidth;
            float width = MathF.Max(ownWidth, leastWidth);
            Vector2 side = Corner(before, after) * (width / 2);
            // What is drawn too wide is drawn fainter, so that far beams don't grow brighter.
            Colour colour = point.Colour.WithAlpha(point.Colour.A * MathF.Sqrt(ownWidth / width)) * tint;
            uint packed = colour.ToPremultiplied();
            _vertices[i * 2] = new Vertex(point.Position + side, new Vector2(region.Left, region.Top), packed);
            _vertices[i * 2 + 1] = new Vertex(point.Position - side, new Vector2(region.Left, region.Bottom), packed);
            before = after;
        }

        list.AddTriangles(
            region.Texture, _vertices.AsSpan(0, points.Length * 2), _indices.AsSpan(0, (points.Length - 1) * 6), blend);
    }

    private static Vector2 Direction(Vector2 from, Vector2 to, Vector2 otherwise)
    {
        Vector2 way = to - from;
        float length = way.Length();
        return length > 1e-6f ? way / length : otherwise;
    }

    /// <summary>The vector across the band where two stretches meet, long enough to keep both at full width.</summary>
    private static Vector2 Corner(Vector2 before, Vector2 after)
    {
        Vector2 across = new(-after.Y, after.X);
        Vector2 middle = new Vector2(-before.Y, before.X) + across;
        float length = middle.Length();
        if (length < 1e-3f)
            return across;

        middle /= length;
        return middle * MathF.Min(LongestCorner, 1 / MathF.Max(Vector2.Dot(middle, across), 1e-3f));
    }

    private static void Reserve(int pointCount)
    {
        if (_vertices.Length < pointCount * 2)
            _vertices = new Vertex[pointCount * 4];
        if (_indices.Length < pointCount * 6)
            _indices = new int[pointCount * 12];

        // The indices never change; the last ones tell whether they are there already.
        int last = (pointCount - 2) * 6;
        if (_indices[last + 5] == pointCount * 2 - 1)
            return;
        for (int i = 0; i < _indices.Length / 6; i++)
        {
            int vertex = i * 2;
            ReadOnlySpan<int> pattern = [vertex, vertex + 1, vertex + 2, vertex + 2, vertex + 1, vertex + 3];
            pattern.CopyTo(_indices.AsSpan(i * 6));
        }
    }
}

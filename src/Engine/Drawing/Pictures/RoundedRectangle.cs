using System.Numerics;
using SkiaSharp;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>
/// Filled rectangles with round corners of any radius, for panels, buttons, bars and circles. They share their
/// texture with sprites and text, so an interface is drawn in few batches.
/// </summary>
public static class RoundedRectangle
{
    // Two straight rows and columns in the middle of the picture, which the edges and the inside are stretched from.
    private const int Middle = 2;

    private static readonly AtlasCache<int, TextureRegion> _pictures = new();
    private static readonly int[] _indices = MakeIndices();

    /// <summary>A white region for plain rectangles, in the texture of everything else.</summary>
    public static TextureRegion Solid
    {
        get
        {
            TextureRegion picture = PictureFor(1);
            float x = (picture.Left + picture.Right) / 2;
            float y = (picture.Top + picture.Bottom) / 2;
            return new TextureRegion(picture.Texture, x, y, x, y);
        }
    }

    /// <param name="area">In the coordinates of <paramref name="toPass"/>.</param>
    /// <param name="radius">Of the corners; at most half the shorter side counts.</param>
    public static void Draw(DrawList list, Rect area, float radius, in Matrix3x2 toPass, Colour colour)
    {
        radius = Math.Min(radius, Math.Min(area.Width, area.Height) / 2);
        if (radius <= 0)
        {
            list.AddQuad(Solid, area, toPass, colour);
            return;
        }

        float pixels = radius * list.PixelsPerUnit * new Vector2(toPass.M11, toPass.M12).Length();
        int pictureRadius = Math.Max(1, (int)MathF.Round(pixels));
        TextureRegion region = PictureFor(pictureRadius);

        // A corner takes the picture up to its middle, but of the straight part only what there is room for.
        float side = radius * (2 + Middle / (float)pictureRadius);
        Vector2 corner = Vector2.Min(new Vector2(side), area.Size) / 2;
        Vector2 inset = corner / side * new Vector2(region.Right - region.Left, region.Top - region.Bottom);
        ReadOnlySpan<float> x = [area.X, area.X + corner.X, area.Max.X - corner.X, area.Max.X];
        ReadOnlySpan<float> y = [area.Y, area.Y + corner.Y, area.Max.Y - corner.Y, area.Max.Y];
        ReadOnlySpan<float> u = [region.Left, region.Left + inset.X, region.Right - inset.X, region.Right];
        ReadOnlySpan<float> v = [region.Bottom, region.Bottom + inset.Y, region.Top - inset.Y, region.Top];

        uint packed = colour.ToPremultiplied();
        Span<Vertex> vertices = stackalloc Vertex[16];
        for (int i = 0; i < vertices.Length; i++)
        {
            Vector2 position = Vector2.Transform(new Vector2(x[i % 4], y[i / 4]), toPass);
            vertices[i] = new Vertex(position, new Vector2(u[i % 4], v[i / 4]), packed);
        }

        list.AddTriangles(region.Texture, vertices, _indices);
    }

    /// <summary>The picture of a corner radius in pixels.</summary>
    private static TextureRegion PictureFor(int radius) =>
        _pictures.TryGet(radius, out TextureRegion known) ? known : MakePicture(radius);

    // Apart from the look-up, or each of those would allocate what the callback captures.
    private static TextureRegion MakePicture(int radius)
    {
        int side = 2 * radius + Middle;
        PixelImage image = new(side, side);
        image.Paint(canvas =>
        {
            using SKPaint paint = new() { Color = SKColors.White, IsAntialias = true };
            canvas.DrawRoundRect(0, 0, side, side, radius, radius, paint);
        });
        return _pictures.Keep(radius, TextureAtlas.Shared.Add(image));
    }

    private static int[] MakeIndices()
    {
        List<int> indices = [];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                int first = row * 4 + column;
                indices.AddRange([first, first + 1, first + 5, first, first + 5, first + 4]);
            }
        }

        return [.. indices];
    }
}

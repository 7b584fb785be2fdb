using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>Shows the sprite of its own object once more, upside down in the moving water and fading with depth.</summary>
internal sealed class WaterMirror(SpriteRenderer mirrored, float strength) : Renderer
{
    private const int Rows = 40;

    /// <summary>Waves show a mirror image shorter than the thing itself.</summary>
    private const float Shortening = 0.6f;

    private static readonly int[] Indices = BuildIndices();

    public override Rect Bounds
    {
        get
        {
            Rect above = mirrored.Bounds;
            float height = MathF.Max(0, above.Max.Y - Backdrop.SeaLevel) * Shortening;
            return new Rect(above.X - 1, Backdrop.SeaLevel - height, above.Width + 2, height);
        }
    }

    protected override void Draw(DrawList list)
    {
        if (mirrored.Sprite is not { } sprite || Bounds.Height <= 0)
            return;

        Matrix3x2 toWorld = mirrored.Transform.LocalToWorld;
        TextureRegion region = sprite.GetRegion(list.PixelsPerUnit * mirrored.Transform.Scale.Y);
        Rect area = sprite.Area;
        float waterline = FindWaterline(area, toWorld);
        float time = GameHost.Current.Clock.Time;

        Span<Vertex> corners = stackalloc Vertex[2 * (Rows + 1)];
        for (int row = 0; row <= Rows; row++)
        {
            float share = (float)row / Rows;
            float up = float.Lerp(waterline, 1, share);
            float textureY = float.Lerp(region.Bottom, region.Top, up);
            uint colour = mirrored.Tint.WithAlpha(mirrored.Tint.A * strength * (1 - share) * (1 - share)).ToPremultiplied();
            corners[2 * row] = new Vertex(
                Mirror(area, new Vector2(0, up), toWorld, time), new Vector2(region.Left, textureY), colour);
            corners[2 * row + 1] = new Vertex(
                Mirror(area, new Vector2(1, up), toWorld, time), new Vector2(region.Right, textureY), colour);
        }

        list.AddTriangles(region.Texture, corners, Indices);
    }

    /// <summary>How much of the sprite lies under water, as a share of its height.</summary>
    private static float FindWaterline(Rect area, in Matrix3x2 toWorld)
    {
        float bottom = Vector2.Transform(new Vector2(area.Centre.X, area.Y), toWorld).Y;
        float top = Vector2.Transform(new Vector2(area.Centre.X, area.Max.Y), toWorld).Y;
        return Math.Clamp((Backdrop.SeaLevel - bottom) / (top - bottom), 0, 1);
    }

    private static Vector2 Mirror(Rect area, Vector2 share, in Matrix3x2 toWorld, float time)
    {
        Vector2 above = Vector2.Transform(area.Min + area.Size * share, toWorld);
        float depth = (above.Y - Backdrop.SeaLevel) * Shortening;
        float wave = MathF.Sin(depth * 5 + time * 1.3f) * 0.03f + MathF.Sin(depth * 11 - time * 2.1f) * 0.02f;
        return new Vector2(above.X + wave * (0.7f + 0.3f * depth), Backdrop.SeaLevel - depth);
    }

    private static int[] BuildIndices()
    {
        int[] indices = new int[Rows * 6];
        for (int row = 0; row < Rows; row++)
        {
            ReadOnlySpan<int> quad = [0, 1, 2, 2, 1, 3];
            for (int i = 0; i < quad.Length; i++)
                indices[row * 6 + i] = row * 2 + quad[i];
        }

        return indices;
    }
}

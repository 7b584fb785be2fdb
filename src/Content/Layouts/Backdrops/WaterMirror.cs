using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>Shows the sprite of its own object once more, upside down in the moving water and fading with depth.</summary>
/// <param name="wholeHeightInM">Of all that the sprite is a part of, so that the parts fade as one.</param>
/// <param name="fog">What hides the thing hides its image too.</param>
internal sealed class WaterMirror(SpriteRenderer mirrored, float strength, float? wholeHeightInM = null, FogOfWar? fog = null)
    : Renderer
{
    private const int MostRows = 40;
    private const int LeastRows = 6;
    private const float RowHeightInPixels = 2;
    private const float ShipStrength = 0.62f;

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

    /// <summary>Gives something that swims its mirror image.</summary>
    public static void AddTo(SpriteRenderer silhouette, float? wholeHeightInM = null, FogOfWar? fog = null) =>
        silhouette.SceneObject.AddComponent(new WaterMirror(silhouette, ShipStrength, wholeHeightInM, fog)
        {
            SortingLayer = Backdrop.SeaLayer,
            SortingOrder = Backdrop.MirrorOrder,
        });

    protected override void Draw(DrawList list)
    {
        float opacity = mirrored.Tint.A * strength * (1 - (fog?.Cover ?? 0));
        if (opacity <= 0 || !mirrored.IsEnabled || mirrored.Sprite is not { } sprite || Bounds.Height is not (> 0 and var height))
            return;

        int rows = Math.Clamp((int)(height * list.PixelsPerUnit / RowHeightInPixels), LeastRows, MostRows);
        Matrix3x2 toWorld = mirrored.Transform.LocalToWorld;
        TextureRegion region = sprite.GetRegion(list.PixelsPerUnit * mirrored.Transform.Scale.Y);
        Rect area = sprite.Area;
        Waves waves = new(GameHost.Current.Clock.Time, list.View.Height);

        // Each end has its own waterline, for a ship that lists.
        Span<Vertex> corners = stackalloc Vertex[2 * (rows + 1)];
        for (int end = 0; end < 2; end++)
        {
            (float waterline, float top) = FindSeenPart(area, end, toWorld, list.View);
            float textureX = end == 0 ? region.Left : region.Right;
            for (int row = 0; row <= rows; row++)
            {
                float up = float.Lerp(waterline, top, (float)row / rows);
                Vector2 place = Mirror(area, new Vector2(end, up), toWorld, waves);
                float depthShare = (Backdrop.SeaLevel - place.Y) / (Shortening * wholeHeightInM) ?? (up - waterline) / (1 - waterline);
                float fading = top > waterline ? Math.Clamp(1 - depthShare, 0, 1) : 0;
                corners[2 * row + end] = new Vertex(
                    place,
                    new Vector2(textureX, float.Lerp(region.Bottom, region.Top, up)),
                    mirrored.Tint.WithAlpha(opacity * fading * fading).ToPremultiplied());
            }
        }

        list.AddTriangles(region.Texture, corners, Indices.AsSpan(0, rows * 6));
    }

    /// <summary>
    /// The waterline and the highest row whose mirror image is in view, as shares of the sprite's height.
    /// </summary>
    /// <param name="end">0 at the sprite's left edge, 1 at its right.</param>
    private static (float Waterline, float Top) FindSeenPart(Rect area, int end, in Matrix3x2 toWorld, Rect view)
    {
        float x = area.X + end * area.Width;
        float bottom = Vector2.Transform(new Vector2(x, area.Y), toWorld).Y;
        float height = Vector2.Transform(new Vector2(x, area.Max.Y), toWorld).Y - bottom;
        float highest = Backdrop.SeaLevel + (Backdrop.SeaLevel - view.Y) / Shortening;
        return (Math.Clamp((Backdrop.SeaLevel - bottom) / height, 0, 1), Math.Clamp((highest - bottom) / height, 0, 1));
    }

    private static Vector2 Mirror(Rect area, Vector2 share, in Matrix3x2 toWorld, in Waves waves)
    {
        Vector2 above = Vector2.Transform(area.Min + area.Size * share, toWorld);
        float depth = (above.Y - Backdrop.SeaLevel) * Shortening;
        return new Vector2(above.X + waves.ShiftAt(depth), Backdrop.SeaLevel - depth);
    }

    private static int[] BuildIndices()
    {
        int[] indices = new int[MostRows * 6];
        for (int row = 0; row < MostRows; row++)
        {
            ReadOnlySpan<int> quad = [0, 1, 2, 2, 1, 3];
            for (int i = 0; i < quad.Length; i++)
                indices[row * 6 + i] = row * 2 + quad[i];
        }

        return indices;
    }

    /// <summary>How far the waves push the image aside. They are as fine as the view is close.</summary>
    private readonly struct Waves(float time, float viewHeight)
    {
        private readonly float _unit = viewHeight / 30;

        public float ShiftAt(float depth)
        {
            float place = depth / _unit;
            float wave = MathF.Sin(place * 5 + time * 1.3f) * 0.03f + MathF.Sin(place * 11 - time * 2.1f) * 0.02f;
            return wave * (0.7f + 0.3f * place) * _unit;
        }
    }
}

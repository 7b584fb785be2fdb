using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>
/// Glints on the waves. Most lie in the world, so that panning and zooming move them like everything else; as the zoom
/// changes, finer or coarser ones take over. The others make the path of light below the sun, which follows the viewer.
/// </summary>
internal sealed class SeaGlints : Renderer
{
    private const int CountInTile = 220;
    private const int CountInPath = 260;

    // A tile's width and depth in units; a unit is a power of two in metres, close to the height of the view.
    private const float TileWidth = 2;
    private const float TileDepth = 0.75f;

    private readonly Sky _sky;
    private readonly Glint[] _waves = new Glint[CountInTile];
    private readonly Glint[] _path = new Glint[CountInPath];

    public SeaGlints(Sky sky)
    {
        _sky = sky;
        Random random = new(4711);
        for (int i = 0; i < _waves.Length; i++)
            _waves[i] = NewGlint(random, random.NextSingle() * TileWidth, TileDepth);
        for (int i = 0; i < _path.Length; i++)
        {
            // The sum of three crowds towards the middle.
            float across = random.NextSingle() + random.NextSingle() + random.NextSingle() - 1.5f;
            Glint glint = NewGlint(random, 0, 0.36f);
            _path[i] = glint with { X = across * (sky.LightSize * 0.9f + glint.Depth * 0.7f) };
        }
    }

    public override Rect Bounds => Backdrop.Everywhere;

    protected override void Draw(DrawList list)
    {
        Rect view = list.View;
        if (view.Y >= Backdrop.SeaLevel)
            return;

        float sunX = SkyLight.PlaceIn(view, _sky).X;
        AddSheen(list, view, sunX);

        float level = MathF.Log2(view.Height);
        float coarser = level - MathF.Floor(level);
        float unit = MathF.Pow(2, MathF.Floor(level));
        AddWaves(list, view, unit, 0.34f * (1 - coarser));
        AddWaves(list, view, unit * 2, 0.34f * coarser);
        Add(list, _path, sunX, view.Height, 0.95f);
    }

    private static Glint NewGlint(Random random, float x, float greatestDepth)
    {
        float depth = random.NextSingle();
        return new Glint(
            x, depth * depth * greatestDepth, 0.4f + random.NextSingle(), random.NextSingle() * MathF.Tau,
            0.5f + random.NextSingle());
    }

    private void AddSheen(DrawList list, Rect view, float sunX)
    {
        TextureRegion glow = SoftShapes.Region(SoftShape.Glow);
        TextureRegion lowerHalf = glow with { Top = (glow.Top + glow.Bottom) / 2 };
        float width = view.Height * (0.5f + _sky.LightSize * 2);
        Rect area = new(sunX - width / 2, view.Y, width, Backdrop.SeaLevel - view.Y);
        list.AddQuad(lowerHalf, area, Matrix3x2.Identity, _sky.Halo.WithAlpha(0.5f), BlendMode.Additive);
    }

    private void AddWaves(DrawList list, Rect view, float unit, float strength)
    {
        float tile = TileWidth * unit;
        for (float left = MathF.Floor(view.X / tile) * tile; left < view.Max.X; left += tile)
            Add(list, _waves, left, unit, strength);
    }

    private void Add(DrawList list, Glint[] glints, float originX, float unit, float strength)
    {
        TextureRegion streak = SoftShapes.Region(SoftShape.Glow);
        float time = GameHost.Current.Clock.Time;
        float thinnest = 2.2f / list.PixelsPerUnit;
        foreach (ref readonly Glint glint in glints.AsSpan())
        {
            Vector2 place = new(originX + glint.X * unit, Backdrop.SeaLevel - glint.Depth * unit);
            if (place.Y < list.View.Y || place.X < list.View.X || place.X > list.View.Max.X)
                continue;

            place.X += MathF.Sin(time * 0.23f * glint.Speed + glint.Phase) * unit * 0.02f;
            float flicker = 0.5f + 0.5f * MathF.Sin(time * glint.Speed * 1.7f + glint.Phase);
            Vector2 size = new Vector2(0.022f + 0.13f * glint.Depth, 0.003f + 0.01f * glint.Depth) * (unit * glint.Size);
            size.Y = MathF.Max(size.Y, thinnest);
            list.AddQuad(
                streak, Rect.FromCentre(place, size), Matrix3x2.Identity, _sky.Glint.WithAlpha(strength * flicker),
                BlendMode.Additive);
        }
    }

    /// <param name="X">Place in the tile or from the middle of the path, in units.</param>
    /// <param name="Depth">How far below the horizon, in units.</param>
    private readonly record struct Glint(float X, float Depth, float Size, float Phase, float Speed);
}

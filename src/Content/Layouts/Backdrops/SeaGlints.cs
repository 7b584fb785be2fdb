using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>
/// Glints on the waves, most of them under the sun. They lie in the world, so that panning and zooming move them like
/// everything else; as the zoom changes, finer or coarser ones take over.
/// </summary>
internal sealed class SeaGlints : Renderer
{
    private const int CountInTile = 150;

    // A tile's width and depth in units; a unit is a power of two in metres, close to the height of the view.
    private const float TileWidth = 2;
    private const float TileDepth = 0.75f;

    private readonly Sky _sky;
    private readonly Glint[] _glints = new Glint[CountInTile];
    private float _time;

    public SeaGlints(Sky sky)
    {
        _sky = sky;
        Random random = new(4711);
        for (int i = 0; i < _glints.Length; i++)
        {
            float depth = random.NextSingle();
            _glints[i] = new Glint(
                random.NextSingle() * TileWidth, depth * depth * TileDepth, 0.4f + random.NextSingle(),
                random.NextSingle() * MathF.Tau, 0.5f + random.NextSingle());
        }
    }

    public override Rect Bounds => Backdrop.Everywhere;

    protected override void OnFrame() => _time = GameHost.Current.Clock.Time;

    protected override void Draw(DrawList list)
    {
        Rect view = list.View;
        AddLightOnWater(list, view);

        float level = MathF.Log2(view.Height);
        float coarser = level - MathF.Floor(level);
        float unit = MathF.Pow(2, MathF.Floor(level));
        AddLevel(list, view, unit, 1 - coarser);
        AddLevel(list, view, unit * 2, coarser);
    }

    private void AddLightOnWater(DrawList list, Rect view)
    {
        float depth = Backdrop.SeaLevel - view.Y;
        if (depth <= 0)
            return;

        TextureRegion glow = SoftShapes.Region(SoftShape.Glow);
        TextureRegion lowerHalf = glow with { Top = (glow.Top + glow.Bottom) / 2 };
        float width = view.Height * (0.5f + _sky.LightSize * 2);
        Rect area = new(SkyLight.PlaceIn(view, _sky).X - width / 2, view.Y, width, depth);
        list.AddQuad(lowerHalf, area, Matrix3x2.Identity, _sky.Halo.WithAlpha(0.5f), BlendMode.Additive);
    }

    private void AddLevel(DrawList list, Rect view, float unit, float strength)
    {
        TextureRegion streak = SoftShapes.Region(SoftShape.Glow);
        float sunX = SkyLight.PlaceIn(view, _sky).X;
        float pixel = 1 / list.PixelsPerUnit;
        float tile = TileWidth * unit;
        for (float left = MathF.Floor(view.X / tile) * tile; left < view.Max.X; left += tile)
        {
            foreach (ref readonly Glint glint in _glints.AsSpan())
            {
                float y = Backdrop.SeaLevel - glint.Depth * unit;
                if (y < view.Y)
                    continue;

                float flicker = 0.5f + 0.5f * MathF.Sin(_time * glint.Speed * 1.7f + glint.Phase);
                float x = left + glint.X * unit + MathF.Sin(_time * 0.23f * glint.Speed + glint.Phase) * unit * 0.02f;
                float fromSun = (x - sunX) / (view.Height * (0.16f + glint.Depth * unit / view.Height * 0.6f));
                float alpha = strength * flicker * (0.2f + 0.75f * MathF.Exp(-fromSun * fromSun));
                Vector2 size = new Vector2(0.02f + 0.13f * glint.Depth, 0.0022f + 0.0075f * glint.Depth) * (unit * glint.Size);
                size.Y = MathF.Max(size.Y, 2 * pixel);
                list.AddQuad(
                    streak, Rect.FromCentre(new Vector2(x, y), size), Matrix3x2.Identity, _sky.Glint.WithAlpha(alpha),
                    BlendMode.Additive);
            }
        }
    }

    /// <param name="X">Place in the tile, in units.</param>
    /// <param name="Depth">How far below the horizon, in units.</param>
    private readonly record struct Glint(float X, float Depth, float Size, float Phase, float Speed);
}

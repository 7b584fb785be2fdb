using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using SkiaSharp;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>The sun or moon with its glow. It is so far away that neither panning nor zooming moves it in the view.</summary>
internal sealed class SkyLight : Renderer
{
    private readonly Sky _sky;
    private readonly DrawnSprite _disc;

    public SkyLight(Sky sky)
    {
        _sky = sky;
        _disc = new DrawnSprite($"{sky.Name} light", Vector2.One, PaintDisc);
    }

    public override Rect Bounds => Backdrop.Everywhere;

    /// <summary>Where the light stands in the world as a view shows it.</summary>
    public static Vector2 PlaceIn(Rect view, Sky sky)
    {
        float height = HeightOf(view, sky);
        return new Vector2(
            view.Centre.X + sky.LightPlace.X * height,
            float.Lerp(Backdrop.SeaLevel, view.Centre.Y + height / 2, sky.LightPlace.Y));
    }

    /// <summary>What the light's sizes are shares of.</summary>
    public static float HeightOf(Rect view, Sky sky) => sky.ComposedHeightInM ?? view.Height;

    protected override void Draw(DrawList list)
    {
        Vector2 place = PlaceIn(list.View, _sky);
        AddGlow(list, place, new Vector2(2.8f, 1.3f), _sky.Halo.WithAlpha(0.5f));
        AddGlow(list, place, new Vector2(_sky.LightSize * 5), _sky.Halo.WithAlpha(0.6f));
        AddGlow(list, place, new Vector2(_sky.LightSize * 2.7f), _sky.Light.WithAlpha(0.85f));

        float diameter = _sky.LightSize * HeightOf(list.View, _sky);
        Rect area = Rect.FromCentre(place, new Vector2(diameter));
        list.AddQuad(_disc.GetRegion(list.PixelsPerUnit * diameter), area, Matrix3x2.Identity, Colour.White);
    }

    /// <param name="size">As shares of the view's height.</param>
    private void AddGlow(DrawList list, Vector2 place, Vector2 size, Colour colour) => list.AddQuad(
        SoftShapes.Region(SoftShape.Glow), Rect.FromCentre(place, size * HeightOf(list.View, _sky)), Matrix3x2.Identity, colour);

    private void PaintDisc(SKCanvas canvas)
    {
        SKColor inner = _sky.Light.ToSkia();
        SKColor outer = Colour.Lerp(_sky.Light, _sky.Halo, 0.2f).ToSkia();
        using SKPaint paint = new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(0.5f, 0.5f), 0.5f, [inner, outer, outer.WithAlpha(0)], [0.25f, 0.93f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, 1, 1, paint);
    }
}

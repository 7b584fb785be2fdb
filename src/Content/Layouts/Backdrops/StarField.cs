using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>Stars that twinkle high over the horizon. They are too far away to move in the view.</summary>
internal sealed class StarField : Renderer
{
    private const int Count = 240;

    /// <summary>Widths of the sky that is covered, in heights of the view; wider views see the same stars again.</summary>
    private const float FieldWidth = 2.4f;

    private readonly Sky _sky;
    private readonly Star[] _stars = new Star[Count];

    public StarField(Sky sky)
    {
        _sky = sky;
        IsEnabled = sky.Starlight > 0;
        Random random = new(99);
        for (int i = 0; i < Count; i++)
        {
            float size = random.NextSingle();
            _stars[i] = new Star(
                new Vector2((random.NextSingle() - 0.5f) * FieldWidth, 0.12f + 0.88f * random.NextSingle()),
                0.0022f + 0.0045f * size * size * size, random.NextSingle() * MathF.Tau);
        }
    }

    public override Rect Bounds => Backdrop.Everywhere;

    protected override void Draw(DrawList list)
    {
        Rect view = list.View;
        TextureRegion glow = SoftShapes.Region(SoftShape.Glow);
        float time = GameHost.Current.Clock.Time;
        int neighbours = (int)MathF.Ceiling(view.Width / view.Height / FieldWidth / 2 - 0.5f);
        for (int field = -neighbours; field <= neighbours; field++)
        {
            foreach (ref readonly Star star in _stars.AsSpan())
            {
                Vector2 place = new(
                    view.Centre.X + (star.Place.X + field * FieldWidth) * view.Height,
                    float.Lerp(Backdrop.SeaLevel, view.Max.Y, star.Place.Y));
                float twinkle = 0.75f + 0.25f * MathF.Sin(time * 1.3f + star.Phase);

                // The air near the horizon swallows them.
                float light = _sky.Starlight * twinkle * MathF.Min(1, star.Place.Y * 1.5f);
                list.AddQuad(
                    glow, Rect.FromCentre(place, new Vector2(star.Size * 2 * view.Height)), Matrix3x2.Identity,
                    Colour.White.WithAlpha(light), BlendMode.Additive);
            }
        }
    }

    /// <param name="Place">x from the middle in heights of the view, y from the horizon (0) to the upper edge (1).</param>
    /// <param name="Size">A share of the view's height.</param>
    private readonly record struct Star(Vector2 Place, float Size, float Phase);
}

using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>A sheen and a path of glints on the water below a fire, from the moment that its object is shown.</summary>
internal sealed class SeaLight(SeaLightRow row) : Renderer
{
    private const float DepthShareOfWidth = 0.5f;
    private const float RisingTimeInS = 0.08f;
    private const float GlintsPerM = 3;
    private const int MostGlints = 130;
    private const float ThinnestGlintInPixels = 3;

    // Multiples of these never repeat and spread evenly, which scatters the glints without a list of places.
    private const float AcrossStep = 0.754878f;
    private const float DownStep = 0.56984f;

    private float _startInS;

    public override Rect Bounds => new(
        Transform.Position2D.X - row.WidthInM / 2, Backdrop.SeaLevel - DepthInM, row.WidthInM, DepthInM);

    private float DepthInM => row.WidthInM * DepthShareOfWidth;

    protected override void OnEnabled() => _startInS = GameHost.Current.Clock.Time + row.AtInS;

    protected override void Draw(DrawList list)
    {
        float age = GameHost.Current.Clock.Time - _startInS;
        float nearness = 1 - (Transform.Position2D.Y - Backdrop.SeaLevel) / row.WidthInM;
        if (age <= 0 || age >= row.TimeInS || nearness <= 0)
            return;

        float strength = row.Colour.A * MathF.Min(nearness, 1) * MathF.Min(age / RisingTimeInS, 1) * (1 - age / row.TimeInS);
        TextureRegion glow = SoftShapes.Region(SoftShape.Glow);
        TextureRegion lowerHalf = glow with { Top = (glow.Top + glow.Bottom) / 2 };

        // Added to blue water, orange light would be white.
        list.AddQuad(lowerHalf, Bounds, Matrix3x2.Identity, row.Colour.WithAlpha(strength));
        AddGlints(list, glow, age, strength);
    }

    private void AddGlints(DrawList list, in TextureRegion glow, float age, float strength)
    {
        Colour colour = Colour.Lerp(row.Colour, EffectColours.Yellow, 0.5f);
        float middle = Transform.Position2D.X;
        int count = Math.Min((int)(row.WidthInM * GlintsPerM), MostGlints);
        for (int i = 1; i <= count; i++)
        {
            float across = i * AcrossStep % 1 * 2 - 1;
            float down = MathF.Pow(i * DownStep % 1, 2);
            float flicker = 0.55f + 0.45f * MathF.Sin(age * (4 + i % 5) + i);
            Vector2 place = new(middle + across * MathF.Abs(across) * row.WidthInM * 0.3f, Backdrop.SeaLevel - down * DepthInM * 0.8f);
            Vector2 size = new Vector2(0.05f + 0.13f * down, 0.004f + 0.01f * down) * row.WidthInM;
            size.Y = MathF.Max(size.Y, ThinnestGlintInPixels / list.PixelsPerUnit);
            list.AddQuad(
                glow, Rect.FromCentre(place, size), Matrix3x2.Identity, colour.WithAlpha(strength * flicker * (1 - down)), BlendMode.Additive);
        }
    }
}

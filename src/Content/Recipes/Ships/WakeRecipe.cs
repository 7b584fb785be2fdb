using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>Gives a ship what shows that it is under way: spray at the bow, foam astern and smoke from its funnels.</summary>
internal static class WakeRecipe
{
    /// <summary>Bow and stern overhang the water.</summary>
    private const float WaterlineShare = 0.86f;

    private static readonly Colour Foam = Colour.FromHex("#fff0e6");

    private static readonly Gradient Fading = Fades.InAndOut(fullAt: 0.08f);

    private static readonly ParticleSettings Streaks = new()
    {
        IsLooping = true,
        RatePerM = 9,
        Shape = EmissionShape.Box,
        BoxWidthInM = 0.3f,
        BoxHeightInM = 0.12f,
        DirectionInDegrees = 182,
        LifetimeInS = new ValueRange(1.2f, 2.6f),
        SpeedInMPerS = new ValueRange(0.15f, 0.5f),
        StretchInS = 1.6f,
        SizeInM = new ValueRange(0.05f, 0.1f),
        Colour = Foam.WithAlpha(0.75f),
        ColourOverLifetime = Fading,
    };

    private static readonly ParticleSettings Spray = new()
    {
        IsLooping = true,
        RatePerM = 44,
        Shape = EmissionShape.Cone,
        DirectionInDegrees = 60,
        SpreadInDegrees = 50,
        RadiusInM = 0.06f,
        LifetimeInS = new ValueRange(0.35f, 0.7f),
        GravityScale = 0.35f,
        SizeInM = new ValueRange(0.04f, 0.11f),
        StretchInS = 0.06f,
        Colour = Foam.WithAlpha(0.8f),
        ColourOverLifetime = Fading,
    };

    private static readonly ParticleSettings FunnelSmoke = new()
    {
        IsLooping = true,
        RatePerS = 12,
        Shape = EmissionShape.Cone,
        SpreadInDegrees = 24,
        LifetimeInS = new ValueRange(1.6f, 2.6f),
        SpeedInMPerS = new ValueRange(0.35f, 0.6f),
        NoiseInMPerS = 0.08f,
        SizeInM = new ValueRange(0.28f, 0.42f),
        SizeOverLifetime = new Curve(0.6f, 2.6f),
        RotationInDegrees = new ValueRange(0, 360),
        Colour = EffectColours.Soot.WithAlpha(0.2f),
        ColourOverLifetime = Fading,
        Picture = SoftShape.Smoke,
    };

    public static void AddWake(SceneObject ship, ShipRow row)
    {
        float end = row.Silhouette.Size.X / 2 * WaterlineShare;
        float throwing = 0.5f + 0.25f * row.Settings.MaxVelocityInMPerS;
        ParticleSettings spray = Spray with { SpeedInMPerS = new ValueRange(throwing / 2, throwing) };

        foreach (float x in (ReadOnlySpan<float>)[-end, end])
        {
            Add(row.FindPlace(x, ShipRow.DraughtInM), spray, SortingLayers.EFFECTS, order: 0);
            Add(row.FindPlace(x, ShipRow.DraughtInM - Streaks.BoxHeightInM / 2), Streaks, Backdrop.SeaLayer, Backdrop.MirrorOrder + 1);
        }

        foreach (FunnelRow funnel in row.Funnels)
            Add(row.FindPlace(funnel.XInM, funnel.YInM), FunnelSmoke, SortingLayers.UNITS, order: -1);

        void Add(Vector2 place, ParticleSettings look, int layer, int order)
        {
            SceneObject effect = ship.AddChild("MovementEffect", place);
            effect.AddParticles(look, layer, order);
            effect.AddComponent(new MovementEffectInitialiser());
        }
    }
}

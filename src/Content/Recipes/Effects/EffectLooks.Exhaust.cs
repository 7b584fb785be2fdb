/*
 * Defines three looping particle looks for engines, which give a rate of emission where the looks
 * for explosions give bursts, so their carrier has to stop them. Rate and lifetime together set
 * how dense a trail is: the fire's 45 particles a second, living 0.2 to 0.45 s, keep roughly 9 to
 * 20 alive at once. The settings are static and shared, so a variant is made with a changed copy.
 * As plain fields they must not build on fields in other files of this class, which may not be set
 * yet.
 */
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using static Ironwake.Content.Recipes.Effects.EffectColours;

namespace Ironwake.Content.Recipes.Effects;

// What engines leave behind. It streams against the x axis until it is stopped.
public static partial class EffectLooks
{
    /// <summary>
    /// Degrees count from the x axis: the muzzle looks use 0 to fire forwards along the barrel, so
    /// 180 points the opposite way.
    /// </summary>
    private const float Backwards = 180;

    /// <summary>The pale trail that missiles draw over the sky.</summary>
    public static readonly ParticleSettings ExhaustSmoke = new()
    {
        IsLooping = true,
        RatePerM = 7,
        RatePerS = 4,
        Shape = EmissionShape.Cone,
        DirectionInDegrees = Backwards,
        SpreadInDegrees = 30,
        LifetimeInS = new ValueRange(1, 2),
        SpeedInMPerS = new ValueRange(0.1f, 0.8f),
        NoiseInMPerS = 0.15f,
        SizeInM = new ValueRange(0.22f, 0.36f),
        SizeOverLifetime = new Curve(0.6f, 2.6f),
        RotationInDegrees = new ValueRange(0, 360),
        Colour = Colour.FromHex("#f1d9cc").WithAlpha(0.34f),
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Smoke,
    };

    /// <summary>The fire under a heavy rocket.</summary>
    public static readonly ParticleSettings ExhaustFire = new()
    {
        IsLooping = true,
        RatePerS = 45,
        Shape = EmissionShape.Cone,
        DirectionInDegrees = Backwards,
        SpreadInDegrees = 16,
        RadiusInM = 0.15f,
        LifetimeInS = new ValueRange(0.2f, 0.45f),
        SpeedInMPerS = new ValueRange(4, 9),
        SizeInM = new ValueRange(0.5f, 0.9f),
        SizeOverLifetime = new Curve(1, 0.4f),
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Fireball,
    };

    /// <summary>Burning bits of fuel.</summary>
    public static readonly ParticleSettings ExhaustSparks = new()
    {
        IsLooping = true,
        RatePerS = 26,
        Shape = EmissionShape.Cone,
        DirectionInDegrees = Backwards,
        SpreadInDegrees = 40,
        LifetimeInS = new ValueRange(0.3f, 0.9f),
        SpeedInMPerS = new ValueRange(3, 9),
        GravityScale = 0.5f,
        SizeInM = new ValueRange(0.06f, 0.12f),
        StretchInS = 0.05f,
        Colour = HotWhite,
        OtherColour = Orange,
        ColourOverLifetime = Gradient.FadeOut,
        Blend = BlendMode.Additive,
    };
}

using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using static Ironwake.Content.Recipes.Effects.EffectColours;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>
/// How fire, smoke, sparks and flashes look. Effects are put together from these, scaled by their objects or changed
/// with <c>with</c>; sizes suit a shell that hits a deck building.
/// </summary>
public static partial class EffectLooks
{
    /// <summary>The light that an explosion throws for an instant.</summary>
    private static readonly ParticleSettings Flash = new()
    {
        DurationInS = 0.1f,
        Bursts = [new ParticleBurst(0, 1)],
        LifetimeInS = 0.35f,
        SizeInM = 7,
        Colour = Orange.WithAlpha(0.9f),
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Glow,
        Blend = BlendMode.Additive,
    };

    /// <summary>Balls of fire that swell and burn out.</summary>
    private static readonly ParticleSettings Fire = new()
    {
        DurationInS = 0.25f,
        Bursts = [new ParticleBurst(0, 5), new ParticleBurst(0.08f, 3), new ParticleBurst(0.18f, 2)],
        Shape = EmissionShape.Circle,
        RadiusInM = 0.7f,
        LifetimeInS = new ValueRange(0.3f, 0.65f),
        SpeedInMPerS = new ValueRange(0.4f, 2.2f),
        Drag = 3,
        VerticalVelocityInMPerS = 0.5f,
        SizeInM = new ValueRange(1.6f, 3.2f),
        SizeOverLifetime = new Curve(new Vector2(0, 0.35f), new Vector2(0.15f, 0.9f), new Vector2(1, 1.15f)),
        ColourOverLifetime = new Gradient(
            new GradientKey(0, Colour.White),
            new GradientKey(0.35f, Colour.White),
            new GradientKey(0.7f, new Colour(1, 0.55f, 0.4f, 0.5f)),
            new GradientKey(1, new Colour(0.5f, 0.15f, 0.1f, 0))),
        Picture = SoftShape.Fireball,
    };

    /// <summary>Glowing splinters that fly out and fall.</summary>
    private static readonly ParticleSettings Sparks = new()
    {
        DurationInS = 0.1f,
        Bursts = [new ParticleBurst(0, 26)],
        LifetimeInS = new ValueRange(0.4f, 1.1f),
        SpeedInMPerS = new ValueRange(3, 12),
        Drag = 1.6f,
        GravityScale = 0.7f,
        SizeInM = new ValueRange(0.1f, 0.2f),
        StretchInS = 0.06f,
        Colour = HotWhite,
        OtherColour = Orange,
        ColourOverLifetime = Fades.Late,
        Picture = SoftShape.Glow,
        Blend = BlendMode.Additive,
    };

    /// <summary>The thin circle of a pressure wave.</summary>
    private static readonly ParticleSettings Shockwave = new()
    {
        DurationInS = 0.1f,
        Bursts = [new ParticleBurst(0, 1)],
        LifetimeInS = 0.3f,
        SizeInM = 8,
        SizeOverLifetime = new Curve(new Vector2(0, 0.15f), new Vector2(0.4f, 0.75f), new Vector2(1, 1)),
        Colour = HotWhite.WithAlpha(0.28f),
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Ring,
        Blend = BlendMode.Additive,
    };

    /// <summary>What hangs in the air after an explosion.</summary>
    private static readonly ParticleSettings BlastSmoke = new()
    {
        DurationInS = 0.5f,
        Bursts = [new ParticleBurst(0.1f, 6), new ParticleBurst(0.3f, 5)],
        Shape = EmissionShape.Circle,
        RadiusInM = 0.8f,
        LifetimeInS = new ValueRange(1.6f, 3),
        SpeedInMPerS = new ValueRange(0.2f, 1.2f),
        Drag = 1.5f,
        VerticalVelocityInMPerS = 0.9f,
        NoiseInMPerS = 0.25f,
        SizeInM = new ValueRange(0.9f, 1.7f),
        SizeOverLifetime = new Curve(0.6f, 1.7f),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-15, 15),
        Colour = Soot.WithAlpha(0.34f),
        ColourOverLifetime = Fades.InAndOut(fullAt: 0.12f),
        Picture = SoftShape.Billow,
    };

    /// <summary>The tongue of fire before a muzzle, along the barrel's x axis.</summary>
    private static readonly ParticleSettings MuzzleFlash = new()
    {
        DurationInS = 0.05f,
        Bursts = [new ParticleBurst(0, 5)],
        Shape = EmissionShape.Cone,
        DirectionInDegrees = 0,
        SpreadInDegrees = 14,
        IsInWorldSpace = false,
        LifetimeInS = new ValueRange(0.08f, 0.15f),
        SpeedInMPerS = new ValueRange(1, 13),
        SizeInM = new ValueRange(0.5f, 0.9f),
        SizeOverLifetime = new Curve(1, 0.6f),
        StretchInS = 0.07f,
        ColourOverLifetime = Fades.Late,
        Picture = SoftShape.Fireball,
    };

    /// <summary>The star of light right at a muzzle.</summary>
    private static readonly ParticleSettings MuzzleStar = new()
    {
        DurationInS = 0.05f,
        Bursts = [new ParticleBurst(0, 1)],
        IsInWorldSpace = false,
        LifetimeInS = 0.09f,
        SizeInM = 2.4f,
        RotationInDegrees = new ValueRange(0, 360),
        Colour = Yellow,
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Flash,
        Blend = BlendMode.Additive,
    };

    /// <summary>The pale breath that a gun leaves before its muzzle.</summary>
    private static readonly ParticleSettings MuzzleSmoke = new()
    {
        DurationInS = 0.05f,
        Bursts = [new ParticleBurst(0, 6)],
        Shape = EmissionShape.Cone,
        DirectionInDegrees = 0,
        SpreadInDegrees = 24,
        LifetimeInS = new ValueRange(0.5f, 1.1f),
        SpeedInMPerS = new ValueRange(0.5f, 4),
        Drag = 4,
        VerticalVelocityInMPerS = 0.25f,
        SizeInM = new ValueRange(0.3f, 0.6f),
        SizeOverLifetime = new Curve(0.5f, 1.9f),
        RotationInDegrees = new ValueRange(0, 360),
        Colour = Colour.FromHex("#e8cdb8").WithAlpha(0.3f),
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Smoke,
    };
}

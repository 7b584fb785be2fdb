using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using static Ironwake.Content.Recipes.Effects.EffectColours;

namespace Ironwake.Content.Recipes.Effects;

// What burns at both ends of a beam until it is stopped.
public static partial class EffectLooks
{
    private static readonly ParticleSettings BeamGlow = new()
    {
        IsLooping = true,
        RatePerS = 30,
        IsInWorldSpace = false,
        LifetimeInS = new ValueRange(0.08f, 0.16f),
        SizeInM = new ValueRange(1.4f, 2.4f),
        RotationInDegrees = new ValueRange(0, 360),
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Flash,
        Blend = BlendMode.Additive,
    };

    private static readonly ParticleSettings BeamSparks = new()
    {
        IsLooping = true,
        RatePerS = 50,
        Shape = EmissionShape.Cone,
        DirectionInDegrees = 150,
        SpreadInDegrees = 130,
        LifetimeInS = new ValueRange(0.3f, 0.8f),
        SpeedInMPerS = new ValueRange(2, 8),
        GravityScale = 0.7f,
        SizeInM = new ValueRange(0.08f, 0.16f),
        StretchInS = 0.05f,
        ColourOverLifetime = Gradient.FadeOut,
        Blend = BlendMode.Additive,
    };

    /// <summary>The thin black thread over steel that is being cut.</summary>
    private static readonly ParticleSettings BeamSmoke = new()
    {
        IsLooping = true,
        RatePerS = 16,
        Shape = EmissionShape.Cone,
        SpreadInDegrees = 16,
        RadiusInM = 0.15f,
        LifetimeInS = new ValueRange(0.9f, 1.5f),
        SpeedInMPerS = 0.3f,
        VerticalVelocityInMPerS = 2.4f,
        NoiseInMPerS = 0.3f,
        NoiseFrequency = 0.15f,
        SizeInM = new ValueRange(0.25f, 0.45f),
        SizeOverLifetime = new Curve(0.8f, 3),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-12, 12),
        Colour = Soot.WithAlpha(0.42f),
        ColourOverLifetime = Fades.InAndOut(fullAt: 0.06f),
        Picture = SoftShape.Billow,
    };
}

using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Effects;

/// <summary>Sparks along a beam that ends. All beams of a style share one particle system.</summary>
public static class BeamLineBreakup
{
    private const float MinLengthInM = 0.2f;
    private const int MinSparks = 10;
    private const int MaxSparks = 56;
    private const float SideOffsetInM = 0.02f;
    private const float SpeedInMPerS = 0.04f;
    private const float MinLifetimeInS = 1;
    private const float MaxLifetimeInS = 3;

    // The size of a spark is that of its bright core, and its picture has a halo around that.
    private const float HaloSize = 4;

    private static readonly Style Laser = new(
        "LaserBeamBreakup",
        SparksPerM: 2.2f,
        new ValueRange(0.12f, 0.28f),
        new Colour(1, 0.96f, 0.82f),
        new Colour(1, 0.32f, 0.08f),
        CreateSettings(noise: 0.45f, noiseFrequency: 0.18f, noiseScroll: 0.08f));

    private static readonly Style Electric = new(
        "ElectricBeamBreakup",
        SparksPerM: 2.8f,
        new ValueRange(0.08f, 0.2f),
        new Colour(0.82f, 0.93f, 1),
        new Colour(0.25f, 0.45f, 1),
        CreateSettings(noise: 1.1f, noiseFrequency: 0.28f, noiseScroll: 0.12f));

    /// <summary>Scatters sparks along a beam, which may have bends. They are drawn right above it.</summary>
    /// <param name="beam">Its points are places in the world.</param>
    public static void Burst(BeamBreakupStyle breakupStyle, LineRenderer beam)
    {
        ReadOnlySpan<Vector2> points = beam.Points;
        float length = 0;
        for (int i = 1; i < points.Length; i++)
            length += Vector2.Distance(points[i - 1], points[i]);
        if (length < MinLengthInM)
            return;

        Style style = breakupStyle switch
        {
            BeamBreakupStyle.Laser => Laser,
            BeamBreakupStyle.Electric => Electric,
            _ => throw new ArgumentOutOfRangeException(nameof(breakupStyle), breakupStyle, null),
        };
        ParticleSystem sparks = style.FindSparks();
        sparks.SortingLayer = beam.SortingLayer;
        sparks.SortingOrder = beam.SortingOrder + 1;

        float spacing = length / Math.Clamp((int)MathF.Round(style.SparksPerM * length), MinSparks, MaxSparks);
        float nextSpark = spacing / 2;
        for (int i = 1; i < points.Length; i++)
        {
            Vector2 way = points[i] - points[i - 1];
            float wayLength = way.Length();
            for (; nextSpark < wayLength; nextSpark += spacing)
                sparks.Emit(CreateSpark(style, points[i - 1] + way * (nextSpark / wayLength), way / wayLength));
            nextSpark -= wayLength;
        }
    }

    private static ParticleStart CreateSpark(Style style, Vector2 place, Vector2 direction)
    {
        Vector2 side = new(direction.Y, -direction.X);
        return new ParticleStart(
            place + side * Around(SideOffsetInM),
            side * Around(SpeedInMPerS) + direction * Around(SpeedInMPerS),
            RandomGenerator.Range(MinLifetimeInS, MaxLifetimeInS),
            HaloSize * RandomGenerator.Range(style.SizeInM.Min, style.SizeInM.Max),
            Colour.Lerp(style.HotColour, style.CoolColour, RandomGenerator.Value));
    }

    private static float Around(float reach) => RandomGenerator.Range(-reach, reach);

    private static ParticleSettings CreateSettings(float noise, float noiseFrequency, float noiseScroll) => new()
    {
        MaxParticles = 512,
        NoiseInMPerS = noise,
        NoiseFrequency = noiseFrequency,
        NoiseScrollPerS = noiseScroll,
        ColourOverLifetime = new Gradient(
            new GradientKey(0, Colour.White),
            new GradientKey(0.35f, Colour.White.WithAlpha(0.6f)),
            new GradientKey(1, Colour.White.WithAlpha(0))),
        Picture = SoftShape.Spark,
        Blend = BlendMode.Additive,
    };

    private sealed record Style(
        string Name, float SparksPerM, ValueRange SizeInM, Colour HotColour, Colour CoolColour, ParticleSettings Settings)
    {
        private ParticleSystem? _sparks;

        /// <summary>The style's particle system, made anew when the last one has gone with its scene.</summary>
        public ParticleSystem FindSparks()
        {
            if (!_sparks.Exists())
                _sparks = GameHost.Current.Scenes.Active.Create(Name).AddComponent(new ParticleSystem(Settings));
            return _sparks;
        }
    }
}

/// <summary>What is left of a beam for a moment.</summary>
public enum BeamBreakupStyle
{
    /// <summary>Embers.</summary>
    Laser = 0,

    /// <summary>Small blue sparks.</summary>
    Electric = 1,
}

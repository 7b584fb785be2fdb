using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using static Ironwake.Content.Recipes.Effects.EffectColours;

namespace Ironwake.Content.Recipes.Effects;

// What tells one explosion from another.
public static partial class EffectLooks
{
    private static readonly Gradient SmokeFade = new(
        new GradientKey(0, Colour.White.WithAlpha(0)), new GradientKey(0.08f, Colour.White), new GradientKey(0.5f, Colour.White.WithAlpha(0.8f)),
        new GradientKey(1, Colour.White.WithAlpha(0)));

    /// <summary>From white-hot over red to soot.</summary>
    private static readonly Gradient Burning = new(
        new GradientKey(0, Colour.FromHex("#fff3cc")),
        new GradientKey(0.12f, Colour.FromHex("#ffc65e")),
        new GradientKey(0.35f, Colour.FromHex("#ff7d2b")),
        new GradientKey(0.55f, Colour.FromHex("#a8321ad0")),
        new GradientKey(0.75f, Colour.FromHex("#2a1519a0")),
        new GradientKey(1, Colour.FromHex("#17131c00")));

    private static readonly Dictionary<EffectLook, string> Drawn = new()
    {
        [EffectLook.Debris] = "Effects/Shard",
        [EffectLook.Burst] = "Effects/Burst",
        [EffectLook.Arcs] = "Effects/Arcs",
        [EffectLook.Tongues] = "Effects/Flame",
        [EffectLook.Inferno] = "Effects/Flame",
    };

    /// <summary>Rays that shoot out for an instant.</summary>
    private static readonly ParticleSettings Star = new()
    {
        DurationInS = 0.05f,
        Bursts = [new ParticleBurst(0, 1)],
        LifetimeInS = 0.13f,
        SizeInM = 5,
        RotationInDegrees = new ValueRange(0, 360),
        Colour = HotWhite,
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Flash,
        Blend = BlendMode.Additive,
    };

    /// <summary>A few long trails of light that arch over and fall.</summary>
    private static readonly ParticleSettings Streaks = new()
    {
        DurationInS = 0.05f,
        Bursts = [new ParticleBurst(0, 10)],
        Shape = EmissionShape.Cone,
        SpreadInDegrees = 200,
        LifetimeInS = new ValueRange(0.8f, 1.5f),
        SpeedInMPerS = new ValueRange(5, 11),
        Drag = 0.5f,
        GravityScale = 0.9f,
        SizeInM = new ValueRange(0.1f, 0.18f),
        StretchInS = 0.13f,
        Colour = HotWhite,
        OtherColour = Orange,
        ColourOverLifetime = Fades.Late,
        Blend = BlendMode.Additive,
    };

    /// <summary>Specks that glow on and drift after all else is over.</summary>
    private static readonly ParticleSettings Embers = new()
    {
        DurationInS = 0.2f,
        Bursts = [new ParticleBurst(0.1f, 18)],
        Shape = EmissionShape.Circle,
        RadiusInM = 0.9f,
        LifetimeInS = new ValueRange(1.2f, 2.6f),
        SpeedInMPerS = new ValueRange(0.3f, 1.8f),
        Drag = 1.2f,
        VerticalVelocityInMPerS = 0.5f,
        NoiseInMPerS = 0.7f,
        SizeInM = new ValueRange(0.12f, 0.24f),
        Colour = Yellow,
        OtherColour = Orange,
        ColourOverLifetime = Fades.Late,
        Picture = SoftShape.Spark,
        Blend = BlendMode.Additive,
    };

    /// <summary>A round cloud that hangs where a shell has burst in the air.</summary>
    private static readonly ParticleSettings Puff = new()
    {
        DurationInS = 0.1f,
        Bursts = [new ParticleBurst(0.03f, 8)],
        Shape = EmissionShape.Circle,
        RadiusInM = 0.45f,
        LifetimeInS = new ValueRange(1.4f, 2.4f),
        SpeedInMPerS = new ValueRange(0.5f, 2.5f),
        Drag = 4,
        VerticalVelocityInMPerS = 0.15f,
        SizeInM = new ValueRange(0.9f, 1.5f),
        SizeOverLifetime = new Curve(new Vector2(0, 0.4f), new Vector2(0.12f, 1), new Vector2(1, 1.35f)),
        RotationInDegrees = new ValueRange(0, 360),
        Colour = Soot.WithAlpha(0.62f),
        ColourOverLifetime = SmokeFade,
        Picture = SoftShape.Billow,
    };

    /// <summary>Black pieces that are thrown up and tumble down. They have a picture of their own.</summary>
    private static readonly ParticleSettings Debris = new()
    {
        DurationInS = 0.05f,
        Bursts = [new ParticleBurst(0, 9)],
        Shape = EmissionShape.Cone,
        SpreadInDegrees = 150,
        RadiusInM = 0.4f,
        LifetimeInS = new ValueRange(1, 1.7f),
        SpeedInMPerS = new ValueRange(4, 10),
        GravityScale = 1,
        SizeInM = new ValueRange(0.12f, 0.42f),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-700, 700),
        Colour = Colour.Black,
        ColourOverLifetime = Fades.Late,
    };

    /// <summary>A ball of cold light.</summary>
    private static readonly ParticleSettings Plasma = new()
    {
        DurationInS = 0.1f,
        Bursts = [new ParticleBurst(0, 3), new ParticleBurst(0.06f, 2)],
        Shape = EmissionShape.Circle,
        RadiusInM = 0.35f,
        LifetimeInS = new ValueRange(0.25f, 0.55f),
        SizeInM = new ValueRange(2.2f, 3.6f),
        SizeOverLifetime = new Curve(new Vector2(0, 0.3f), new Vector2(0.25f, 1), new Vector2(1, 0.7f)),
        Colour = Colour.FromHex("#69c8ff"),
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Glow,
        Blend = BlendMode.Additive,
    };

    /// <summary>The hard, jagged flash of a shell on steel.</summary>
    private static readonly ParticleSettings Burst = new()
    {
        DurationInS = 0.05f,
        Bursts = [new ParticleBurst(0, 1)],
        LifetimeInS = 0.26f,
        SizeInM = 3,
        SizeOverLifetime = new Curve(new Vector2(0, 0.5f), new Vector2(0.2f, 1), new Vector2(0.6f, 0.85f), new Vector2(1, 0)),
        RotationInDegrees = new ValueRange(0, 360),
    };

    /// <summary>Hot steel that glances off in straight lines. It keeps its colour before a bright sky.</summary>
    private static readonly ParticleSettings Splinters = new()
    {
        DurationInS = 0.05f,
        Bursts = [new ParticleBurst(0, 14)],
        LifetimeInS = new ValueRange(0.25f, 0.6f),
        SpeedInMPerS = new ValueRange(7, 17),
        Drag = 3.5f,
        GravityScale = 0.4f,
        SizeInM = new ValueRange(0.14f, 0.24f),
        StretchInS = 0.17f,
        Colour = Yellow,
        OtherColour = Colour.FromHex("#ff5a14"),
        ColourOverLifetime = Fades.Late,
    };

    /// <summary>Small lightnings that crackle about a point.</summary>
    private static readonly ParticleSettings Arcs = new()
    {
        DurationInS = 0.5f,
        Bursts = Steady(seconds: 0.5f, countAtOnce: 1),
        LifetimeInS = new ValueRange(0.11f, 0.17f),
        SizeInM = new ValueRange(2.4f, 3.8f),
        RotationInDegrees = new ValueRange(0, 360),
    };

    /// <summary>Rolling clouds that burn from within and turn to soot. They fill what is too large for balls of fire.</summary>
    private static readonly ParticleSettings Billows = new()
    {
        DurationInS = 0.4f,
        Bursts = [new ParticleBurst(0, 14), new ParticleBurst(0.12f, 8), new ParticleBurst(0.3f, 6)],
        Shape = EmissionShape.Circle,
        RadiusInM = 0.9f,
        LifetimeInS = new ValueRange(0.7f, 1.7f),
        SpeedInMPerS = new ValueRange(0.4f, 2.4f),
        Drag = 2.5f,
        VerticalVelocityInMPerS = 0.8f,
        SizeInM = new ValueRange(0.7f, 1.9f),
        SizeOverLifetime = new Curve(new Vector2(0, 0.4f), new Vector2(0.2f, 1), new Vector2(1, 1.4f)),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-50, 50),
        ColourOverLifetime = Burning,
        Picture = SoftShape.Billow,
    };

    /// <summary>Smoke that runs out along the ground.</summary>
    private static readonly ParticleSettings BaseSurge = new()
    {
        DurationInS = 0.5f,
        Bursts = [new ParticleBurst(0.1f, 12), new ParticleBurst(0.35f, 10)],
        Shape = EmissionShape.Box,
        BoxWidthInM = 5,
        BoxHeightInM = 0.4f,
        LifetimeInS = new ValueRange(2, 3.6f),
        VerticalVelocityInMPerS = 0.2f,
        NoiseInMPerS = 0.3f,
        SizeInM = new ValueRange(1, 1.8f),
        SizeOverLifetime = new Curve(0.5f, 1.7f),
        RotationInDegrees = new ValueRange(0, 360),
        Colour = Soot.WithAlpha(0.36f),
        ColourOverLifetime = SmokeFade,
        Picture = SoftShape.Billow,
    };

    /// <summary>Flames that lick at a wreck for some seconds.</summary>
    private static readonly ParticleSettings Blaze = new()
    {
        DurationInS = 3,
        Bursts = Steady(seconds: 3, countAtOnce: 2),
        Shape = EmissionShape.Box,
        BoxWidthInM = 1.2f,
        BoxHeightInM = 0.2f,
        LifetimeInS = new ValueRange(0.5f, 1.1f),
        VerticalVelocityInMPerS = 1.3f,
        NoiseInMPerS = 0.4f,
        SizeInM = new ValueRange(0.4f, 0.9f),
        SizeOverLifetime = new Curve(1, 0.5f),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-60, 60),
        ColourOverLifetime = Burning,
        Picture = SoftShape.Billow,
    };

    /// <summary>The black trail over a burning wreck.</summary>
    private static readonly ParticleSettings BlazeSmoke = new()
    {
        DurationInS = 3,
        Bursts = Steady(seconds: 3, countAtOnce: 1),
        Shape = EmissionShape.Box,
        BoxWidthInM = 0.9f,
        BoxHeightInM = 0.3f,
        LifetimeInS = new ValueRange(1.8f, 3),
        VerticalVelocityInMPerS = 1.4f,
        NoiseInMPerS = 0.3f,
        SizeInM = new ValueRange(0.6f, 1),
        SizeOverLifetime = new Curve(0.8f, 2.4f),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-15, 15),
        Colour = Soot.WithAlpha(0.42f),
        ColourOverLifetime = SmokeFade,
        Picture = SoftShape.Billow,
    };

    /// <summary>Spray and steam where the water closes over something.</summary>
    private static readonly ParticleSettings Foam = new()
    {
        DurationInS = 2,
        Bursts = Steady(seconds: 2, countAtOnce: 3),
        Shape = EmissionShape.Box,
        BoxWidthInM = 1.6f,
        BoxHeightInM = 0.1f,
        LifetimeInS = new ValueRange(0.5f, 1.2f),
        SpeedInMPerS = new ValueRange(0.4f, 2),
        GravityScale = 0.2f,
        SizeInM = new ValueRange(0.2f, 0.55f),
        SizeOverLifetime = new Curve(0.5f, 1.4f),
        RotationInDegrees = new ValueRange(0, 360),
        Colour = Colour.FromHex("#f3dfd6").WithAlpha(0.4f),
        ColourOverLifetime = SmokeFade,
        Picture = SoftShape.Smoke,
    };

    /// <summary>The column of water that something heavy throws up.</summary>
    private static readonly ParticleSettings Spray = Foam with
    {
        DurationInS = 0.3f,
        Bursts = Steady(seconds: 0.3f, countAtOnce: 50),
        Shape = EmissionShape.Cone,
        SpreadInDegrees = 34,
        RadiusInM = 0.4f,
        LifetimeInS = new ValueRange(0.7f, 1.5f),
        SpeedInMPerS = new ValueRange(2, 7.5f),
        GravityScale = 0.9f,
        SizeInM = new ValueRange(0.08f, 0.3f),
        StretchInS = 0.24f,
        Colour = Colour.FromHex("#fff1e8").WithAlpha(0.6f),
    };

    public static ParticleSettings Find(EffectLook look) => look switch
    {
        EffectLook.Flash => Flash,
        EffectLook.Star => Star,
        EffectLook.Fire => Fire,
        EffectLook.Sparks => Sparks,
        EffectLook.Streaks => Streaks,
        EffectLook.Embers => Embers,
        EffectLook.Shockwave => Shockwave,
        EffectLook.BlastSmoke => BlastSmoke,
        EffectLook.Puff => Puff,
        EffectLook.Debris => Debris,
        EffectLook.Plasma => Plasma,
        EffectLook.MushroomStem => MushroomStem,
        EffectLook.MushroomCap => MushroomCap,
        EffectLook.MushroomFire => MushroomFire,
        EffectLook.MushroomFlame => MushroomFlame,
        EffectLook.BaseSurge => BaseSurge,
        EffectLook.Billows => Billows,
        EffectLook.Blaze => Blaze,
        EffectLook.BlazeSmoke => BlazeSmoke,
        EffectLook.Foam => Foam,
        EffectLook.Spray => Spray,
        EffectLook.MuzzleFlash => MuzzleFlash,
        EffectLook.MuzzleStar => MuzzleStar,
        EffectLook.MuzzleSmoke => MuzzleSmoke,
        EffectLook.BeamGlow => BeamGlow,
        EffectLook.BeamSparks => BeamSparks,
        EffectLook.BeamSmoke => BeamSmoke,
        EffectLook.Burst => Burst,
        EffectLook.Splinters => Splinters,
        EffectLook.Arcs => Arcs,
        EffectLook.FireJet => FireJet,
        EffectLook.SootJet => SootJet,
        EffectLook.Tongues => Tongues,
        EffectLook.Inferno => Inferno,
        EffectLook.Pall => Pall,
        EffectLook.Steam => Steam,
        _ => throw new ArgumentOutOfRangeException(nameof(look), look, null),
    };

    /// <summary>The picture of a look that has hard edges; the others use a soft shape.</summary>
    internal static string? FindPicture(EffectLook look) => Drawn.GetValueOrDefault(look);

    /// <summary>Ten bursts a second instead of a rate, so that the whole can begin later.</summary>
    private static ParticleBurst[] Steady(float seconds, int countAtOnce) =>
        [.. Enumerable.Range(0, (int)(seconds * 10)).Select(i => new ParticleBurst(i * 0.1f, countAtOnce))];
}

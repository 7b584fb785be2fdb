using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using static Ironwake.Content.Recipes.Effects.EffectColours;

namespace Ironwake.Content.Recipes.Effects;

// Fire that rises, up to the end of a cruiser and the nuke. These are properties because they build on fields of other
// files, and the order in which files are initialised is not certain.
public static partial class EffectLooks
{
    /// <summary>All parts of a mushroom cloud slow down alike, so that it keeps its shape while it grows.</summary>
    private const float MushroomDrag = 0.62f;

    /// <summary>A fountain of fire out of a hatch or a crater.</summary>
    private static ParticleSettings FireJet => field ??= Billows with
    {
        DurationInS = 0.3f,
        Bursts = [new ParticleBurst(0, 16), new ParticleBurst(0.1f, 9), new ParticleBurst(0.22f, 6)],
        Shape = EmissionShape.Cone,
        SpreadInDegrees = 26,
        RadiusInM = 0.25f,
        SpeedInMPerS = new ValueRange(1, 13),
        Drag = 3.2f,
        SizeInM = new ValueRange(0.6f, 1.3f),
    };

    /// <summary>The black smoke that a blast throws up around its fire.</summary>
    private static ParticleSettings SootJet => field ??= FireJet with
    {
        SpreadInDegrees = 44,
        SpeedInMPerS = new ValueRange(2, 13),
        SizeInM = new ValueRange(1.2f, 2.1f),
        LifetimeInS = new ValueRange(1.2f, 2.4f),
        Colour = Soot.WithAlpha(0.45f),
        ColourOverLifetime = SmokeFade,
    };

    /// <summary>Flames that stand on what burns, and never leave it.</summary>
    private static ParticleSettings Tongues => field ??= new()
    {
        DurationInS = 0.8f,
        Bursts = Steady(seconds: 0.8f, countAtOnce: 2),
        Shape = EmissionShape.Box,
        BoxWidthInM = 1.3f,
        BoxHeightInM = 0.1f,
        LifetimeInS = new ValueRange(0.4f, 0.8f),
        VerticalVelocityInMPerS = 0.35f,
        SizeInM = new ValueRange(1.3f, 3),
        SizeOverLifetime = new Curve(new Vector2(0, 0.2f), new Vector2(0.35f, 1), new Vector2(1, 0.45f)),
        RotationInDegrees = new ValueRange(-12, 12),
        SpinInDegreesPerS = new ValueRange(-22, 22),
        OtherColour = Colour.FromHex("#ff9a78"),
        ColourOverLifetime = Fades.Late,
    };

    /// <summary>The same for as long as a great wreck burns.</summary>
    private static ParticleSettings Inferno => field ??= Tongues with
    {
        DurationInS = 14,
        Bursts = Steady(seconds: 14, countAtOnce: 2),
    };

    /// <summary>The smoke over such a wreck, lit from below at first.</summary>
    private static ParticleSettings Pall => field ??= BlazeSmoke with
    {
        DurationInS = 16,
        Bursts = Steady(seconds: 16, countAtOnce: 1),
        LifetimeInS = new ValueRange(3, 4.6f),
        Colour = Colour.White,
        ColourOverLifetime = new Gradient(
            new GradientKey(0, Orange.WithAlpha(0)), new GradientKey(0.06f, Colour.FromHex("#e8541cd0")),
            new GradientKey(0.24f, Colour.FromHex("#4a1c1cc8")), new GradientKey(0.55f, Soot.WithAlpha(0.6f)), new GradientKey(1, Soot.WithAlpha(0))),
    };

    /// <summary>The sea boiling along something hot. Drawn over the water, it hides the straight line of the surface.</summary>
    private static ParticleSettings Steam => field ??= BaseSurge with
    {
        DurationInS = 8,
        Bursts = Steady(seconds: 8, countAtOnce: 3),
        BoxWidthInM = 12,
        BoxHeightInM = 0.25f,
        LifetimeInS = new ValueRange(1.2f, 2.4f),
        VerticalVelocityInMPerS = 0.12f,
        SizeInM = new ValueRange(0.7f, 1.3f),
        Colour = Colour.FromHex("#ffdcc050"),
        OtherColour = Colour.FromHex("#e8804c48"),
    };

    /// <summary>The dome on top of a great explosion: a fan of clouds that all go about equally far.</summary>
    private static ParticleSettings MushroomCap => field ??= new()
    {
        DurationInS = 0.2f,
        Bursts = [new ParticleBurst(0, 120)],
        Shape = EmissionShape.Cone,
        SpreadInDegrees = 74,
        RadiusInM = 0.25f,
        LifetimeInS = new ValueRange(9, 11),
        SpeedInMPerS = new ValueRange(3.5f, 4.3f),
        Drag = MushroomDrag,
        SizeInM = new ValueRange(1, 1.9f),
        SizeOverLifetime = new Curve(new Vector2(0, 0.35f), new Vector2(0.2f, 0.9f), new Vector2(1, 1.3f)),
        RotationInDegrees = new ValueRange(0, 360),
        SpinInDegreesPerS = new ValueRange(-22, 22),
        ColourOverLifetime = Cooling(redAt: 0.14f),
        Picture = SoftShape.Billow,
    };

    /// <summary>The underside of the dome, which burns on when its top is black.</summary>
    private static ParticleSettings MushroomFire => field ??= MushroomCap with
    {
        Bursts = [new ParticleBurst(0, 70)],
        SpreadInDegrees = 68,
        SpeedInMPerS = new ValueRange(3.1f, 3.7f),
        SizeInM = new ValueRange(0.7f, 1.4f),
        ColourOverLifetime = Cooling(redAt: 0.5f),
    };

    /// <summary>The pillar that the dome draws up after it.</summary>
    private static ParticleSettings MushroomStem => field ??= MushroomCap with
    {
        Bursts = [new ParticleBurst(0, 90)],
        SpreadInDegrees = 5,
        RadiusInM = 0.42f,
        SpeedInMPerS = new ValueRange(0, 3.4f),
        SizeInM = new ValueRange(0.7f, 1.2f),
        ColourOverLifetime = Cooling(redAt: 0.22f),
    };

    /// <summary>The fire that goes on climbing inside the pillar.</summary>
    private static ParticleSettings MushroomFlame => field ??= MushroomStem with
    {
        DurationInS = 5,
        Bursts = Steady(seconds: 5, countAtOnce: 3),
        RadiusInM = 0.16f,
        LifetimeInS = new ValueRange(2.4f, 4),
        SpeedInMPerS = new ValueRange(1, 3.4f),
        SizeInM = new ValueRange(0.45f, 0.8f),
        ColourOverLifetime = Cooling(redAt: 0.7f),
    };

    /// <summary>From white-hot to soot, which stays thick until shortly before its end.</summary>
    private static Gradient Cooling(float redAt) => new(
        new GradientKey(0, Colour.FromHex("#fffbe8")),
        new GradientKey(redAt * 0.3f, Colour.FromHex("#ffd873")),
        new GradientKey(redAt * 0.65f, Colour.FromHex("#ff8a2b")),
        new GradientKey(redAt, Colour.FromHex("#b8381a")),
        new GradientKey(MathF.Min(redAt * 1.9f, 0.85f), Colour.FromHex("#33202ae8")),
        new GradientKey(0.88f, Soot.WithAlpha(0.7f)),
        new GradientKey(1, Soot.WithAlpha(0)));
}

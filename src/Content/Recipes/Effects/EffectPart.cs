using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>One of the looks that make up an effect, changed to fit.</summary>
public sealed record EffectPart
{
    public required EffectLook Look { get; init; }

    /// <summary>Seconds after the effect has begun.</summary>
    public float AtInS { get; init; }

    public float XInM { get; init; }

    public float YInM { get; init; }

    public EffectPlane Plane { get; init; }

    /// <summary>Multiplies sizes, ways and speeds.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Multiplies the number of particles.</summary>
    public float Amount { get; init; } = 1;

    /// <summary>Multiplies how long particles last.</summary>
    public float Duration { get; init; } = 1;

    /// <summary>Takes the place of the look's own colours.</summary>
    public Colour? Colour { get; init; }

    /// <summary>With <see cref="Colour"/>, the other end of a range of colours.</summary>
    public Colour? OtherColour { get; init; }

    internal Vector2 Place => new(XInM, YInM);

    /// <summary>All copies of an effect share them.</summary>
    internal ParticleSettings Settings => field ??= CreateSettings();

    private ParticleSettings CreateSettings()
    {
        ParticleSettings look = EffectLooks.Find(Look);
        return look with
        {
            DurationInS = look.DurationInS + AtInS,
            Bursts = [.. look.Bursts.Select(burst => new ParticleBurst(
                burst.AtInS + AtInS, Math.Max(1, (int)MathF.Round(burst.Count * Amount))))],
            RatePerS = look.RatePerS * Amount,
            RadiusInM = look.RadiusInM * Scale,
            BoxWidthInM = look.BoxWidthInM * Scale,
            BoxHeightInM = look.BoxHeightInM * Scale,
            SizeInM = Multiply(look.SizeInM, Scale),
            SpeedInMPerS = Multiply(look.SpeedInMPerS, Scale),
            VerticalVelocityInMPerS = look.VerticalVelocityInMPerS * Scale,
            NoiseInMPerS = look.NoiseInMPerS * Scale,
            LifetimeInS = Multiply(look.LifetimeInS, Duration),
            Colour = Colour ?? look.Colour,
            OtherColour = Colour is null ? look.OtherColour : OtherColour,
        };
    }

    private static ValueRange Multiply(ValueRange range, float factor) => new(range.Min * factor, range.Max * factor);
}

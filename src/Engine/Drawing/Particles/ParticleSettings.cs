namespace Ironwake.Engine.Drawing.Particles;

/// <summary>Where particles begin and which way they go first.</summary>
public enum EmissionShape
{
    /// <summary>At one point, in all directions.</summary>
    Point,

    /// <summary>Anywhere in a circle, away from its middle.</summary>
    Circle,

    /// <summary>Anywhere in a box, along <see cref="ParticleSettings.DirectionInDegrees"/>.</summary>
    Box,

    /// <summary>Anywhere on the foot of a cone that opens along <see cref="ParticleSettings.DirectionInDegrees"/>.</summary>
    Cone,
}

/// <summary>Many particles at one moment.</summary>
/// <param name="AtInS">Seconds since the run, or its latest loop, began.</param>
public readonly record struct ParticleBurst(float AtInS, int Count);

/// <summary>
/// All that describes a particle system, as a designer writes it. It never changes; give the system a changed copy
/// to alter it while it plays.
/// </summary>
public sealed record ParticleSettings
{
    /// <summary>How long particles are emitted.</summary>
    public float DurationInS { get; init; } = 1;

    /// <summary>Whether emission begins anew after its duration, until it is stopped.</summary>
    public bool IsLooping { get; init; }

    /// <summary>Whether the system plays by itself when its object becomes active.</summary>
    public bool PlaysWhenEnabled { get; init; }

    /// <summary>Whether it runs on real time, for effects over a paused game.</summary>
    public bool IsUnscaled { get; init; }

    internal TimeBase TimeBase => IsUnscaled ? TimeBase.Real : TimeBase.Game;

    public int MaxParticles { get; init; } = 1000;

    public float RatePerS { get; init; }

    /// <summary>Particles for each metre that the object moves.</summary>
    public float RatePerM { get; init; }

    public IReadOnlyList<ParticleBurst> Bursts { get; init; } = [];

    /// <summary>How many of the bursts take place, counted from the first; all of them by default.</summary>
    public int BurstCount { get; init; } = int.MaxValue;

    public EmissionShape Shape { get; init; }

    /// <summary>Of the circle, or of the foot of the cone.</summary>
    public float RadiusInM { get; init; }

    public float BoxWidthInM { get; init; } = 1;

    public float BoxHeightInM { get; init; } = 1;

    /// <summary>The way that box and cone point to, counted from the object's own x axis. 90 is up.</summary>
    public float DirectionInDegrees { get; init; } = 90;

    /// <summary>The whole angle of the cone.</summary>
    public float SpreadInDegrees { get; init; } = 30;

    public ValueRange LifetimeInS { get; init; } = 1;

    public ValueRange SpeedInMPerS { get; init; }

    public ValueRange SizeInM { get; init; } = 1;

    /// <summary>Multiplies every size.</summary>
    public float SizeMultiplier { get; init; } = 1;

    public ValueRange RotationInDegrees { get; init; }

    public ValueRange SpinInDegreesPerS { get; init; }

    public Colour Colour { get; init; } = Colour.White;

    /// <summary>If given, each particle has a colour between <see cref="Colour"/> and this one.</summary>
    public Colour? OtherColour { get; init; }

    /// <summary>Multiplies the size over a particle's life.</summary>
    public Curve? SizeOverLifetime { get; init; }

    /// <summary>Multiplies the colour over a particle's life.</summary>
    public Gradient? ColourOverLifetime { get; init; }

    /// <summary>Share of the world's gravity that pulls the particles down; negative ones rise ever faster.</summary>
    public float GravityScale { get; init; }

    /// <summary>Part of its speed that a particle loses in a second, roughly.</summary>
    public float Drag { get; init; }

    /// <summary>A steady rise, whatever the particle's own speed.</summary>
    public float VerticalVelocityInMPerS { get; init; }

    /// <summary>Speed with which eddies carry the particles about.</summary>
    public float NoiseInMPerS { get; init; }

    /// <summary>Eddies to the metre.</summary>
    public float NoiseFrequency { get; init; } = 0.5f;

    /// <summary>How fast the eddies change, in eddies a second.</summary>
    public float NoiseScrollPerS { get; init; } = 0.2f;

    /// <summary>Whether particles, once emitted, stay behind when the object moves.</summary>
    public bool IsInWorldSpace { get; init; } = true;

    /// <summary>If above 0, particles point along their way and are longer by what they fly in so many seconds.</summary>
    public float StretchInS { get; init; }

    /// <summary>The picture of a particle, unless the system has a sprite of its own.</summary>
    public SoftShape Picture { get; init; } = SoftShape.Glow;

    public BlendMode Blend { get; init; }
}

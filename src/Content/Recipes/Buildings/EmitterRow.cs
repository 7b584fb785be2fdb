using Ironwake.Content.Recipes.Effects;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>What a working building gives off.</summary>
public enum EmitterLook
{
    /// <summary>Puffs that rise and spread.</summary>
    Steam,

    /// <summary>A welder's sparks, in fits.</summary>
    Sparks,

    /// <summary>Points of light that drift upwards.</summary>
    Motes,

    /// <summary>Rings that spread, like a signal.</summary>
    Pulse,
}

/// <summary>A place, from the building's foot, that gives something off.</summary>
public sealed record EmitterRow
{
    public required EmitterLook Look { get; init; }

    public required float XInM { get; init; }

    public required float YInM { get; init; }

    public Colour Colour { get; init; } = EffectColours.HotWhite;

    /// <summary>What puffs and rings grow to, and how far around the place motes begin.</summary>
    public float SizeInM { get; init; } = 0.5f;
}

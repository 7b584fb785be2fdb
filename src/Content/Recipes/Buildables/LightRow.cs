using Ironwake.Content.Recipes.Effects;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>How a light looks.</summary>
public enum LightLook
{
    /// <summary>A lit pane with a breath of light around it.</summary>
    Window,

    /// <summary>A bright point.</summary>
    Lamp,

    /// <summary>Soft light alone: coils, vents, exhausts.</summary>
    Glow,
}

/// <summary>One light, or several alike in a line from the hindmost forward.</summary>
public sealed record LightRow
{
    public LightLook Look { get; init; }
    public required float XInM { get; init; }
    public required float YInM { get; init; }

    /// <summary>A unit's windows and lamps show its side instead.</summary>
    public Colour Colour { get; init; } = EffectColours.Lamplight;

    /// <summary>The look's usual size unless they are given.</summary>
    public float? WidthInM { get; init; }

    public float? HeightInM { get; init; }
    public int Count { get; init; } = 1;
    public float SpacingInM { get; init; } = 0.16f;

    /// <summary>How long it takes to come, and as long to go; 0 for a steady light.</summary>
    public float BlinkInS { get; init; }
}

using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>The light that a fire throws on the water. It comes at once, and dies down over its time.</summary>
public sealed record SeaLightRow(float WidthInM, float TimeInS)
{
    /// <summary>Seconds after the effect has begun.</summary>
    public float AtInS { get; init; }

    public float XInM { get; init; }

    public Colour Colour { get; init; } = EffectColours.Orange;
}

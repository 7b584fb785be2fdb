using System.Text.Json.Serialization;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>An effect that plays once: what is seen and heard of it.</summary>
public sealed record EffectRow : IJsonOnDeserialized
{
    /// <summary>The sound's folder and name; none for a silent effect.</summary>
    public string? Sound { get; init; }

    /// <summary>What is listed first lies behind the rest.</summary>
    public required IReadOnlyList<EffectPart> Parts { get; init; }

    /// <summary>How far the view tilts when it goes off.</summary>
    public float ShakeInDegrees { get; init; }

    /// <summary>What the sea mirrors of it.</summary>
    public IReadOnlyList<SeaLightRow> SeaLights { get; init; } = [];

    /// <summary>Whether it stands on the water, however high it was set off.</summary>
    public bool StandsOnWater { get; init; }

    void IJsonOnDeserialized.OnDeserialized() => RowFaults.RequireAny(Parts, "parts");
}

using System.Text.Json.Serialization;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>How a kind of ship goes down. Places are measured forward of its middle and up from the water.</summary>
public sealed record ShipDeathRow : IJsonOnDeserialized
{
    /// <summary>The unit whose silhouette sinks, unless the lost ship hands over its own.</summary>
    public required string Ship { get; init; }

    public required float SinkingTimeInS { get; init; }

    /// <summary>How far the ship has sunk when it is gone.</summary>
    public required float DepthInM { get; init; }

    /// <summary>How far it leans over meanwhile: above 0 it goes down by the stern, below 0 by the bow.</summary>
    public required float TiltInDegrees { get; init; }

    /// <summary>What burns and bursts on the ship, and goes down with it.</summary>
    public required EffectRow OnBoard { get; init; }

    /// <summary>What the water does.</summary>
    public required EffectRow OnWater { get; init; }

    void IJsonOnDeserialized.OnDeserialized() => RowFaults.RequirePositive(SinkingTimeInS, "sinkingTimeInS");
}

namespace Ironwake.Buildables.Units;

/// <summary>What a designer sets for every ship and aircraft.</summary>
public record UnitSettings : BuildableSettings
{
    /// <summary>Metres a second.</summary>
    public required float MaxVelocityInMPerS { get; init; }
}

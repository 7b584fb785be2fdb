using System.Text.Json.Serialization;
using Ironwake.Buildables.Units;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>What the rows of all ships and aircraft say.</summary>
public abstract record UnitRow : BuildableRow
{
    /// <summary>Hums while it lives: folder and name.</summary>
    public string? EngineSound { get; init; }

    [JsonIgnore]
    public abstract override UnitSettings CommonSettings { get; }
}

/// <summary>The row of a family of units, or the base of one that says more.</summary>
public record UnitRow<TSettings> : UnitRow where TSettings : UnitSettings
{
    public required TSettings Settings { get; init; }

    [JsonIgnore]
    public override UnitSettings CommonSettings => Settings;
}

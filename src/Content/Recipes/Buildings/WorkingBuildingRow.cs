using Ironwake.Content.Recipes.Buildables;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A building without a gun, whose steam, sparks or sound show that it is at work.</summary>
public record WorkingBuildingRow : BuildingRow
{
    /// <summary>What it gives off meanwhile.</summary>
    public IReadOnlyList<EmitterRow> Emitters { get; init; } = [];

    /// <summary>Heard by both sides, where it stands, when it begins to work: folder and name.</summary>
    public string? StartSound { get; init; }
}

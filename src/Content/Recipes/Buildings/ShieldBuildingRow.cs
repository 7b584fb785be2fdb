using Ironwake.Content.Recipes.Shields;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A building that holds up a shield.</summary>
public sealed record ShieldBuildingRow : WorkingBuildingRow
{
    public required ShieldRow Shield { get; init; }
}

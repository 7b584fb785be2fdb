namespace Ironwake.Content.Recipes.Buildings;

/// <summary>An air or naval factory.</summary>
public sealed record FactoryRow : WorkingBuildingRow
{
    /// <summary>Heard when the player opens its menu: folder and name.</summary>
    public required string SelectedSound { get; init; }
}

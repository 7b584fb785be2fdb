namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A silo. Its parts are the "Spinner", and "LeftSiloHalf" and "RightSiloHalf", hinged at their pictures' middles.</summary>
public sealed record NukeLauncherRow : WorkingBuildingRow
{
    public required float Damage { get; init; }

    /// <summary>Folder and name.</summary>
    public required string ImpactSound { get; init; }
}

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A building that puts up a satellite, which appears just above its picture's middle.</summary>
public sealed record SatelliteLauncherRow : WorkingBuildingRow
{
    /// <summary>The name of its row among the units.</summary>
    public required string Satellite { get; init; }
}

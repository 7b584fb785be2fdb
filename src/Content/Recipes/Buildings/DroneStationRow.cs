namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A building that gives all its drones at once.</summary>
public sealed record DroneStationRow : WorkingBuildingRow
{
    public required int NumOfDronesProvided { get; init; }
}

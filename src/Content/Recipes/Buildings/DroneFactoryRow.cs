namespace Ironwake.Content.Recipes.Buildings;

/// <summary>A building that gives drones one by one.</summary>
public sealed record DroneFactoryRow : WorkingBuildingRow
{
    public required float DronesPerMinute { get; init; }

    public required int MaxDrones { get; init; }

    protected override void Check()
    {
        base.Check();
        RowFaults.RequirePositive(DronesPerMinute, "dronesPerMinute");
    }
}

namespace Ironwake.Buildables.Buildings;

/// <summary>One menu of buildings.</summary>
public sealed class BuildingGroup
{
    /// <summary>As many as a menu has room for.</summary>
    private const int MAX_NUM_OF_BUILDINGS = 5;

    public BuildingGroup(
        BuildingCategory buildingCategory,
        IReadOnlyList<IBuildableWrapper<IBuilding>> buildings,
        string groupName,
        string description)
    {
        if (buildings.Count > MAX_NUM_OF_BUILDINGS)
            throw new ArgumentException($"Invalid building count: {buildings.Count}", nameof(buildings));
        if (buildings.Any(building => building.Buildable.Category != buildingCategory))
            throw new ArgumentException($"Not all are of the category {buildingCategory}.", nameof(buildings));

        BuildingCategory = buildingCategory;
        Buildings = buildings;
        BuildingGroupName = groupName;
        Description = description;
    }

    public IReadOnlyList<IBuildableWrapper<IBuilding>> Buildings { get; }

    public BuildingCategory BuildingCategory { get; }

    public string BuildingGroupName { get; }

    public string Description { get; }
}

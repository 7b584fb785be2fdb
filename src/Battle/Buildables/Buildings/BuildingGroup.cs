namespace Ironwake.Buildables.Buildings;

/// <summary>One menu of buildings.</summary>
public interface IBuildingGroup
{
    IReadOnlyList<IBuildableWrapper<IBuilding>> Buildings { get; }

    BuildingCategory BuildingCategory { get; }

    string BuildingGroupName { get; }

    string Description { get; }
}

/// <inheritdoc cref="IBuildingGroup"/>
public sealed class BuildingGroup : IBuildingGroup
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

namespace Ironwake.Buildables.Buildings;

/// <summary>One menu of buildings.</summary>
public interface IBuildingGroup
{
    IReadOnlyList<IBuildableWrapper<IBuilding>> Buildings { get; }

    BuildingCategory BuildingCategory { get; }

    string BuildingGroupName { get; }

    string Description { get; }
}

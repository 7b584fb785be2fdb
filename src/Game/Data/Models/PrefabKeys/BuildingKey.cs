/*
 * Adds a building's category to its prefab name and derives the folder part of the prefab's path
 * from it.
 */
using Ironwake.Buildables.Buildings;

namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a building.</summary>
public sealed class BuildingKey(BuildingCategory category, string prefabName) : BuildableKey(prefabName)
{
    private readonly BuildingCategory _buildingCategory = category;

    public BuildingCategory BuildingCategory => _buildingCategory;

    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Buildings/" + CategoryFolder;

    /// <summary>
    /// Folder names differ from the enum's names, so an Ultra's prefix ends in "Buildings/Ultras/".
    /// An unknown category throws when the path is asked for, not when the key is made.
    /// </summary>
    private string CategoryFolder => _buildingCategory switch
    {
        BuildingCategory.Factory => "Factories/",
        BuildingCategory.Defence => "Defence/",
        BuildingCategory.Offence => "Offence/",
        BuildingCategory.Tactical => "Tactical/",
        BuildingCategory.Ultra => "Ultras/",
        _ => throw new ArgumentException($"{_buildingCategory} is no building category."),
    };
}

using Ironwake.Buildables.Buildings;

namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a building.</summary>
public sealed class BuildingKey(BuildingCategory category, string prefabName)
    : BuildableKey(prefabName), ICategorised<BuildingCategory>
{
    public BuildingCategory BuildingCategory { get; } = category;

    BuildingCategory ICategorised<BuildingCategory>.Category => BuildingCategory;

    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Buildings/" + CategoryFolder;

    private string CategoryFolder => BuildingCategory switch
    {
        BuildingCategory.Factory => "Factories/",
        BuildingCategory.Defence => "Defence/",
        BuildingCategory.Offence => "Offence/",
        BuildingCategory.Tactical => "Tactical/",
        BuildingCategory.Ultra => "Ultras/",
        _ => throw new ArgumentException($"{BuildingCategory} is no building category."),
    };
}

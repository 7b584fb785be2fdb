using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>Sorts a loadout's templates into the build menus.</summary>
/// <param name="withheldBuilding">Is left out.</param>
public sealed class PrefabOrganiser(Loadout playerLoadout, BuildingKey? withheldBuilding = null)
{
    /// <summary>One for each category, also if it is empty. A building is in the one that it declares itself.</summary>
    public IReadOnlyList<IBuildingGroup> GetBuildingGroups()
    {
        BuildingCategory[] categories = Enum.GetValues<BuildingCategory>();
        ILookup<BuildingCategory, IBuildableWrapper<IBuilding>> buildings = categories
            .SelectMany(playerLoadout.GetBuildingKeys)
            .Where(key => !key.Equals(withheldBuilding))
            .Select(IBuildableWrapper<IBuilding> (key) => PrefabFactory.GetBuildingWrapperPrefab(key))
            .ToLookup(building => building.Buildable.Category);

        return [.. categories.Select(category => CreateGroup(category, [.. buildings[category]]))];
    }

    /// <summary>Only the categories of which there is a unit.</summary>
    public IReadOnlyDictionary<UnitCategory, IReadOnlyList<IBuildableWrapper<IUnit>>> GetUnits() => Enum.GetValues<UnitCategory>()
        .Where(category => playerLoadout.GetUnitListSize(category) > 0)
        .ToDictionary(category => category, GetUnits);

    private static BuildingGroup CreateGroup(BuildingCategory category, IReadOnlyList<IBuildableWrapper<IBuilding>> buildings) => new(
        category,
        buildings,
        LocTableCache.CommonTable.GetString(EnumKeyCreator.CreateKey(category)),
        LocTableCache.BattleSceneTable.GetString($"Hud/Groups/{category}"));

    private IReadOnlyList<IBuildableWrapper<IUnit>> GetUnits(UnitCategory category) =>
        [.. playerLoadout.GetUnitKeys(category).Select(key => PrefabFactory.GetUnitWrapperPrefab(key))];
}

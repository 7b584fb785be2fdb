using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Sorting;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>Fills the build menus from a loadout.</summary>
public sealed class BuildMenuInitialiser : SceneComponent
{
    public required SelectorPanelController SelectorPanel { get; init; }

    public required BuildingCategoriesMenu CategoriesMenu { get; init; }

    /// <summary>Puts an empty menu on the selector panel.</summary>
    public required Func<BuildingCategory, BuildingsMenuController> AddBuildingsMenu { get; init; }

    public required Func<UnitCategory, UnitsMenuController> AddUnitsMenu { get; init; }

    public required AudioClipWrapper? BuildingButtonSelectedSound { get; init; }

    public required AudioClipWrapper? SelectorOpeningSound { get; init; }

    public BuildMenu Initialise(BattleHudArgs args)
    {
        PrefabOrganiser organiser = new(args.Loadout, args.WithheldBuilding);
        BuildingGroup[] groups = [.. organiser.GetBuildingGroups().Where(group => group.Buildings.Count > 0)];

        SelectorPanel.Initialise(args);
        CategoriesMenu.Initialise(args, groups);

        BuildingClickHandler buildingClicks = new(args, BuildingButtonSelectedSound);
        UnitClickHandler unitClicks = new(args);
        return new BuildMenu(
            SelectorPanel,
            CategoriesMenu,
            groups.ToDictionary(group => group.BuildingCategory, CreateBuildingsMenu),
            organiser.GetUnits().ToDictionary(units => units.Key, units => CreateUnitsMenu(units.Key, units.Value)),
            args.UISoundPlayer,
            SelectorOpeningSound);

        IBuildablesMenu CreateBuildingsMenu(BuildingGroup group)
        {
            BuildingsMenuController menu = AddBuildingsMenu(group.BuildingCategory);
            menu.Initialise(
                args,
                new BuildingUnlockedLevelSorter().Sort(group.Buildings),
                buildingClicks,
                CategoriesMenu.GetCategoryButton(group.BuildingCategory));
            return menu;
        }

        IBuildablesMenu CreateUnitsMenu(UnitCategory category, IReadOnlyList<IBuildableWrapper<IUnit>> units)
        {
            UnitsMenuController menu = AddUnitsMenu(category);
            menu.Initialise(args, new UnitUnlockedLevelSorter().Sort(units), unitClicks);
            return menu;
        }
    }
}

/// <summary>Sorts a loadout's templates into the build menus.</summary>
/// <param name="withheldBuilding">Is left out.</param>
public sealed class PrefabOrganiser(Loadout playerLoadout, BuildingKey? withheldBuilding = null)
{
    /// <summary>One for each category, also if it is empty. A building is in the one that it declares itself.</summary>
    public IReadOnlyList<BuildingGroup> GetBuildingGroups()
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

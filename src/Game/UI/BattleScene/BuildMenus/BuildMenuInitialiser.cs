using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.UI.BattleScene.Buttons.ClickHandlers;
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
        IBuildingGroup[] groups = [.. organiser.GetBuildingGroups().Where(group => group.Buildings.Count > 0)];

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

        IBuildablesMenu CreateBuildingsMenu(IBuildingGroup group)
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

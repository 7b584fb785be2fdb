using Ironwake.Buildables.Buildings;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Presentables;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>The buttons that open the menus of buildings.</summary>
public sealed class BuildingCategoriesMenu : PresentableController
{
    private readonly Dictionary<BuildingCategory, IBuildingCategoryButton> _categoryToCategoryButtons = [];

    /// <summary>One for each category.</summary>
    public required IReadOnlyList<BuildingCategoryButton> Buttons { get; init; }

    /// <param name="groups">The buttons of all other categories go.</param>
    public void Initialise(BattleHudArgs args, IReadOnlyList<IBuildingGroup> groups)
    {
        foreach (BuildingCategoryButton button in Buttons)
        {
            if (groups.Any(group => group.BuildingCategory == button.Category))
            {
                button.Initialise(args.UISoundPlayer, args.UIManager, args.Filters.CategoryButtonVisibilityFilter);
                _categoryToCategoryButtons[button.Category] = button;
            }
            else
            {
                button.DestroySelf();
            }
        }
    }

    /// <summary>A stand-in, if the category has no button.</summary>
    public IBuildingCategoryButton GetCategoryButton(BuildingCategory category) =>
        _categoryToCategoryButtons.GetValueOrDefault(category) ?? new DummyBuildingCategoryButton();
}

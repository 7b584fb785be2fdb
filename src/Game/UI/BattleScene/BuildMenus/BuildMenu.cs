using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>
/// The menus from which buildings and units are chosen. One is open at a time. A category of which the loadout has
/// nothing has neither menu nor button.
/// </summary>
public sealed class BuildMenu
{
    private readonly BuildingCategoriesMenu _buildingCategoriesMenu;
    private readonly IReadOnlyDictionary<BuildingCategory, IBuildablesMenu> _buildingMenus;
    private readonly IReadOnlyDictionary<UnitCategory, IBuildablesMenu> _unitMenus;
    private readonly SingleSoundPlayer _uiSoundPlayer;
    private readonly AudioClipWrapper? _selectorOpeningSound;
    private IBuildablesMenu? _currentMenu;

    // Stays visible while the panel slides away.
    private IBuildablesMenu? _lastShownMenu;

    public BuildMenu(
        SlidingPanel selectorPanel,
        BuildingCategoriesMenu buildingCategoriesMenu,
        IReadOnlyDictionary<BuildingCategory, IBuildablesMenu> buildingMenus,
        IReadOnlyDictionary<UnitCategory, IBuildablesMenu> unitMenus,
        SingleSoundPlayer uiSoundPlayer,
        AudioClipWrapper? selectorOpeningSound)
    {
        SelectorPanel = selectorPanel;
        _buildingCategoriesMenu = buildingCategoriesMenu;
        _buildingMenus = buildingMenus;
        _unitMenus = unitMenus;
        _uiSoundPlayer = uiSoundPlayer;
        _selectorOpeningSound = selectorOpeningSound;
        BuildableButtons = [.. buildingMenus.Values.Concat(unitMenus.Values).SelectMany(menu => menu.BuildableButtons)];
    }

    public SlidingPanel SelectorPanel { get; }

    /// <summary>Those of all buildings, then those of all units.</summary>
    public IReadOnlyList<BuildableButtonController> BuildableButtons { get; }

    public IBuildingCategoryButton GetBuildingCategoryButton(BuildingCategory category) =>
        _buildingCategoriesMenu.GetCategoryButton(category);

    public IReadOnlyList<BuildableButtonController> GetBuildingButtons(BuildingCategory category) =>
        _buildingMenus.GetValueOrDefault(category)?.BuildableButtons ?? [];

    public IReadOnlyList<BuildableButtonController> GetUnitButtons(UnitCategory category) =>
        _unitMenus.GetValueOrDefault(category)?.BuildableButtons ?? [];

    /// <summary>Opens a category's menu, or closes it if it is the open one.</summary>
    public void ShowBuildingGroupMenu(BuildingCategory category)
    {
        IBuildablesMenu? menu = _buildingMenus.GetValueOrDefault(category);
        if (menu == _currentMenu)
            HideCurrentlyShownMenu();
        else
            ShowMenu(menu, activationParameter: null);
    }

    public void ShowUnitsMenu(IFactory factory) => ShowMenu(_unitMenus.GetValueOrDefault(factory.UnitCategory), factory);

    public void ShowDroneStationUpgradeMenu(DroneStation station) =>
        ShowMenu(_buildingMenus.GetValueOrDefault(BuildingCategory.Factory), station);

    public void HideCurrentlyShownMenu()
    {
        if (_currentMenu is null)
            return;

        _lastShownMenu = _currentMenu;
        _currentMenu = null;
        _lastShownMenu.OnDismissing();
        SelectorPanel.Hide();
    }

    private void ShowMenu(IBuildablesMenu? menu, object? activationParameter)
    {
        if (menu is null)
            return;

        if (_currentMenu is null)
            _uiSoundPlayer.PlaySound(_selectorOpeningSound);

        HideCurrentlyShownMenu();
        SelectorPanel.Show();
        _lastShownMenu?.IsVisible = false;
        _lastShownMenu = null;

        menu.OnPresenting(activationParameter);
        menu.IsVisible = true;
        _currentMenu = menu;
    }
}

/// <summary>The buttons that open the menus of buildings.</summary>
public sealed class BuildingCategoriesMenu : PresentableController
{
    private readonly Dictionary<BuildingCategory, IBuildingCategoryButton> _categoryToCategoryButtons = [];

    /// <summary>One for each category.</summary>
    public required IReadOnlyList<BuildingCategoryButton> Buttons { get; init; }

    /// <param name="groups">The buttons of all other categories go.</param>
    public void Initialise(BattleHudArgs args, IReadOnlyList<BuildingGroup> groups)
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

/// <summary>The panel on which the open build menu slides in.</summary>
public sealed class SelectorPanelController : SlidingPanel
{
    public required DismissSelectorPanelButtonController DismissButton { get; init; }

    public void Initialise(BattleHudArgs args)
    {
        Initialise();
        DismissButton.Initialise(args.UISoundPlayer, args.UIManager, args.Filters.DismissButtonVisibilityFilter);
    }
}

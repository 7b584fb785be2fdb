using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>The menus from which buildings and units are chosen. One is open at a time.</summary>
public interface IBuildMenu
{
    /// <summary>Opens a category's menu, or closes it if it is the open one.</summary>
    void ShowBuildingGroupMenu(BuildingCategory category);

    void ShowUnitsMenu(IFactory factory);

    void HideCurrentlyShownMenu();
}

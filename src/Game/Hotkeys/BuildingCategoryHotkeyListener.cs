using Ironwake.Buildables.Buildings;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.BattleScene.Buttons;

namespace Ironwake.Hotkeys;

/// <summary>Opens and closes the menus of buildings.</summary>
public sealed class BuildingCategoryHotkeyListener : HotkeyListener
{
    public BuildingCategoryHotkeyListener(IHotkeyDetector hotkeyDetector, BuildMenu buildMenu) : base(hotkeyDetector)
    {
        Bind(Hotkey.Factories, buildMenu.GetBuildingCategoryButton(BuildingCategory.Factory));
        Bind(Hotkey.Defensives, buildMenu.GetBuildingCategoryButton(BuildingCategory.Defence));
        Bind(Hotkey.Offensives, buildMenu.GetBuildingCategoryButton(BuildingCategory.Offence));
        Bind(Hotkey.Tacticals, buildMenu.GetBuildingCategoryButton(BuildingCategory.Tactical));
        Bind(Hotkey.Ultras, buildMenu.GetBuildingCategoryButton(BuildingCategory.Ultra));
    }

    private void Bind(Hotkey hotkey, IBuildingCategoryButton button) => Bind(hotkey, button, button.TriggerClick);
}

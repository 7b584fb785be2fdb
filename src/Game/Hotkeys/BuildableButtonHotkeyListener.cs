using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.BattleScene.Buttons;

namespace Ironwake.Hotkeys;

/// <summary>Presses the buttons of the build menus. The menus usually share their keys, and only the open one answers.</summary>
public sealed class BuildableButtonHotkeyListener : HotkeyListener
{
    private const int KeysOfAMenu = 5;

    public BuildableButtonHotkeyListener(IHotkeyDetector hotkeyDetector, BuildMenu buildMenu) : base(hotkeyDetector)
    {
        BindMenu(Hotkey.FactoryButton1, buildMenu.GetBuildingButtons(BuildingCategory.Factory));
        BindMenu(Hotkey.DefensiveButton1, buildMenu.GetBuildingButtons(BuildingCategory.Defence));
        BindMenu(Hotkey.OffensiveButton1, buildMenu.GetBuildingButtons(BuildingCategory.Offence));
        BindMenu(Hotkey.TacticalButton1, buildMenu.GetBuildingButtons(BuildingCategory.Tactical));
        BindMenu(Hotkey.UltraButton1, buildMenu.GetBuildingButtons(BuildingCategory.Ultra));
        BindMenu(Hotkey.AircraftButton1, buildMenu.GetUnitButtons(UnitCategory.Aircraft));
        BindMenu(Hotkey.ShipButton1, buildMenu.GetUnitButtons(UnitCategory.Naval));
    }

    private static void ClickIfPresented(IBuildableButton button)
    {
        if (button.IsPresented)
            button.TriggerClick();
    }

    private void BindMenu(Hotkey first, IReadOnlyList<IBuildableButton> buttons)
    {
        foreach ((int place, IBuildableButton button) in buttons.Take(KeysOfAMenu).Index())
            Bind(first + place, () => ClickIfPresented(button));
    }
}

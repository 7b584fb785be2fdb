using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Cameras;
using Ironwake.Utils;

namespace Ironwake.Hotkeys;

/// <summary>Gives some hotkeys their meaning. It works the display's own controls, so a key does what a tap does.</summary>
public abstract class HotkeyListener : IManagedDisposable
{
    private readonly IHotkeyDetector _hotkeyDetector;
    private readonly Dictionary<Hotkey, Action> _actions = [];

    protected HotkeyListener(IHotkeyDetector hotkeyDetector)
    {
        _hotkeyDetector = hotkeyDetector;
        _hotkeyDetector.Released += OnReleased;
    }

    public void DisposeManagedState() => _hotkeyDetector.Released -= OnReleased;

    protected void Bind(Hotkey hotkey, Action action) => _actions.Add(hotkey, action);

    /// <summary>A button that is switched off ignores its key too, or the player could pause a lesson for good.</summary>
    protected void Bind(Hotkey hotkey, IButton button, Action click) => Bind(hotkey, () =>
    {
        if (button is not Togglable { Enabled: false })
            click();
    });

    private void OnReleased(object? sender, Hotkey hotkey) => _actions.GetValueOrDefault(hotkey)?.Invoke();
}

/// <summary>Moves the camera. The keys lie as the buttons do, so the first always shows the left cruiser, whoever commands it.</summary>
public sealed class NavigationHotkeyListener : HotkeyListener
{
    public NavigationHotkeyListener(IHotkeyDetector hotkeyDetector, ICameraFocuser cameraFocuser) : base(hotkeyDetector)
    {
        Bind(Hotkey.PlayerCruiser, cameraFocuser.FocusOnLeftCruiser);
        Bind(Hotkey.Overview, cameraFocuser.FocusOnOverview);
        Bind(Hotkey.EnemyCruiser, cameraFocuser.FocusOnRightCruiser);
    }
}

/// <summary>Presses the speed buttons.</summary>
public sealed class GameSpeedHotkeyListener : HotkeyListener
{
    public GameSpeedHotkeyListener(IHotkeyDetector hotkeyDetector, SpeedComponents speed) : base(hotkeyDetector)
    {
        Bind(Hotkey.PauseSpeed, speed.PauseButton);
        Bind(Hotkey.SlowMotion, speed.SlowMotionButton);
        Bind(Hotkey.NormalSpeed, speed.NormalSpeedButton);
        Bind(Hotkey.FastForward, speed.FastForwardButton);
        Bind(Hotkey.ToggleSpeed, speed.PauseButton, () => (speed.PauseButton.IsSelected ? speed.NormalSpeedButton : speed.PauseButton).TriggerClick());
    }

    private void Bind(Hotkey hotkey, GameSpeedButton button) => Bind(hotkey, button, button.TriggerClick);
}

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

/// <summary>Presses the buttons of the build menus. The menus usually share their keys, and only the open one answers.</summary>
public sealed class BuildableButtonHotkeyListener : HotkeyListener
{
    private const int KeysOfAMenu = 5;

    public BuildableButtonHotkeyListener(IHotkeyDetector hotkeyDetector, BuildMenu buildMenu) : base(hotkeyDetector)
    {
        BindMenu(Hotkey.FactoryButton1, () => buildMenu.GetBuildingButtons(BuildingCategory.Factory));
        BindMenu(Hotkey.DefensiveButton1, () => buildMenu.GetBuildingButtons(BuildingCategory.Defence));
        BindMenu(Hotkey.OffensiveButton1, () => buildMenu.GetBuildingButtons(BuildingCategory.Offence));
        BindMenu(Hotkey.TacticalButton1, () => buildMenu.GetBuildingButtons(BuildingCategory.Tactical));
        BindMenu(Hotkey.UltraButton1, () => buildMenu.GetBuildingButtons(BuildingCategory.Ultra));
        BindMenu(Hotkey.AircraftButton1, () => buildMenu.GetUnitButtons(UnitCategory.Aircraft));
        BindMenu(Hotkey.ShipButton1, () => buildMenu.GetUnitButtons(UnitCategory.Naval));
    }

    private static void ClickIfPresented(BuildableButtonController? button)
    {
        if (button is { IsPresented: true })
            button.TriggerClick();
    }

    /// <param name="findButtons">Asked at each press, for a drone station's upgrades take the places of factories.</param>
    private void BindMenu(Hotkey first, Func<IReadOnlyList<BuildableButtonController>> findButtons)
    {
        for (int i = 0; i < KeysOfAMenu; i++)
        {
            int place = i;
            Bind(first + place, () => ClickIfPresented(findButtons().ElementAtOrDefault(place)));
        }
    }
}

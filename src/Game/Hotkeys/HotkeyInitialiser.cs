using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.Cameras;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Hotkeys;

/// <summary>Ties the keyboard to the battle's display, for as long as the scene lasts.</summary>
public sealed class HotkeyInitialiser : SceneComponent
{
    private readonly List<IManagedDisposable> _disposables = [];

    /// <param name="hotkeyFilter">Permits all keys but Escape, which every device has and which always works the menu.</param>
    public void Initialise(
        HotkeysModel hotkeyList,
        IInput input,
        IUpdater updater,
        IBroadcastingFilter hotkeyFilter,
        ICameraFocuser cameraFocuser,
        BuildMenu buildMenu,
        SpeedComponents speedComponents,
        IMainMenuManager mainMenuManager)
    {
        IHotkeyDetector detector = CreateHotkeyDetector(hotkeyList, input, updater, hotkeyFilter);
        _disposables.Add(detector);
        _disposables.Add(new NavigationHotkeyListener(detector, cameraFocuser));
        _disposables.Add(new GameSpeedHotkeyListener(detector, speedComponents));
        _disposables.Add(new BuildableButtonHotkeyListener(detector, buildMenu));
        _disposables.Add(new BuildingCategoryHotkeyListener(detector, buildMenu));
        SceneObject.AddComponent(new EscapeHandler(() => ToggleMenu(mainMenuManager)));
    }

    protected override void OnGone() => _disposables.ForEach(disposable => disposable.DisposeManagedState());

    private static IHotkeyDetector CreateHotkeyDetector(HotkeysModel hotkeyList, IInput input, IUpdater updater, IBroadcastingFilter filter) =>
        SystemInfoIW.Instance.IsHandheld ? new NullHotkeyDetector() : new HotkeyDetector(hotkeyList, input, updater, filter);

    private static void ToggleMenu(IMainMenuManager menu)
    {
        if (menu.IsShown)
            menu.DismissMenu();
        else
            menu.ShowMenu();
    }
}

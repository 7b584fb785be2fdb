using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Hotkeys;
using Ironwake.UI.Cameras;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.BattleScene;

// The keyboard.
public abstract partial class BattleGod
{
    protected void ListenToKeys() => SceneObject.AddComponent<HotkeyInitialiser>().Initialise(
        DataProvider.GameModel.Hotkeys,
        InputIW.Instance,
        Components.UpdaterProvider.SwitchableUpdater,
        Permitters.HotkeyFilter,
        CameraComponents.CameraFocuser,
        Hud.LeftPanel.BuildMenu,
        Hud.RightPanel.SpeedComponents,
        Hud.RightPanel.MainMenuManager);
}

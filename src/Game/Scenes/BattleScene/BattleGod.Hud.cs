using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Hotkeys;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.UI.Cameras;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.BattleScene;

// What lies over the battle on the screen, what is selected in it, and the keyboard that works it.
public abstract partial class BattleGod
{
    public required BattleHud Hud { get; init; }

    public UIManager UIManager { get; private set; } = null!;

    protected static CaptainPresentation Present(string name, CaptainExoKey captain) =>
        new(name, PrefabFactory.GetCaptainExo(captain).CaptainExoImage);

    protected BattleHudArgs CreateHudArgs(CaptainPresentation player, CaptainPresentation enemy, Action<bool> giveUp) => new()
    {
        PlayerCruiser = PlayerCruiser,
        EnemyCruiser = EnemyCruiser,
        PlayerCaptain = player,
        EnemyCaptain = enemy,
        Loadout = SceneHelper.GetPlayerLoadout(),
        UIManager = UIManager,
        Filters = SceneHelper.CreateButtonVisibilityFilters(PlayerCruiser),
        FocusHelper = new PlayerCruiserFocusHelper(
            CameraComponents.MainCamera, CameraComponents.CameraFocuser, PlayerCruiser, ApplicationModel.IsTutorial),
        TargetHelper = TargetHelper,
        Announcer = SceneHelper.GetBuildableButtonSoundPlayer(PlayerCruiser),
        UISoundPlayer = FactoryProvider.Sound.UISoundPlayer,
        NavigationPermitterManager = new NavigationPermitterManager(Permitters),
        Background = Components.BackgroundClickableEmitter,
        GiveUp = giveUp,
    };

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

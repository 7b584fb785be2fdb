using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.BattleScene;

// What lies over the battle on the screen, and what is selected in it.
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
}

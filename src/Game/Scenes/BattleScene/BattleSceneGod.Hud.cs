using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils.BattleScene.Lifetime;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.BattleScene;

// What lies over the battle on the screen, and what is selected in it.
public sealed partial class BattleSceneGod
{
    public required BattleHud Hud { get; init; }

    public UIManager UIManager { get; private set; } = null!;

    private static CaptainPresentation Present(string name, CaptainExoKey captain) =>
        new(name, PrefabFactory.GetCaptainExo(captain).CaptainExoImage);

    private void SetUpHud()
    {
        GameModel game = DataProvider.GameModel;
        Hud.Initialise(new BattleHudArgs
        {
            PlayerCruiser = PlayerCruiser,
            EnemyCruiser = AICruiser,
            PlayerCaptain = Present(game.PlayerName, game.PlayerLoadout.CurrentCaptain),
            EnemyCaptain = Present(EnemyCaptainName, _setting.EnemyCaptain),
            Loadout = _helper.GetPlayerLoadout(),

            // A boss isn't to be had for a single missile.
            WithheldBuilding = AICruiser.IsCruiser ? null : StaticPrefabKeys.Buildings.NukeLauncher,
            UIManager = UIManager,
            Filters = _helper.CreateButtonVisibilityFilters(PlayerCruiser),
            FocusHelper = new PlayerCruiserFocusHelper(
                CameraComponents.MainCamera, CameraComponents.CameraFocuser, PlayerCruiser, ApplicationModel.IsTutorial),
            TargetHelper = _targetHelper,
            Announcer = _helper.GetBuildableButtonSoundPlayer(PlayerCruiser),
            UISoundPlayer = FactoryProvider.Sound.UISoundPlayer,
            NavigationPermitterManager = new NavigationPermitterManager(_navigationPermitters),
            Background = Components.BackgroundClickableEmitter,
            GiveUp = retryLevel => CompletionHandler.CompleteBattle(wasVictory: false, retryLevel),
        });

        _ = new LifetimeManager(SceneObject.AddComponent<LifetimeEventBroadcaster>(), Hud.RightPanel.MainMenuManager);
        if (!ApplicationModel.IsTutorial)
            Hud.Currency.Initialise();
    }
}

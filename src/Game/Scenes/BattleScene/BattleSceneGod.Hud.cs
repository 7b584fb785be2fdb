using Ironwake.Buildables.Colours;
using Ironwake.Data;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils.Factories;

namespace Ironwake.Scenes.BattleScene;

// What lies over the battle on the screen, and what is selected in it.
public sealed partial class BattleSceneGod
{
    public required IBattleHud Hud { get; init; }

    public UIManager UIManager { get; private set; } = null!;

    private void SetUpHud()
    {
        ISoundFactoryProvider sound = FactoryProvider.Sound;
        Hud.Initialise(new BattleHudArgs
        {
            PlayerCruiser = PlayerCruiser,
            AICruiser = AICruiser,
            Loadout = _helper.GetPlayerLoadout(),
            UIManager = UIManager,
            CategoryFilter = _helper.BuildingCategoryPermitter,
            FocusHelper = new PlayerCruiserFocusHelper(
                CameraComponents.MainCamera, CameraComponents.CameraFocuser, PlayerCruiser, ApplicationModel.IsTutorial),
            Announcer = _helper.GetBuildableButtonSoundPlayer(PlayerCruiser),
            CompletionHandler = CompletionHandler,
        });

        UIManager.Initialise(PlayerCruiser, Hud.BuildMenu, sound.PrioritisedSoundPlayer, sound.UISoundPlayer);
        _ = new UserTargetTracker(UIManager.ShownItem, new UserTargetsColourChanger());
        Components.BackgroundClickableEmitter.Clicked += (_, _) => UIManager.HideItemDetails();
    }
}

using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;

namespace Ironwake.Tutorial;

/// <summary>Puts the explanation panel to one of its two uses: the tutorial, or hints in a real battle.</summary>
public sealed class TutorialInitialiser : SceneComponent
{
    /// <summary>How much lower hints hang, so that they don't cover what the enemy's captain says.</summary>
    private const float RoomForSpeech = 96;

    public required TutorialManager TutorialManager { get; init; }

    public required ExplanationPanel ExplanationPanel { get; init; }

    public required HighlighterInitialiser HighlighterInitialiser { get; init; }

    /// <summary>Lies over the mask where the display's own lies under it, so that the player can always leave.</summary>
    public required MainMenuButtonController ModalMainMenuButton { get; init; }

    private static SingleSoundPlayer Clicks => FactoryProvider.Sound.UISoundPlayer;

    public void StartTutorial(TutorialArgs args)
    {
        InitialisePanel();
        ModalMainMenuButton.Initialise(Clicks, args.Hud.RightPanel.MainMenuManager);

        DataProvider.GameModel.HasAttemptedTutorial = true;
        DataProvider.SaveGame();

        TutorialManager.Initialise(args, ExplanationPanel, ModalMainMenuButton, HighlighterInitialiser);
        TutorialManager.StartTutorial();
    }

    public void StartHints(ICruiser playerCruiser, ICruiser aiCruiser, GameEndMonitor gameEndMonitor)
    {
        ExplanationPanel.SceneObject.GetRequiredComponent<RectTransform>().AnchoredPosition -= new Vector2(0, RoomForSpeech);
        InitialisePanel();
        _ = new HintManager(
            new BuildingMonitor(aiCruiser),
            new BuildingMonitor(playerCruiser),
            new FactoryMonitor(playerCruiser.BuildingMonitor),
            new CruiserDamageMonitor(playerCruiser),
            playerCruiser.DroneFocuser,
            gameEndMonitor,
            new NonRepeatingHintDisplayer(new HintDisplayer(ExplanationPanel)));
        HighlighterInitialiser.SceneObject.Destroy();
        ModalMainMenuButton.SceneObject.Destroy();
    }

    private void InitialisePanel()
    {
        ExplanationPanel.Initialise(Clicks);
        _ = new ExplanationPanelHeightManager(ExplanationPanel);
    }
}

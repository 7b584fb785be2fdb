using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.UI.Panels;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>The menu's first page. The tutorial can be skipped, but neither lost nor begun again; a Gauntlet run has one life.</summary>
public sealed class MainMenuButtonsPanel : Panel
{
    public required CanvasGroupButton EndGameButton { get; init; }

    public required CanvasGroupButton SkipTutorialButton { get; init; }

    public required CanvasGroupButton ResumeButton { get; init; }

    public required CanvasGroupButton RetryButton { get; init; }

    public required CanvasGroupButton SettingsButton { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer, GameMode mode, IMainMenuManager mainMenuManager)
    {
        EndGameButton.Initialise(soundPlayer, mainMenuManager.QuitGame);
        SkipTutorialButton.Initialise(soundPlayer, mainMenuManager.QuitGame);
        ResumeButton.Initialise(soundPlayer, mainMenuManager.DismissMenu);
        RetryButton.Initialise(soundPlayer, mainMenuManager.RetryLevel);
        SettingsButton.Initialise(soundPlayer, mainMenuManager.ShowSettings);

        (mode == GameMode.Tutorial ? EndGameButton : SkipTutorialButton).DestroySelf();
        if (mode is GameMode.Tutorial or GameMode.Gauntlet or GameMode.PvP_1VS1)
            RetryButton.DestroySelf();
        if (mode == GameMode.Gauntlet)
            EndGameButton.SceneObject.GetComponentInChildren<LocalisedText>(includeInactive: true)!.Key = "Gauntlet/AbandonRun";
    }
}

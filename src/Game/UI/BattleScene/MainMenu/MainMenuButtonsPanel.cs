using Ironwake.UI.Panels;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>The menu's first page. The tutorial can be skipped, but neither lost nor begun again.</summary>
public sealed class MainMenuButtonsPanel : Panel
{
    public required CanvasGroupButton EndGameButton { get; init; }

    public required CanvasGroupButton SkipTutorialButton { get; init; }

    public required CanvasGroupButton ResumeButton { get; init; }

    public required CanvasGroupButton RetryButton { get; init; }

    public required CanvasGroupButton SettingsButton { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer, bool isTutorial, IMainMenuManager mainMenuManager)
    {
        EndGameButton.Initialise(soundPlayer, mainMenuManager.QuitGame);
        SkipTutorialButton.Initialise(soundPlayer, mainMenuManager.QuitGame);
        ResumeButton.Initialise(soundPlayer, mainMenuManager.DismissMenu);
        RetryButton.Initialise(soundPlayer, mainMenuManager.RetryLevel);
        SettingsButton.Initialise(soundPlayer, mainMenuManager.ShowSettings);

        if (isTutorial)
        {
            EndGameButton.DestroySelf();
            RetryButton.DestroySelf();
        }
        else
        {
            SkipTutorialButton.DestroySelf();
        }
    }
}

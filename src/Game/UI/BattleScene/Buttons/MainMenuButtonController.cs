using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Opens the menu within the battle.</summary>
public sealed class MainMenuButtonController : CanvasGroupButton, IButton
{
    public void Initialise(SingleSoundPlayer soundPlayer, IMainMenuManager mainMenuManager) =>
        Initialise(soundPlayer, mainMenuManager.ShowMenu);
}

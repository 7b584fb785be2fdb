using Ironwake.UI.Cameras;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>What the menu within a battle does.</summary>
/// <param name="giveUp">Ends the battle as lost; it is told whether the player wants to fight it again.</param>
public sealed class MainMenuManager(NavigationPermitterManager navigationPermitterManager, ModalMenuController modalMenu, Action<bool> giveUp)
    : ModalManager(navigationPermitterManager), IMainMenuManager
{
    public event EventHandler? Dismissed;

    public bool IsShown => modalMenu.IsVisible.Value;

    public void ShowMenu()
    {
        ShowModal();
        modalMenu.ShowMenu();
    }

    public void DismissMenu()
    {
        HideModal();
        modalMenu.HideMenu();
        Dismissed?.Invoke(this, EventArgs.Empty);
    }

    public void QuitGame() => Leave(retryLevel: false);

    public void RetryLevel() => Leave(retryLevel: true);

    public void ShowSettings() => modalMenu.ShowSettings();

    private void Leave(bool retryLevel)
    {
        giveUp(retryLevel);
        Dismissed?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>The menu within a battle. It is dismissed when the player goes on, and when the player leaves.</summary>
public interface IMainMenuManager : IDismissableEmitter
{
    bool IsShown { get; }

    void ShowMenu();

    void DismissMenu();

    void QuitGame();

    void RetryLevel();

    void ShowSettings();
}

/// <summary>The base of panels that keep the player from moving the camera while they are shown.</summary>
public abstract class ModalManager(NavigationPermitterManager navigationPermitterManager)
{
    private NavigationPermittersState? _stateOnShowMenu;

    protected void ShowModal() => _stateOnShowMenu ??= navigationPermitterManager.PauseNavigation();

    protected void HideModal()
    {
        if (_stateOnShowMenu is not null)
            navigationPermitterManager.RestoreNavigation(_stateOnShowMenu);

        _stateOnShowMenu = null;
    }
}

/// <summary>Opens the menu within the battle.</summary>
public sealed class MainMenuButtonController : CanvasGroupButton, IButton
{
    public void Initialise(SingleSoundPlayer soundPlayer, IMainMenuManager mainMenuManager) =>
        Initialise(soundPlayer, mainMenuManager.ShowMenu);
}

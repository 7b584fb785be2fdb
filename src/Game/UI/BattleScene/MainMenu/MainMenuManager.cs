using Ironwake.UI.Cameras;

namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>What the menu within a battle does.</summary>
/// <param name="giveUp">Ends the battle as lost; it is told whether the player wants to fight it again.</param>
public sealed class MainMenuManager(NavigationPermitterManager navigationPermitterManager, IModalMenu modalMenu, Action<bool> giveUp)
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

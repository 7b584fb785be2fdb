namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>The menu within a battle.</summary>
public interface IMainMenuManager
{
    void ShowMenu();
}

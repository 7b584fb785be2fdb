namespace Ironwake.UI.BattleScene.MainMenu;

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

using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.MainMenu;

/// <summary>What is seen of the menu within a battle.</summary>
public interface IModalMenu
{
    IBroadcastingProperty<bool> IsVisible { get; }

    void ShowMenu();

    void HideMenu();

    void ShowSettings();
}

using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.GameSpeed;
using Ironwake.UI.BattleScene.Informator;
using Ironwake.UI.BattleScene.MainMenu;

namespace Ironwake.UI.BattleScene;

/// <summary>What the rest of the battle needs of informator, speed and menu.</summary>
public sealed record RightPanelComponents(
    InformatorPanelController InformatorPanel,
    IMainMenuManager MainMenuManager,
    IModalMenu MainMenu,
    SpeedComponents SpeedComponents,
    HelpButton HelpButton);

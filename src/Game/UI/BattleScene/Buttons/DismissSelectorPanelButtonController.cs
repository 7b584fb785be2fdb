using Ironwake.UI.BattleScene.Manager;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Closes the open build menu.</summary>
public sealed class DismissSelectorPanelButtonController : DismissPanelButtonController
{
    protected override void Dismiss(UIManager uiManager) => uiManager.HideCurrentlyShownMenu();
}

using Ironwake.UI.BattleScene.Manager;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Drops the selection.</summary>
public sealed class DismissInformatorButtonController : DismissPanelButtonController
{
    protected override void Dismiss(UIManager uiManager) => uiManager.HideItemDetails();
}

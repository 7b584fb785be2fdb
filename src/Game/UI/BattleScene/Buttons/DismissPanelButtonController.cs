using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>The cross on a panel.</summary>
public abstract class DismissPanelButtonController : CanvasGroupButton
{
    public void Initialise(SingleSoundPlayer soundPlayer, UIManager uiManager, IBroadcastingFilter enabledFilter)
    {
        Initialise(soundPlayer, () => Dismiss(uiManager));
        _ = new FilterToggler(enabledFilter, this);
    }

    protected abstract void Dismiss(UIManager uiManager);
}

/// <summary>Drops the selection.</summary>
public sealed class DismissInformatorButtonController : DismissPanelButtonController
{
    protected override void Dismiss(UIManager uiManager) => uiManager.HideItemDetails();
}

/// <summary>Closes the open build menu.</summary>
public sealed class DismissSelectorPanelButtonController : DismissPanelButtonController
{
    protected override void Dismiss(UIManager uiManager) => uiManager.HideCurrentlyShownMenu();
}

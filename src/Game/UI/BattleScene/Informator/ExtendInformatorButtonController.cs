using Ironwake.UI.Panels;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>Slides the informator's second panel in and out, and looks chosen while that is in.</summary>
public sealed class ExtendInformatorButtonController : CanvasGroupButton
{
    public void Initialise(SingleSoundPlayer soundPlayer, SlidingPanel extendedPanel)
    {
        Initialise(soundPlayer, Toggle);
        extendedPanel.State.ValueChanged += (_, _) => IsSelected = extendedPanel.State.Value == PanelState.Shown;

        void Toggle()
        {
            bool wasHidden = extendedPanel.TargetState == PanelState.Hidden;
            extendedPanel.TargetState = wasHidden ? PanelState.Shown : PanelState.Hidden;
            IsSelected = wasHidden;
        }
    }
}

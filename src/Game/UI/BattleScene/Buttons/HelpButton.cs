using Ironwake.UI.BattleScene.HelpLabels;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Shows and hides the labels that explain the display.</summary>
public sealed class HelpButton : CanvasGroupButton
{
    public void Initialise(SingleSoundPlayer soundPlayer, HelpLabelManager helpLabelManager) => Initialise(soundPlayer, () =>
    {
        if (helpLabelManager.IsShown.Value)
            helpLabelManager.HideHelpLabels();
        else
            helpLabelManager.ShowHelpLabels();
    });
}

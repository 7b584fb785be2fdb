using Ironwake.Engine;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.BattleScene.HelpLabels;

/// <summary>Gives a battle's display its help labels and shows the button for them. No battle of the game asks for it.</summary>
public sealed class HelpLabelInitialiser : SceneComponent
{
    public required HelpLabelsController HelpLabels { get; init; }

    /// <summary>Lies among the labels, to close them.</summary>
    public required HelpButton ModalHelpButton { get; init; }

    public HelpLabelManager Initialise(
        LeftPanelComponents leftPanel,
        RightPanelComponents rightPanel,
        SingleSoundPlayer soundPlayer,
        NavigationPermitterManager navigationPermitterManager)
    {
        HelpLabelManager manager = new(navigationPermitterManager, HelpLabels, leftPanel.BuildMenu.SelectorPanel, rightPanel.InformatorPanel);
        rightPanel.HelpButton.Initialise(soundPlayer, manager);
        rightPanel.HelpButton.IsVisible = true;
        ModalHelpButton.Initialise(soundPlayer, manager);
        return manager;
    }
}

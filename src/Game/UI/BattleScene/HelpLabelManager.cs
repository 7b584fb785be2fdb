using Ironwake.Engine;
using Ironwake.UI.BattleScene.Informator;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene;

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

/// <summary>Shows the help labels that suit the panels as they are at that moment.</summary>
public sealed class HelpLabelManager : ModalManager
{
    private readonly SettableBroadcastingProperty<bool> _isShown = new(false);
    private readonly HelpLabelsController _helpLabels;
    private readonly SlidingPanel _selectorPanel;
    private readonly InformatorPanelController _informatorPanel;

    public HelpLabelManager(
        NavigationPermitterManager navigationPermitterManager,
        HelpLabelsController helpLabels,
        SlidingPanel selectorPanel,
        InformatorPanelController informatorPanel)
        : base(navigationPermitterManager)
    {
        _helpLabels = helpLabels;
        _selectorPanel = selectorPanel;
        _informatorPanel = informatorPanel;
        IsShown = new BroadcastingProperty<bool>(_isShown);
    }

    public IBroadcastingProperty<bool> IsShown { get; }

    public void ShowHelpLabels()
    {
        if (_isShown.Value)
            return;

        ShowModal();
        bool isInformatorShown = _informatorPanel.TargetState == PanelState.Shown;
        if (isInformatorShown)
            _informatorPanel.ExtendedPanel.Hide();

        _helpLabels.Show(_selectorPanel.TargetState == PanelState.Shown, isInformatorShown);
        _isShown.Value = true;
    }

    public void HideHelpLabels()
    {
        HideModal();
        _helpLabels.Hide();
        _isShown.Value = false;
    }
}

/// <summary>The labels that explain the display, on a canvas of their own.</summary>
public sealed class HelpLabelsController : Panel
{
    public required Panel CruiserHealth { get; init; }

    public required Panel LeftBottom { get; init; }

    public required Panel BuildingCategories { get; init; }

    public required Panel RightBottom { get; init; }

    public required Panel Informator { get; init; }

    public required Panel BuildMenu { get; init; }

    /// <summary>Shows those that point at something which is there and has room beside it.</summary>
    public void Show(bool isSelectorShown, bool isInformatorShown)
    {
        Show();
        CruiserHealth.Show();
        LeftBottom.SceneObject.IsActive = !isInformatorShown;
        RightBottom.SceneObject.IsActive = !isInformatorShown;
        BuildingCategories.SceneObject.IsActive = !isSelectorShown && !isInformatorShown;
        BuildMenu.SceneObject.IsActive = isSelectorShown;
        Informator.SceneObject.IsActive = isInformatorShown;
    }
}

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

using Ironwake.UI.BattleScene.Informator;
using Ironwake.UI.Cameras;
using Ironwake.UI.Panels;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.HelpLabels;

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

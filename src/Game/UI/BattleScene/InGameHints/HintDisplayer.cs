using Ironwake.Tutorial.Explanation;

namespace Ironwake.UI.BattleScene.InGameHints;

/// <summary>Shows hints on the tutorial's panel.</summary>
public sealed class HintDisplayer : IHintDisplayer
{
    private readonly ExplanationPanel _explanationPanel;

    public HintDisplayer(ExplanationPanel explanationPanel)
    {
        _explanationPanel = explanationPanel;
        _explanationPanel.OkButton.Clicked += (_, _) => HideAllHints();
    }

    public void ShowHint(string hint)
    {
        _explanationPanel.IsVisible = true;
        _explanationPanel.TextDisplayer.DisplayText(hint);
        _explanationPanel.OkButton.Enabled = true;
    }

    public void HideHint(string hint)
    {
        if (_explanationPanel.IsVisible && _explanationPanel.TextDisplayer.Text == hint)
            HideAllHints();
    }

    public void HideAllHints() => _explanationPanel.IsVisible = false;
}

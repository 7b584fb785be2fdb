using Ironwake.Tutorial;

namespace Ironwake.UI.BattleScene;

/// <summary>Shows the player one hint at a time.</summary>
public interface IHintDisplayer
{
    void ShowHint(string hint);

    /// <summary>Hides this hint, and no other that has taken its place.</summary>
    void HideHint(string hint);

    void HideAllHints();
}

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
        _explanationPanel.TextDisplayer.DisplayText(hint);
        _explanationPanel.OkButton.Enabled = true;
    }

    public void HideHint(string hint)
    {
        if (_explanationPanel.TextDisplayer.Text == hint)
            HideAllHints();
    }

    public void HideAllHints() => _explanationPanel.IsVisible = false;
}

/// <summary>Lets each hint through once.</summary>
public sealed class NonRepeatingHintDisplayer(IHintDisplayer coreDisplayer) : IHintDisplayer
{
    private readonly HashSet<string> _shownHints = [];

    public void ShowHint(string hint)
    {
        if (_shownHints.Add(hint))
            coreDisplayer.ShowHint(hint);
    }

    public void HideHint(string hint) => coreDisplayer.HideHint(hint);

    public void HideAllHints() => coreDisplayer.HideAllHints();
}

using Ironwake.Tutorial;

namespace Ironwake.UI.BattleScene;

/// <summary>Shows the player one hint at a time.</summary>
public interface IHintDisplayer
{
    void ShowHint(string hint);

    /// <summary>Closes this hint, and no other that covers it.</summary>
    void HideHint(string hint);

    void HideAllHints();
}

/// <summary>Shows hints on the tutorial's panel. A new one covers those that are still open, and they come back after it.</summary>
public sealed class HintDisplayer : IHintDisplayer
{
    private readonly ExplanationPanel _explanationPanel;
    private readonly List<string> _openHints = [];

    public HintDisplayer(ExplanationPanel explanationPanel)
    {
        _explanationPanel = explanationPanel;
        _explanationPanel.OkButton.Clicked += (_, _) => HideHint(_explanationPanel.TextDisplayer.Text);
    }

    public void ShowHint(string hint)
    {
        _openHints.Add(hint);
        ShowLatest();
    }

    public void HideHint(string hint)
    {
        if (_openHints.Remove(hint))
            ShowLatest();
    }

    public void HideAllHints()
    {
        _openHints.Clear();
        ShowLatest();
    }

    private void ShowLatest()
    {
        _explanationPanel.IsVisible = _openHints.Count > 0;
        if (_openHints.Count == 0)
            return;

        _explanationPanel.TextDisplayer.DisplayText(_openHints[^1]);
        _explanationPanel.OkButton.Enabled = true;
    }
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

using Ironwake.Tutorial;

namespace Ironwake.UI.BattleScene;

/// <summary>Shows the player one hint at a time.</summary>
public interface IHintDisplayer
{
    /// <summary>The player has read this hint and pressed OK.</summary>
    event Action<string>? HintRead;

    /// <param name="canWait">Whether it stays below all that are open and can't wait.</param>
    void ShowHint(string hint, bool canWait = false);

    /// <summary>Shows a hint that has been shown before.</summary>
    void RepeatHint(string hint);

    /// <summary>Closes this hint, and no other that covers it.</summary>
    void HideHint(string hint);

    void HideAllHints();
}

/// <summary>Shows hints on the tutorial's panel. A new one covers those that are still open, and they come back after it.</summary>
public sealed class HintDisplayer : IHintDisplayer
{
    private readonly ExplanationPanel _explanationPanel;
    private readonly List<string> _openHints = [];
    private readonly List<string> _hintsThatCanWait = [];

    public HintDisplayer(ExplanationPanel explanationPanel)
    {
        _explanationPanel = explanationPanel;
        _explanationPanel.OkButton.Clicked += OnRead;
    }

    public event Action<string>? HintRead;

    public void ShowHint(string hint, bool canWait = false)
    {
        (canWait ? _hintsThatCanWait : _openHints).Add(hint);
        ShowLatest();
    }

    public void RepeatHint(string hint)
    {
        _openHints.Remove(hint);
        ShowHint(hint);
    }

    public void HideHint(string hint)
    {
        if (_openHints.Remove(hint) || _hintsThatCanWait.Remove(hint))
            ShowLatest();
    }

    public void HideAllHints()
    {
        _openHints.Clear();
        _hintsThatCanWait.Clear();
        ShowLatest();
    }

    private void OnRead(object? sender, EventArgs e)
    {
        string hint = _explanationPanel.TextDisplayer.Text;
        HideHint(hint);
        HintRead?.Invoke(hint);
    }

    private void ShowLatest()
    {
        string? latest = _openHints.LastOrDefault() ?? _hintsThatCanWait.LastOrDefault();
        _explanationPanel.IsVisible = latest is not null;
        if (latest is null)
            return;

        _explanationPanel.TextDisplayer.DisplayText(latest);
        _explanationPanel.OkButton.Enabled = true;
    }
}

/// <summary>Lets each hint through once, unless it is to be repeated.</summary>
public sealed class NonRepeatingHintDisplayer(IHintDisplayer coreDisplayer) : IHintDisplayer
{
    private readonly HashSet<string> _shownHints = [];

    public event Action<string>? HintRead
    {
        add => coreDisplayer.HintRead += value;
        remove => coreDisplayer.HintRead -= value;
    }

    public void ShowHint(string hint, bool canWait = false)
    {
        if (_shownHints.Add(hint))
            coreDisplayer.ShowHint(hint, canWait);
    }

    public void RepeatHint(string hint) => coreDisplayer.RepeatHint(hint);

    public void HideHint(string hint) => coreDisplayer.HideHint(hint);

    public void HideAllHints() => coreDisplayer.HideAllHints();
}

using Ironwake.Data;
using Ironwake.Tutorial;

namespace Ironwake.UI.BattleScene;

/// <summary>Shows the player one hint at a time.</summary>
public interface IHintDisplayer
{
    void ShowHint(string hint);

    /// <summary>Shows a hint that has been shown before.</summary>
    void RepeatHint(string hint);

    /// <summary>Shows a hint that can wait until all others are closed. Whoever has learned it is spared it in later battles.</summary>
    /// <param name="key">What it is remembered by.</param>
    void ShowLesson(string key, string lesson);

    /// <summary>The player has done what this lesson says, so it closes as if it were read.</summary>
    void EndLesson(string lesson);

    /// <summary>Closes this hint, and no other that covers it.</summary>
    void HideHint(string hint);

    void HideAllHints();
}

/// <summary>Shows hints on the tutorial's panel. A new one covers those that are still open, and they come back after it.</summary>
public sealed class HintDisplayer : IHintDisplayer
{
    private readonly ExplanationPanel _explanationPanel;
    private readonly HashSet<string> _learnedBefore = [.. DataProvider.GameModel.ReadHints];
    private readonly List<string> _openHints = [];
    private readonly List<(string Key, string Text)> _openLessons = [];

    public HintDisplayer(ExplanationPanel explanationPanel)
    {
        _explanationPanel = explanationPanel;
        _explanationPanel.OkButton.Clicked += OnRead;
    }

    public void ShowHint(string hint)
    {
        _openHints.Add(hint);
        ShowLatest();
    }

    public void RepeatHint(string hint)
    {
        _openHints.Remove(hint);
        ShowHint(hint);
    }

    public void ShowLesson(string key, string lesson)
    {
        if (_learnedBefore.Contains(key))
            return;

        _openLessons.Add((key, lesson));
        ShowLatest();
    }

    public void EndLesson(string lesson)
    {
        List<string> learned = DataProvider.GameModel.ReadHints;
        foreach ((string key, string text) in _openLessons)
        {
            if (text == lesson && !learned.Contains(key))
                learned.Add(key);
        }

        HideHint(lesson);
    }

    public void HideHint(string hint)
    {
        if (_openHints.Remove(hint) || _openLessons.RemoveAll(lesson => lesson.Text == hint) > 0)
            ShowLatest();
    }

    public void HideAllHints()
    {
        _openHints.Clear();
        _openLessons.Clear();
        ShowLatest();
    }

    private void OnRead(object? sender, EventArgs e) => EndLesson(_explanationPanel.TextDisplayer.Text);

    private void ShowLatest()
    {
        string? latest = _openHints.LastOrDefault() ?? _openLessons.LastOrDefault().Text;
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

    public void ShowHint(string hint)
    {
        if (_shownHints.Add(hint))
            coreDisplayer.ShowHint(hint);
    }

    public void RepeatHint(string hint) => coreDisplayer.RepeatHint(hint);

    public void ShowLesson(string key, string lesson)
    {
        if (_shownHints.Add(lesson))
            coreDisplayer.ShowLesson(key, lesson);
    }

    public void EndLesson(string lesson) => coreDisplayer.EndLesson(lesson);

    public void HideHint(string hint) => coreDisplayer.HideHint(hint);

    public void HideAllHints() => coreDisplayer.HideAllHints();
}

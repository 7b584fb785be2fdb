using Ironwake.Tutorial.Highlighting;

namespace Ironwake.Tutorial.Steps;

/// <summary>One instruction of the tutorial. It may say something and point at something, and it completes once.</summary>
public abstract class TutorialStep(TutorialStepArgs args)
{
    private Action? _completionCallback;

    public void Start(Action completionCallback)
    {
        _completionCallback = completionCallback;
        if (args.HighlightableProvider.FindItem() is { } highlightable)
            args.Highlighter.Highlight(highlightable);
        if (args.TextToDisplay is { } text)
            args.Displayer.DisplayText(text);
        OnStarted();
    }

    /// <summary>Sees to it that <see cref="OnCompleted"/> is called, now or later.</summary>
    protected abstract void OnStarted();

    /// <summary>Starts the next step.</summary>
    protected virtual void OnCompleted()
    {
        if (args.ShouldUnhighlight)
            args.Highlighter.Unhighlight();

        (Action? callback, _completionCallback) = (_completionCallback, null);
        callback?.Invoke();
    }
}

/// <summary>What a step says and points at.</summary>
/// <param name="TextToDisplay">Nothing leaves the last words standing.</param>
/// <param name="HighlightableProvider">If it finds nothing, an earlier step's highlight stays.</param>
/// <param name="ShouldUnhighlight">False keeps the mask for the next step.</param>
public sealed record TutorialStepArgs(
    Highlighter Highlighter,
    string? TextToDisplay,
    TextDisplayer Displayer,
    IItemProvider<IHighlightable> HighlightableProvider,
    bool ShouldUnhighlight);

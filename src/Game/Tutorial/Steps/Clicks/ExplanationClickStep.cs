using Ironwake.Tutorial.Providers;
using Ironwake.UI;

namespace Ironwake.Tutorial.Steps.Clicks;

/// <summary>Waits for a click on one thing, if that is there.</summary>
public class ExplanationClickStep(TutorialStepArgs args, IItemProvider<IClickableEmitter> clickableProvider) : TutorialStep(args)
{
    private IClickableEmitter? _clickable;

    public ExplanationClickStep(TutorialStepArgs args, IClickableEmitter clickable)
        : this(args, new StaticProvider<IClickableEmitter>(clickable))
    {
    }

    protected override void OnStarted()
    {
        _clickable = clickableProvider.FindItem();
        if (_clickable is null)
            OnCompleted();
        else
            _clickable.Clicked += OnClicked;
    }

    private void OnClicked(object? sender, EventArgs e)
    {
        _clickable!.Clicked -= OnClicked;
        OnCompleted();
    }
}

using Ironwake.Tutorial.Explanation;
using Ironwake.UI;

namespace Ironwake.Tutorial.Steps.Clicks;

/// <summary>Shows one of the panel's buttons until the player has read enough.</summary>
public sealed class ExplanationDismissableStep(TutorialStepArgs args, ExplanationDismissButton dismissButton)
    : ExplanationClickStep(args, (IClickableEmitter)dismissButton)
{
    protected override void OnStarted()
    {
        base.OnStarted();
        dismissButton.Enabled = true;
    }

    protected override void OnCompleted()
    {
        dismissButton.Enabled = false;
        base.OnCompleted();
    }
}

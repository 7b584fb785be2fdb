using Ironwake.Tutorial.Explanation;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Moves the words down to the water, or back up.</summary>
public sealed class MovePanelStep(TutorialStepArgs args, ExplanationPanel panel, bool leavesTheSky) : ActionStep(args)
{
    protected override void Act() => panel.LeavesTheSky = leavesTheSky;
}

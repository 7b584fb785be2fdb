using Ironwake.UI.Panels;

namespace Ironwake.Tutorial.Steps.Waits;

/// <summary>Waits until a panel has come to rest, shown or hidden.</summary>
public sealed class SlidingPanelWaitStep(TutorialStepArgs args, SlidingPanel slidingPanel, PanelState desiredState)
    : ValueWaitStep<PanelState>(args, slidingPanel.State, desiredState);

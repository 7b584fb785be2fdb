using Ironwake.Utils.Threading;

namespace Ironwake.Tutorial.Steps.Waits;

/// <summary>Lets some time pass.</summary>
public sealed class DelayWaitStep(TutorialStepArgs args, IDeferrer deferrer, float waitTimeInS) : TutorialStep(args)
{
    protected override void OnStarted() => deferrer.Defer(OnCompleted, waitTimeInS);
}

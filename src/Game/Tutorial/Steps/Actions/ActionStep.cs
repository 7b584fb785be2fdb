namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Changes something in the battle and completes at once.</summary>
public abstract class ActionStep(TutorialStepArgs args) : TutorialStep(args)
{
    protected abstract void Act();

    protected sealed override void OnStarted()
    {
        Act();
        OnCompleted();
    }
}

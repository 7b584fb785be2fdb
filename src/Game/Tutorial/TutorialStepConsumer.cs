using Ironwake.Tutorial.Steps;

namespace Ironwake.Tutorial;

/// <summary>Runs steps one after the other. Those that end at once follow each other within one call.</summary>
public sealed class TutorialStepConsumer(IEnumerable<TutorialStep> steps)
{
    private readonly Queue<TutorialStep> _tutorialSteps = new(steps);

    public event EventHandler? Completed;

    public void StartNextTask()
    {
        if (_tutorialSteps.TryDequeue(out TutorialStep? step))
            step.Start(StartNextTask);
        else
            Completed?.Invoke(this, EventArgs.Empty);
    }
}

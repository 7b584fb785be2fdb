namespace Ironwake.AI.Tasks.States;

/// <summary>A task that has made way for a more urgent one.</summary>
internal sealed class StoppedState(ITask task, PrioritisedTask eventEmitter, InProgressState inProgressState) : BaseState(task, eventEmitter)
{
    public override BaseState Start()
    {
        Work.Resume();
        return inProgressState;
    }
}

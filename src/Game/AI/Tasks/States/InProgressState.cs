namespace Ironwake.AI.Tasks.States;

/// <summary>A task whose turn it is.</summary>
internal sealed class InProgressState(ITask task, PrioritisedTask eventEmitter) : BaseState(task, eventEmitter)
{
    private StoppedState? _stoppedState;

    public override BaseState Stop()
    {
        Work.Stop();
        return _stoppedState ??= new StoppedState(Work, EventEmitter, this);
    }
}

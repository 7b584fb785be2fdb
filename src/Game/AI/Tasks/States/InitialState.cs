namespace Ironwake.AI.Tasks.States;

/// <summary>A task that has never been started.</summary>
internal sealed class InitialState(ITask task, PrioritisedTask eventEmitter) : BaseState(task, eventEmitter)
{
    public override BaseState Start() => Work.Start() ? new InProgressState(Work, EventEmitter) : Complete();

    public override BaseState OnCompleted() => throw new InvalidOperationException("Should never complete from the InitialState :(");
}

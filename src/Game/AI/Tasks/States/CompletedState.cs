namespace Ironwake.AI.Tasks.States;

/// <summary>A task that is done. If that happened out of its turn nobody was listening, so it says so again when its turn comes.</summary>
internal sealed class CompletedState(ITask task, PrioritisedTask eventEmitter) : BaseState(task, eventEmitter)
{
    public override BaseState Start()
    {
        EventEmitter.EmitCompletedEvent();
        return this;
    }

    public override BaseState OnCompleted() => throw new InvalidOperationException("Should never complete from the CompletedState :(");
}

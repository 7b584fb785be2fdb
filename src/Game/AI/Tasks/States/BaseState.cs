namespace Ironwake.AI.Tasks.States;

/// <summary>How far a task has come. Each operation returns the state that follows.</summary>
internal abstract class BaseState(ITask task, PrioritisedTask eventEmitter)
{
    protected ITask Work { get; } = task;

    protected PrioritisedTask EventEmitter { get; } = eventEmitter;

    public virtual BaseState Start() => this;

    public virtual BaseState Stop() => this;

    public virtual BaseState OnCompleted() => Complete();

    protected BaseState Complete()
    {
        EventEmitter.EmitCompletedEvent();
        return new CompletedState(Work, EventEmitter);
    }
}

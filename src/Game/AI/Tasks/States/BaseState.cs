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

/// <summary>A task that has never been started.</summary>
internal sealed class InitialState(ITask task, PrioritisedTask eventEmitter) : BaseState(task, eventEmitter)
{
    public override BaseState Start() => Work.Start() ? new InProgressState(Work, EventEmitter) : Complete();

    public override BaseState OnCompleted() => throw new InvalidOperationException("Should never complete from the InitialState :(");
}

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

/// <summary>A task that has made way for a more urgent one.</summary>
internal sealed class StoppedState(ITask task, PrioritisedTask eventEmitter, InProgressState inProgressState) : BaseState(task, eventEmitter)
{
    public override BaseState Start() => Work.Resume() ? inProgressState : Complete();
}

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

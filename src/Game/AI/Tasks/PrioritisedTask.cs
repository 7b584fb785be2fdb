using Ironwake.AI.Tasks.States;
using Ironwake.Utils.Threading;

namespace Ironwake.AI.Tasks;

/// <summary>Gives a task its priority, and turns starts and stops into what the task needs in its state.</summary>
public sealed class PrioritisedTask : IPrioritisedTask
{
    private readonly ITask _task;
    private BaseState _currentState;

    public PrioritisedTask(TaskPriority priority, ITask task)
    {
        Priority = priority;
        _task = task;
        _currentState = new InitialState(task, this);
        _task.Completed += OnTaskCompleted;
    }

    public event EventHandler? Completed;

    public TaskPriority Priority { get; }

    public void Start() => _currentState = _currentState.Start();

    public void Stop() => _currentState = _currentState.Stop();

    public override string? ToString() => _task.ToString();

    internal void EmitCompletedEvent() => Completed?.Invoke(this, EventArgs.Empty);

    private void OnTaskCompleted(object? sender, EventArgs e)
    {
        _task.Completed -= OnTaskCompleted;
        _currentState = _currentState.OnCompleted();
    }
}

/// <summary>Passes each start and stop on after a delay. None of them cancels another.</summary>
public sealed class DeferredPrioritisedTask(IPrioritisedTask baseTask, IDeferrer deferrer, float delayInS) : IPrioritisedTask
{
    public event EventHandler? Completed
    {
        add => baseTask.Completed += value;
        remove => baseTask.Completed -= value;
    }

    public TaskPriority Priority => baseTask.Priority;

    public void Start() => deferrer.Defer(baseTask.Start, delayInS);

    public void Stop() => deferrer.Defer(baseTask.Stop, delayInS);

    public override string? ToString() => baseTask.ToString();
}

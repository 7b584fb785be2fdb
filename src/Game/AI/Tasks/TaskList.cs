using Ironwake.Utils;

namespace Ironwake.AI.Tasks;

/// <summary>What the opponent means to do. Of tasks with the same priority the oldest has its turn first.</summary>
public sealed class TaskList
{
    // The most urgent stands last.
    private readonly List<IPrioritisedTask> _tasks = [];

    public event EventHandler? HighestPriorityTaskChanged;
    public event EventHandler? IsEmptyChanged;

    public bool IsEmpty => _tasks.Count == 0;

    public IPrioritisedTask? HighestPriorityTask => _tasks.LastOrDefault();

    public void Add(IPrioritisedTask task)
    {
        bool wasEmpty = IsEmpty;
        _tasks.Insert(_tasks.Count(other => other.Priority < task.Priority), task);

        if (task == HighestPriorityTask)
            HighestPriorityTaskChanged?.Invoke(this, EventArgs.Empty);

        if (wasEmpty)
            IsEmptyChanged?.Invoke(this, EventArgs.Empty);
    }

    public void Remove(IPrioritisedTask task)
    {
        bool wasHighest = task == HighestPriorityTask;
        _tasks.Remove(task);

        if (wasHighest)
            HighestPriorityTaskChanged?.Invoke(this, EventArgs.Empty);

        if (IsEmpty)
            IsEmptyChanged?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>Always runs the most urgent task, and stops the one that it replaces.</summary>
public sealed class TaskConsumer : IManagedDisposable
{
    private readonly TaskList _tasks;

    public TaskConsumer(TaskList tasks)
    {
        _tasks = tasks;
        CurrentTask = tasks.HighestPriorityTask;
        _tasks.HighestPriorityTaskChanged += OnHighestPriorityTaskChanged;
    }

    public IPrioritisedTask? CurrentTask
    {
        get;
        private set
        {
            if (value == field)
                return;

            if (field is not null)
            {
                field.Stop();
                field.Completed -= OnCurrentTaskCompleted;
            }

            field = value;
            if (field is null)
                return;

            field.Completed += OnCurrentTaskCompleted;
            field.Start();
        }
    }

    /// <summary>No task interrupts another any more, but those in the list are still worked off.</summary>
    public void DisposeManagedState() => _tasks.HighestPriorityTaskChanged -= OnHighestPriorityTaskChanged;

    private void OnHighestPriorityTaskChanged(object? sender, EventArgs e) => CurrentTask = _tasks.HighestPriorityTask;

    private void OnCurrentTaskCompleted(object? sender, EventArgs e)
    {
        if (CurrentTask is not null)
            _tasks.Remove(CurrentTask);

        CurrentTask = _tasks.HighestPriorityTask;
    }
}

/// <summary>Work that waits its turn in a <see cref="TaskList"/>. It may be started and stopped any number of times.</summary>
public interface IPrioritisedTask
{
    TaskPriority Priority { get; }

    event EventHandler? Completed;

    void Start();

    void Stop();
}

/// <summary>The build order is low, answers and replacements are normal, and a lost drone station is high.</summary>
public enum TaskPriority
{
    Low = 0,
    Normal = 1,
    High = 2,
}

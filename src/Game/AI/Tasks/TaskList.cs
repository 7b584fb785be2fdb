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

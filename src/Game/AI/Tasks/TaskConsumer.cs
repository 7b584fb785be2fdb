using Ironwake.Utils;

namespace Ironwake.AI.Tasks;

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

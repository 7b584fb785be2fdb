namespace Ironwake.AI.Tasks;

/// <summary>Work that waits its turn in a <see cref="TaskList"/>. It may be started and stopped any number of times.</summary>
public interface IPrioritisedTask
{
    TaskPriority Priority { get; }

    event EventHandler? Completed;

    void Start();

    void Stop();
}

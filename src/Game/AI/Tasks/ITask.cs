namespace Ironwake.AI.Tasks;

/// <summary>A piece of the opponent's work.</summary>
public interface ITask
{
    event EventHandler? Completed;

    /// <returns>False if the work can't begin, which counts as its completion.</returns>
    bool Start();

    void Stop();

    void Resume();
}

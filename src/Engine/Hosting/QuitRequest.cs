namespace Ironwake.Engine;

/// <summary>Tells the game that it is to end. Listeners can ask for a little time, for example to save.</summary>
public sealed class QuitRequest
{
    private readonly List<Task> _work = [];

    internal bool IsWorkDone => _work.TrueForAll(static task => task.IsCompleted);

    /// <summary>Keeps the game open until the work is done, but not beyond <see cref="GameHost.LongestQuitDelay"/>.</summary>
    public void WaitFor(Task work) => _work.Add(work);
}

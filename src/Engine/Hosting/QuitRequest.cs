namespace Ironwake.Engine;

/// <summary>The question to the game whether it may end. Listeners can ask for a little time, for example to save.</summary>
public sealed class QuitRequest
{
    private readonly List<Task> _work = [];

    /// <summary>True when a listener wants the game to go on.</summary>
    public bool IsRefused { get; private set; }

    internal bool IsWorkDone => _work.TrueForAll(static task => task.IsCompleted);

    /// <summary>Keeps the game open until the work is done, but not beyond <see cref="GameHost.LongestQuitDelay"/>.</summary>
    public void WaitFor(Task work) => _work.Add(work);

    /// <summary>Keeps the game open. Whoever refuses asks again later.</summary>
    public void Refuse() => IsRefused = true;
}

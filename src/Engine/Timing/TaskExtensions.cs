namespace Ironwake.Engine;

/// <summary>Help for tasks that nobody awaits. The game has no "async void": it could not be observed at all.</summary>
public static class TaskExtensions
{
    /// <summary>Lets a task run on by itself; if it fails, the log says so.</summary>
    public static void Forget(this Task task, string what) => _ = LogFault(task, what);

    /// <summary>As <see cref="GameHost.EndsWithinAsync"/>, but a failure in that time is passed on.</summary>
    public static async Task<bool> SucceedsWithin(this Task task, TimeSpan limit)
    {
        if (!await GameHost.Current.EndsWithinAsync(task, limit))
            return false;

        await task;
        return true;
    }

    private static async Task LogFault(Task task, string what)
    {
        try
        {
            await task;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, what);
        }
    }
}

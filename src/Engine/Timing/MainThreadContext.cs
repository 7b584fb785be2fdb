namespace Ironwake.Engine;

/// <summary>
/// Brings the continuations of asynchronous work back to the main thread. A pump runs only what was queued before
/// it began: a loop that yields each turn must not hang the game.
/// </summary>
public sealed class MainThreadContext : SynchronizationContext
{
    private readonly Lock _gate = new();
    private List<(SendOrPostCallback Callback, object? State)> _queued = [];
    private List<(SendOrPostCallback Callback, object? State)> _running = [];

    public override void Post(SendOrPostCallback d, object? state)
    {
        lock (_gate)
            _queued.Add((d, state));
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Current == this)
        {
            d(state);
            return;
        }

        using ManualResetEventSlim done = new();
        Post(_ =>
        {
            try
            {
                d(state);
            }
            finally
            {
                done.Set();
            }
        }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Every frame does this. A test may too, to wait for another thread while the game's time stands still.</summary>
    public void Pump()
    {
        lock (_gate)
            (_queued, _running) = (_running, _queued);

        foreach ((SendOrPostCallback callback, object? state) in _running)
        {
            try
            {
                callback(state);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "Continuation");
            }
        }

        _running.Clear();
    }
}

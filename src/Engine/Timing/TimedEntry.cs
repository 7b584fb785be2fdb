namespace Ironwake.Engine;

/// <summary>Something that waits for its time.</summary>
public abstract class TimedEntry
{
    private readonly Timers _timers;
    private double _dueAt;
    private TimeBase _timeBase;
    private int _firstFrame;

    private protected TimedEntry(Timers timers) => _timers = timers;

    /// <summary>True until the entry has run to its end or was stopped.</summary>
    public bool IsPending => Place != Timers.NoPlace;

    internal int Place { get; set; } = Timers.NoPlace;

    internal abstract IDestroyable? Owner { get; }

    internal bool IsDue(Clock clock) => clock.FrameCount >= _firstFrame && clock.Seconds(_timeBase) >= _dueAt;

    internal abstract void Run();

    /// <summary>Goes to the end of the register, unless it stands there already, and waits.</summary>
    private protected void WaitFor(double seconds, TimeBase timeBase, bool mayEndInThisFrame = false)
    {
        Clock clock = _timers.Clock;
        _firstFrame = clock.FrameCount + (mayEndInThisFrame ? 0 : 1);
        _timeBase = timeBase;
        _dueAt = seconds > 0 ? clock.Seconds(timeBase) + seconds : double.MinValue;
        _timers.List(this, notBefore: timeBase == TimeBase.Game ? _dueAt : double.MinValue);
    }

    private protected void End() => _timers.Unlist(this);

    private protected void Call(Action action)
    {
        End();
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Delayed call of {Owner?.ToString() ?? "the host"}");
        }
    }
}

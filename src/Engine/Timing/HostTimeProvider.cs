namespace Ironwake.Engine;

/// <summary>
/// The time of asynchronous work. Its timers fire on the main thread, once a frame, in real time; so a task that
/// waits behaves the same in a window and in a test that runs as fast as it goes.
/// </summary>
public sealed class HostTimeProvider : TimeProvider
{
    private readonly Clock _clock;
    private readonly bool _usesMachineDate;
    private readonly Lock _gate = new();
    private readonly List<HostTimer> _timers = [];
    private readonly List<HostTimer> _due = [];

    internal HostTimeProvider(Clock clock, bool usesMachineDate)
    {
        _clock = clock;
        _usesMachineDate = usesMachineDate;
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => (long)(_clock.Seconds(TimeBase.Real) * TimeSpan.TicksPerSecond);

    /// <summary>Frames don't tell how long the machine has slept, so its own clock has to tell the date.</summary>
    public override DateTimeOffset GetUtcNow() =>
        _usesMachineDate ? DateTimeOffset.UtcNow : DateTimeOffset.UnixEpoch + TimeSpan.FromSeconds(_clock.Seconds(TimeBase.Real));

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        HostTimer timer = new(this, callback, state);
        timer.Change(dueTime, period);
        lock (_gate)
            _timers.Add(timer);
        return timer;
    }

    internal void FireDue()
    {
        long now = GetTimestamp();
        lock (_gate)
        {
            foreach (HostTimer timer in _timers)
            {
                if (timer.IsDue(now))
                    _due.Add(timer);
            }
        }

        foreach (HostTimer timer in _due)
            timer.Fire(now);
        _due.Clear();
    }

    private void Remove(HostTimer timer)
    {
        lock (_gate)
            _timers.Remove(timer);
    }

    private sealed class HostTimer(HostTimeProvider provider, TimerCallback callback, object? state) : ITimer
    {
        private long _dueAt = long.MaxValue;
        private long _period;

        public bool IsDue(long now) => now >= _dueAt;

        public void Fire(long now)
        {
            // One that fired earlier in this frame may have changed or ended this one.
            if (!IsDue(now))
                return;
            _dueAt = _period > 0 ? now + _period : long.MaxValue;
            try
            {
                callback(state);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "Timer");
            }
        }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            _dueAt = dueTime < TimeSpan.Zero ? long.MaxValue : provider.GetTimestamp() + dueTime.Ticks;
            _period = Math.Max(0, period.Ticks);
            return true;
        }

        public void Dispose()
        {
            _dueAt = long.MaxValue;
            provider.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}

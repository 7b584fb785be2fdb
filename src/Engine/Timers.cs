namespace Ironwake.Engine;

/// <summary>Something that waits for its time. The register looks at each entry once a frame.</summary>
public abstract class TimedEntry
{
    private double _dueAt;
    private TimeBase _timeBase;
    private int _frame;

    /// <summary>True until the entry has run to its end or was stopped.</summary>
    public bool IsPending { get; private protected set; } = true;

    internal abstract IDestroyable? Owner { get; }

    internal bool IsDue(Clock clock) => clock.FrameCount > _frame && Now(clock, _timeBase) >= _dueAt;

    internal abstract void Run(Clock clock);

    private protected void WaitFor(Clock clock, float seconds, TimeBase timeBase)
    {
        _frame = clock.FrameCount;
        _timeBase = timeBase;
        _dueAt = seconds > 0 ? Now(clock, timeBase) + seconds : double.MinValue;
    }

    private static double Now(Clock clock, TimeBase timeBase) =>
        timeBase == TimeBase.Game ? clock.GameSeconds : clock.RealSeconds;
}

/// <summary>A resumable sequence of steps on a component.</summary>
public sealed class Routine : TimedEntry
{
    private readonly Stack<IEnumerator<Wait>> _running = new();

    internal Routine(SceneComponent component, IEnumerator<Wait> steps)
    {
        Component = component;
        _running.Push(steps);
    }

    internal SceneComponent Component { get; }

    internal override IDestroyable Owner => Component;

    public void Stop() => IsPending = false;

    internal override void Run(Clock clock)
    {
        while (IsPending)
        {
            if (!MoveNext(out Wait wait))
            {
                if (_running.Count == 0)
                {
                    IsPending = false;
                    return;
                }

                continue;
            }

            if (wait.Inner is { } inner)
            {
                _running.Push(inner);
                continue;
            }

            WaitFor(clock, wait.Duration, wait.TimeBase);
            return;
        }
    }

    private bool MoveNext(out Wait wait)
    {
        IEnumerator<Wait> steps = _running.Peek();
        try
        {
            if (steps.MoveNext())
            {
                wait = steps.Current;
                return true;
            }

            _running.Pop();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{Component}, routine {steps.GetType().Name}");
            IsPending = false;
        }

        wait = default;
        return false;
    }
}

/// <summary>An action that runs once, later, unless it is cancelled or its owner is destroyed before.</summary>
public sealed class DelayedCall : TimedEntry
{
    private readonly Action _action;

    internal DelayedCall(IDestroyable? owner, Action action, Clock clock, float seconds, TimeBase timeBase)
    {
        Owner = owner;
        _action = action;
        WaitFor(clock, seconds, timeBase);
    }

    internal override IDestroyable? Owner { get; }

    public void Cancel() => IsPending = false;

    internal override void Run(Clock clock)
    {
        IsPending = false;
        try
        {
            _action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Delayed call of {Owner?.ToString() ?? "the host"}");
        }
    }
}

/// <summary>All timed routines and delayed calls, in the order in which they were started.</summary>
public sealed class Timers
{
    private readonly Clock _clock;
    private readonly List<TimedEntry> _entries = [];

    // The routines once more: they are few among the entries, and every deactivation has to go through them.
    private readonly List<Routine> _routines = [];

    internal Timers(Clock clock) => _clock = clock;

    /// <summary>Calls <paramref name="action"/> later. Without an owner only <see cref="DelayedCall.Cancel"/> ends it.</summary>
    public DelayedCall CallAfter(IDestroyable? owner, float seconds, Action action, TimeBase timeBase = TimeBase.Game)
    {
        DelayedCall call = new(owner, action, _clock, seconds, timeBase);
        _entries.Add(call);
        return call;
    }

    internal Routine StartRoutine(SceneComponent component, IEnumerator<Wait> steps)
    {
        Routine routine = new(component, steps);
        if (!component.SceneObject.IsActiveInHierarchy)
        {
            Log.Error($"{component} can't start a routine: its object is inactive.");
            routine.Stop();
            return routine;
        }

        // Listed first: its first part may already stop it or deactivate its object.
        _entries.Add(routine);
        _routines.Add(routine);
        routine.Run(_clock);
        return routine;
    }

    internal void StopRoutines(SceneComponent component)
    {
        foreach (Routine routine in _routines)
        {
            if (routine.Component == component)
                routine.Stop();
        }
    }

    /// <summary>Ends the routines of all objects that are no longer active.</summary>
    internal void StopInactiveRoutines()
    {
        foreach (Routine routine in _routines)
        {
            if (routine.IsPending && !routine.Component.SceneObject.IsActiveInHierarchy)
                routine.Stop();
        }
    }

    /// <summary>Runs what is due. Entries added meanwhile wait for the next frame.</summary>
    internal void RunDue()
    {
        int count = _entries.Count;
        for (int i = 0; i < count; i++)
        {
            TimedEntry entry = _entries[i];
            if (entry.IsPending && entry.IsDue(_clock) && entry.Owner is not { IsGone: true })
                entry.Run(_clock);
        }

        _entries.RemoveAll(IsOver);
        _routines.RemoveAll(IsOver);
    }

    private static bool IsOver(TimedEntry entry) => !entry.IsPending || entry.Owner is { IsGone: true };
}

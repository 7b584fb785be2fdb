using System.Runtime.InteropServices;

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

/// <summary>A resumable sequence of steps on a component.</summary>
public sealed class Routine : TimedEntry
{
    private readonly Stack<IEnumerator<Wait>> _running = new();

    internal Routine(Timers timers, SceneComponent component, IEnumerator<Wait> steps) : base(timers)
    {
        Component = component;
        _running.Push(steps);
    }

    internal SceneComponent Component { get; }

    internal override IDestroyable Owner => Component;

    public void Stop() => End();

    // Listed first: its first part may already stop it or deactivate its object.
    internal void Start()
    {
        WaitFor(0, TimeBase.Game);
        Run();
    }

    internal override void Run()
    {
        while (IsPending)
        {
            if (!MoveNext(out Wait wait))
            {
                if (_running.Count == 0)
                    End();
            }
            else if (wait.Inner is { } inner)
            {
                _running.Push(inner);
            }
            else if (IsPending)
            {
                WaitFor(wait.Duration, wait.TimeBase);
                return;
            }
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
            End();
        }

        wait = default;
        return false;
    }
}

/// <summary>An action that runs once, later, unless it is cancelled or its owner is destroyed before.</summary>
public sealed class DelayedCall : TimedEntry
{
    private readonly Action _action;

    internal DelayedCall(Timers timers, IDestroyable? owner, Action action, float seconds, TimeBase timeBase) : base(timers)
    {
        Owner = owner;
        _action = action;
        WaitFor(seconds, timeBase);
    }

    internal override IDestroyable? Owner { get; }

    public void Cancel() => End();

    internal override void Run() => Call(_action);
}

/// <summary>A delayed call that is set again and again, without garbage. Its owner cancels it when it goes.</summary>
internal sealed class Alarm(Timers timers, Action ring) : TimedEntry(timers)
{
    internal override IDestroyable? Owner => null;

    /// <summary>Takes the place of the time that was set before.</summary>
    public void Set(double seconds, TimeBase timeBase) => WaitFor(seconds, timeBase, mayEndInThisFrame: true);

    public void Cancel() => End();

    internal override void Run() => Call(ring);
}

/// <summary>All timed routines and delayed calls, in the order in which they were started.</summary>
public sealed class Timers
{
    internal const int NoPlace = -1;

    private const int FramesBetweenTidyings = 60;

    private readonly List<TimedEntry?> _entries = [];

    // For each entry, the game time before which it needn't be looked at.
    private readonly List<double> _notBefore = [];

    internal Timers(Clock clock) => Clock = clock;

    internal Clock Clock { get; }

    /// <summary>Calls <paramref name="action"/> later. Without an owner only <see cref="DelayedCall.Cancel"/> ends it.</summary>
    public DelayedCall CallAfter(IDestroyable? owner, float seconds, Action action, TimeBase timeBase = TimeBase.Game) =>
        new(this, owner, action, seconds, timeBase);

    internal Routine StartRoutine(SceneComponent component, IEnumerator<Wait> steps)
    {
        Routine routine = new(this, component, steps);
        if (!component.SceneObject.IsActiveInHierarchy)
        {
            Log.Error($"{component} can't start a routine: its object is inactive.");
            return routine;
        }

        component.SceneObject.HasHadRoutines = true;
        routine.Start();
        return routine;
    }

    /// <param name="carrier">A component, or an object with all its components.</param>
    internal void StopRoutines(IDestroyable carrier)
    {
        for (int i = 0; i < _entries.Count; i++)
        {
            if (_entries[i] is Routine routine && (routine.Component == carrier || routine.Component.SceneObject == carrier))
                routine.Stop();
        }
    }

    internal void List(TimedEntry entry, double notBefore)
    {
        if (entry.IsPending)
        {
            _notBefore[entry.Place] = notBefore;
            return;
        }

        entry.Place = _entries.Count;
        _entries.Add(entry);
        _notBefore.Add(notBefore);
    }

    internal void Unlist(TimedEntry entry)
    {
        if (!entry.IsPending)
            return;
        _entries[entry.Place] = null;
        _notBefore[entry.Place] = double.PositiveInfinity;
        entry.Place = NoPlace;
    }

    /// <summary>Runs what is due. Entries added meanwhile wait for the next frame.</summary>
    internal void RunDue()
    {
        double now = Clock.Seconds(TimeBase.Game);
        int count = _entries.Count;
        for (int i = 0; i < count; i++)
        {
            if (_notBefore[i] <= now && _entries[i] is { Owner: not { IsGone: true } } entry && entry.IsDue(Clock))
                entry.Run();
        }

        if (Clock.FrameCount % FramesBetweenTidyings == 0)
            Tidy();
    }

    /// <summary>Closes the holes, and lets go of entries whose owner is gone.</summary>
    private void Tidy()
    {
        int count = 0;
        for (int i = 0; i < _entries.Count; i++)
        {
            if (_entries[i] is not { } entry)
                continue;

            entry.Place = entry.Owner is { IsGone: true } ? NoPlace : count;
            if (entry.IsPending)
                (_entries[count], _notBefore[count++]) = (entry, _notBefore[i]);
        }

        CollectionsMarshal.SetCount(_entries, count);
        CollectionsMarshal.SetCount(_notBefore, count);
    }
}

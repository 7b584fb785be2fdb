using System.Runtime.InteropServices;

namespace Ironwake.Engine;

/// <summary>All timed routines, delayed calls and alarms, in the order in which they were started.</summary>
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

namespace Ironwake.Engine;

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

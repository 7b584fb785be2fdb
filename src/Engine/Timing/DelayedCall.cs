namespace Ironwake.Engine;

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

namespace Ironwake.Engine;

/// <summary>A delayed call that is set again and again, without garbage. Its owner cancels it when it goes.</summary>
internal sealed class Alarm(Timers timers, Action ring) : TimedEntry(timers)
{
    internal override IDestroyable? Owner => null;

    /// <summary>Takes the place of the time that was set before.</summary>
    public void Set(double seconds, TimeBase timeBase) => WaitFor(seconds, timeBase, mayEndInThisFrame: true);

    public void Cancel() => End();

    internal override void Run() => Call(ring);
}

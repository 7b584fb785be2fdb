using Ironwake.Utils.Threading;

namespace Ironwake.Utils.Timers;

/// <summary>Runs the last call of a burst, once no other has followed for the debounce time.</summary>
public sealed class DeferredDebouncer(IDeferrer deferrer, float debounceTimeInS) : IDebouncer
{
    private int _lastCall;

    public void Debounce(Action action)
    {
        // Counting calls, not comparing times: a difference of two rounded times can fall short of the delay, and
        // then the last call would be lost.
        int call = ++_lastCall;
        deferrer.Defer(
            () =>
            {
                if (call == _lastCall)
                    action();
            },
            debounceTimeInS);
    }
}

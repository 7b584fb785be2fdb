using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils;

/// <summary>Runs the first call and drops those that follow within the debounce time of it.</summary>
public sealed class Debouncer(ITimeSinceGameStartProvider time, float debounceTimeInS) : IDebouncer
{
    private float _lastChangeTimestamp = float.MinValue;

    public void Debounce(Action action)
    {
        if (time.TimeSinceGameStartInS - _lastChangeTimestamp < debounceTimeInS)
            return;

        action();
        _lastChangeTimestamp = time.TimeSinceGameStartInS;
    }
}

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

/// <summary>Lets one of a burst of calls through.</summary>
public interface IDebouncer
{
    void Debounce(Action action);
}

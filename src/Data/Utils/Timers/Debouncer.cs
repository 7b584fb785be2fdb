using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.Timers;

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

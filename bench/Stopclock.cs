using System.Diagnostics;

namespace Ironwake.Bench;

/// <summary>Times an action that is repeated.</summary>
internal static class Stopclock
{
    /// <summary>The usual time of one call in milliseconds: the median, which other programs disturb least.</summary>
    public static double MedianInMs(int calls, Action action, Action? beforeEach = null)
    {
        double[] times = new double[calls];
        for (int i = 0; i < calls; i++)
        {
            beforeEach?.Invoke();
            long start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(times);
        return times[calls / 2];
    }
}

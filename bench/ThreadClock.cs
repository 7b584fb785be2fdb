using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ironwake.Bench;

/// <summary>The time that the calling thread has spent on a processor. Only Linux is asked; elsewhere it is real time.</summary>
internal static class ThreadClock
{
    private const int ThreadProcessorTime = 3;

    public static double NowInMs
    {
        get
        {
            if (!OperatingSystem.IsLinux() || ReadClock(ThreadProcessorTime, out Reading now) != 0)
                return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
            return now.Seconds * 1e3 + now.Nanoseconds / 1e6;
        }
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, out Reading reading);

    private readonly record struct Reading(nint Seconds, nint Nanoseconds);
}

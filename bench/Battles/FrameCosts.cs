using System.Diagnostics;
using Ironwake.Engine;

namespace Ironwake.Bench.Battles;

/// <summary>
/// What a stretch of battle took: the main thread's processor time, collections of garbage that it ran included, and the
/// memory that it asked for. Single frames are timed by the wall clock: asking for the processor time is a call to the
/// system, and two of those in each frame would slow a quick battle by a sixth.
/// </summary>
internal sealed record FrameCosts
{
    private const int FramesPerS = 60;
    private const int Stretches = 5;
    private const int StretchInS = 6;

    public double MeanInMs { get; private init; }

    /// <summary>One frame in a hundred takes longer.</summary>
    public double SlowInMs { get; private init; }

    public double LongestInMs { get; private init; }

    public double TimesRealTime => ToTimesRealTime(MeanInMs);

    /// <summary>Over all that was measured, and not only its quickest stretch.</summary>
    public double OverallTimesRealTime { get; private init; }

    public double BytesPerFrame { get; private init; }

    /// <summary>The mean of a count in each second.</summary>
    public double ProjectilesInTheAir { get; private init; }

    /// <summary>
    /// The times of the quickest of several stretches: other programs slow a thread down by way of the caches that they
    /// share. The counts are the mean of all, so that they don't depend on which one that was.
    /// </summary>
    public static FrameCosts MeasureBest(RunningBattle battle, Action frame)
    {
        FrameCosts[] stretches = [.. Enumerable.Range(0, Stretches).Select(_ => Measure(battle, StretchInS, frame))];
        return stretches.MinBy(stretch => stretch.MeanInMs)! with
        {
            OverallTimesRealTime = ToTimesRealTime(stretches.Average(stretch => stretch.MeanInMs)),
            BytesPerFrame = stretches.Average(stretch => stretch.BytesPerFrame),
            ProjectilesInTheAir = stretches.Average(stretch => stretch.ProjectilesInTheAir),
        };
    }

    public static FrameCosts Measure(RunningBattle battle, int seconds, Action frame)
    {
        double[] timesInMs = new double[seconds * FramesPerS];
        double allInMs = 0;
        long bytes = 0;
        double projectiles = 0;
        for (int second = 0; second < seconds; second++)
        {
            bytes -= GC.GetAllocatedBytesForCurrentThread();
            allInMs -= ThreadClock.NowInMs;
            TimeEach(frame, timesInMs.AsSpan(second * FramesPerS, FramesPerS));
            allInMs += ThreadClock.NowInMs;
            bytes += GC.GetAllocatedBytesForCurrentThread();
            projectiles += battle.ProjectilesInTheAir;
        }

        Array.Sort(timesInMs);
        return new FrameCosts
        {
            MeanInMs = allInMs / timesInMs.Length,
            SlowInMs = timesInMs[timesInMs.Length * 99 / 100],
            LongestInMs = timesInMs[^1],
            OverallTimesRealTime = ToTimesRealTime(allInMs / timesInMs.Length),
            BytesPerFrame = (double)bytes / timesInMs.Length,
            ProjectilesInTheAir = projectiles / seconds,
        };
    }

    private static void TimeEach(Action frame, Span<double> timesInMs)
    {
        foreach (ref double timeInMs in timesInMs)
        {
            long start = Stopwatch.GetTimestamp();
            frame();
            timeInMs = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    private static double ToTimesRealTime(double frameInMs) => Clock.FrameLength * 1000 / frameInMs;
}

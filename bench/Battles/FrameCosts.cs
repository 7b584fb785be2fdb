using Ironwake.Engine;

namespace Ironwake.Bench.Battles;

/// <summary>
/// What each frame of a stretch of battle took: the main thread's processor time, collections of garbage that it ran
/// included, and the memory that it asked for.
/// </summary>
internal sealed class FrameCosts
{
    private const int FramesPerS = 60;
    private const int Stretches = 5;
    private const int StretchInS = 6;

    private readonly double[] _sortedTimesInMs;

    private FrameCosts(double[] timesInMs) => _sortedTimesInMs = [.. timesInMs.Order()];

    public double MeanInMs => _sortedTimesInMs.Average();

    /// <summary>One frame in a hundred takes longer.</summary>
    public double SlowInMs => _sortedTimesInMs[_sortedTimesInMs.Length * 99 / 100];

    public double LongestInMs => _sortedTimesInMs[^1];

    public double TimesRealTime => Clock.FrameLength * 1000 / MeanInMs;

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
        return new FrameCosts(stretches.MinBy(stretch => stretch.MeanInMs)!._sortedTimesInMs)
        {
            BytesPerFrame = stretches.Average(stretch => stretch.BytesPerFrame),
            ProjectilesInTheAir = stretches.Average(stretch => stretch.ProjectilesInTheAir),
        };
    }

    public static FrameCosts Measure(RunningBattle battle, int seconds, Action frame)
    {
        double[] times = new double[seconds * FramesPerS];
        long bytes = 0;
        double projectiles = 0;
        for (int i = 0; i < times.Length; i++)
        {
            bytes -= GC.GetAllocatedBytesForCurrentThread();
            double start = ThreadClock.NowInMs;
            frame();
            times[i] = ThreadClock.NowInMs - start;
            bytes += GC.GetAllocatedBytesForCurrentThread();
            if (i % FramesPerS == 0)
                projectiles += battle.ProjectilesInTheAir;
        }

        return new FrameCosts(times) { BytesPerFrame = (double)bytes / times.Length, ProjectilesInTheAir = projectiles / seconds };
    }
}

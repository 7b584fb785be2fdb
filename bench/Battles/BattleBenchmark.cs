using Ironwake.Engine;

namespace Ironwake.Bench.Battles;

/// <summary>
/// The first battle against a player who does nothing. Run by itself, it pays for every first use of code and
/// pictures, without the help of the other threads that the game has.
/// </summary>
internal sealed class BattleBenchmark : IBenchmark
{
    private const int MeasuredInS = 120;
    private const float LongestBattleInS = 900;

    public string Name => "battle";

    public void Run(Table table)
    {
        MeasureBeginning(table);
        MeasureWhole(table);
    }

    private static void MeasureWhole(Table table)
    {
        using RunningBattle battle = new(isDrawn: false, hasOpponent: true);
        Clock clock = GameHost.Current.Clock;
        (float startInS, double startInMs) = (clock.RealTime, ThreadClock.NowInMs);
        while (!battle.God.CompletionHandler.IsCompleted)
        {
            if (clock.RealTime > LongestBattleInS)
                throw new InvalidOperationException("The battle doesn't come to an end.");
            battle.Advance();
        }

        double inRealTimeInMs = (clock.RealTime - startInS) * 1000;
        double speed = inRealTimeInMs / (ThreadClock.NowInMs - startInMs);
        table.Add("the whole first battle without a window", speed, "times real time");
        table.Add("  a frame of it, the opponent's thinking included", Clock.FrameLength * 1000 / speed, "ms");
    }

    private static void MeasureBeginning(Table table)
    {
        double start = ThreadClock.NowInMs;
        using RunningBattle battle = new(isDrawn: true, hasOpponent: true);
        table.Add("setting up the first battle", ThreadClock.NowInMs - start, "ms");

        start = ThreadClock.NowInMs;
        battle.God.CameraComponents.CameraFocuser.FocusOnOverview();
        battle.BuildFrame();
        table.Add("  its first draw list", ThreadClock.NowInMs - start, "ms");

        FrameCosts costs = FrameCosts.Measure(battle, MeasuredInS, () =>
        {
            battle.Advance();
            battle.BuildFrame();
        });
        table.Add($"  a frame of its first {MeasuredInS} s, with draw list", costs.MeanInMs, "ms");
        table.Add("  the longest of them", costs.LongestInMs, "ms");
        table.Add("  garbage", costs.BytesPerFrame, "bytes a frame");
    }
}

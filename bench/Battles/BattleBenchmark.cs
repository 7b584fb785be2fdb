namespace Ironwake.Bench.Battles;

/// <summary>
/// The first battle against a player who does nothing, each frame with its draw list. Run by itself, it pays for every
/// first use of code and pictures as the game does.
/// </summary>
internal sealed class BattleBenchmark : IBenchmark
{
    private const int MeasuredInS = 180;

    public string Name => "battle";

    public void Run(Table table)
    {
        double start = ThreadClock.NowInMs;
        using RunningBattle battle = new();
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

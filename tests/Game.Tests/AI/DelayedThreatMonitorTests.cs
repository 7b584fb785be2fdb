using Ironwake.AI.ThreatMonitors;
using Ironwake.Utils.PlatformAbstractions.Time;
using NSubstitute;

namespace Ironwake.Tests.AI;

public sealed class DelayedThreatMonitorTests
{
    [Fact]
    public void OnlyALevelThatHasStoodForTheWholeDelayIsBelieved()
    {
        SteppedDeferrer deferrer = new();
        ITime time = Substitute.For<ITime>();
        time.TimeSinceGameStartInS.Returns(_ => deferrer.NowInS);
        SetThreat core = new();
        DelayedThreatMonitor monitor = new(core, time, deferrer);
        List<(float, ThreatLevel)> seen = [];
        monitor.ThreatLevelChanged += (_, _) => seen.Add((deferrer.NowInS, monitor.CurrentThreatLevel));

        (ThreatLevel, float)[] changes =
            [(ThreatLevel.High, 1), (ThreatLevel.Low, 1), (ThreatLevel.High, 6), (ThreatLevel.None, 4), (ThreatLevel.High, 9)];
        foreach ((ThreatLevel level, float seconds) in changes)
        {
            core.Set(level);
            deferrer.Pass(seconds);
        }

        Assert.Equal([(7, ThreatLevel.High)], seen);
    }

    private sealed class SetThreat : BaseThreatMonitor
    {
        public void Set(ThreatLevel level) => CurrentThreatLevel = level;
    }
}

using Ironwake.Engine;
using Ironwake.Engine.Tests;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.Tests.Utils;

public sealed class DelayTests : HostFixture
{
    private readonly SceneObject _scene;
    private readonly List<string> _ran = [];

    public DelayTests() => _scene = Host.Scenes.Active.Create("Deferrers");

    [Fact]
    public void EachDeferrerCountsItsOwnTime()
    {
        TimeScaleDeferrer game = _scene.AddComponent<TimeScaleDeferrer>();
        RealTimeDeferrer real = _scene.AddComponent<RealTimeDeferrer>();
        TimeIW.Instance.TimeScale = 0;
        game.Defer(() => _ran.Add("game"), 0.5f);
        real.Defer(() => _ran.Add("real"), 0.5f);
        game.Defer(() => _ran.Add("at once"), 0);
        Assert.Empty(_ran);

        Advance(31);
        Assert.Equal(["at once", "real"], _ran);

        TimeIW.Instance.TimeScale = 2;
        Advance(16);
        Assert.Equal(["at once", "real", "game"], _ran);
    }

    [Fact]
    public void ADebouncerLetsTheFirstCallThrough()
    {
        Debouncer debouncer = new(TimeIW.Instance.TimeSinceGameStartProvider, 0.5f);
        foreach (string call in new[] { "0.0", "0.3", "0.6", "0.9" })
        {
            debouncer.Debounce(() => _ran.Add(call));
            Advance(18);
        }

        Assert.Equal(["0.0", "0.6"], _ran);
    }

    [Fact]
    public void ADeferredDebouncerRunsTheLastCallOfABurst()
    {
        // Wherever in the run the burst begins, rounding must not lose its last call.
        DeferredDebouncer debouncer = new(_scene.AddComponent<TimeScaleDeferrer>(), 0.25f);
        for (int burst = 0; burst < 50; burst++)
        {
            debouncer.Debounce(() => _ran.Add("first"));
            Advance(7);
            debouncer.Debounce(() => _ran.Add("last"));
            Advance(16);
        }

        Assert.Equal(Enumerable.Repeat("last", 50), _ran);
    }
}

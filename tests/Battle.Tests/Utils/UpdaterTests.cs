using Ironwake.Engine;
using Ironwake.Engine.Tests;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Tests.Utils;

public sealed class UpdaterTests : HostFixture
{
    private readonly UpdaterProvider _provider;

    public UpdaterTests()
    {
        SceneObject updaters = Host.Scenes.Active.Create("Updaters");
        _provider = UpdaterProvider.AddTo(updaters);
        _provider.Initialise();
    }

    // A second has 60 frames and 50 steps. Single precision makes five steps fall just short of 0.1 s.
    [Theory]
    [InlineData(1, 60, 50, 8, 0.12f, 4, 0.22f)]
    [InlineData(2, 60, 50, 16, 0.12f, 8, 0.24f)]
    [InlineData(0, 60, 0, 0, 0, 0, 0)]
    public void EachTickHasItsRhythm(
        float timeScale, int frames, int steps, int slow, float slowLength, int verySlow, float verySlowLength)
    {
        TimeIW.Instance.TimeScale = timeScale;
        TickCounter perFrame = new(_provider.PerFrameUpdater);
        TickCounter physics = new(_provider.PhysicsUpdater);
        TickCounter slowTicks = new(_provider.SlowUpdater);
        TickCounter verySlowTicks = new(_provider.VerySlowUpdater);

        Advance(60);

        Assert.Equal((frames, steps, slow, verySlow), (perFrame.Ticks, physics.Ticks, slowTicks.Ticks, verySlowTicks.Ticks));
        Assert.Equal(slowLength, slowTicks.LastLength, 0.0001);
        Assert.Equal(verySlowLength, verySlowTicks.LastLength, 0.0001);
    }

    [Fact]
    public void TheSwitchableTickRestsWhileItIsOff()
    {
        TickCounter counter = new(_provider.SwitchableUpdater);
        _provider.SwitchableUpdater.Enabled = false;
        Advance(3);
        Assert.Equal(0, counter.Ticks);

        _provider.SwitchableUpdater.Enabled = true;
        Advance(2);
        Assert.Equal(2, counter.Ticks);
    }

    private sealed class TickCounter
    {
        public TickCounter(IUpdater updater) => updater.Updated += (_, _) =>
        {
            Ticks++;
            LastLength = updater.DeltaTime;
        };

        public int Ticks { get; private set; }

        public float LastLength { get; private set; }
    }
}

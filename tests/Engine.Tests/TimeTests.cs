namespace Ironwake.Engine.Tests;

public sealed class TimeTests : HostFixture
{
    private static readonly TimeScaleReason Menu = new("menu", 10);

    [Theory]
    [InlineData(1, 50, 0.02f)]
    [InlineData(2, 50, 0.04f)]
    [InlineData(0, 0, 0)]
    public void ThereAreFiftyStepsASecondWhateverTheSpeed(float scale, int steps, float length)
    {
        StepCounter counter = Host.Scenes.Active.Create("Counter").AddComponent<StepCounter>();
        Host.Clock.TimeScale.Set(TimeScale.Game, scale);

        Advance(60);

        Assert.Equal(steps, counter.Steps);
        Assert.Equal(length, counter.LastLength);
        Assert.Equal(scale, Host.Clock.Time, 0.001);
        Assert.Equal(1, Host.Clock.RealTime, 0.001);
    }

    [Fact]
    public void TheStrongestReasonSetsTheSpeed()
    {
        TimeScale scale = Host.Clock.TimeScale;
        scale.Set(TimeScale.Game, 2);
        scale.Set(Menu, 0);
        scale.Set(TimeScale.Game, float.NaN);
        Assert.Equal(0, scale.Value);
        Assert.Single(Errors);

        scale.Set(TimeScale.Game, 2);
        scale.Release(Menu);
        Assert.Equal(2, scale.Value);
    }

    [Fact]
    public void TheMachinesDateDoesNotGoByTheFrames()
    {
        Host.Dispose();
        using GameHost host = new(new HostOptions { UsesMachineDate = true });
        host.Clock.SkipRealTime(3600);

        Assert.Equal(DateTimeOffset.UtcNow, host.TimeProvider.GetUtcNow(), TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void ARoutineRunsItsFirstPartAtOnceAndEndsWithItsObject()
    {
        StepCounter component = Host.Scenes.Active.Create("Counter").AddComponent<StepCounter>();
        List<string> parts = [];
        component.StartRoutine(Parts(parts));
        component.CallAfter(0.5f, () => parts.Add("delayed"));
        Assert.Equal(["one"], parts);

        Host.Advance();
        Assert.Equal(["one", "inner"], parts);
        Advance(7);
        Assert.Equal(["one", "inner", "two"], parts);

        component.SceneObject.IsActive = false;
        component.SceneObject.IsActive = true;
        Advance(60);
        Assert.Equal(["one", "inner", "two", "delayed"], parts);
    }

    [Fact]
    public void ARoutineThatHidesItsObjectInItsFirstPartEndsThere()
    {
        StepCounter component = Host.Scenes.Active.Create("Counter").AddComponent<StepCounter>();

        Assert.False(component.StartRoutine(Hide()).IsPending);

        IEnumerator<Wait> Hide()
        {
            component.SceneObject.IsActive = false;
            yield return Wait.NextFrame;
        }
    }

    [Fact]
    public void AnActionDelayedByNothingRunsOnALaterFrameAndNotForTheDead()
    {
        StepCounter component = Host.Scenes.Active.Create("Counter").AddComponent<StepCounter>();
        int calls = 0;
        component.CallAfter(0, () => calls++);
        Assert.Equal(0, calls);
        Host.Advance();
        Assert.Equal(1, calls);

        component.CallAfter(0, () => calls++);
        component.SceneObject.Destroy();
        Advance(2);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void LongWaitsKeepTheirOrderAndCanBeCancelledAfterManyOthersHaveEnded()
    {
        List<int> called = [];
        DelayedCall[] calls = [.. Enumerable.Range(0, 8).Select(i => Host.Timers.CallAfter(null, i % 2 * 3, () => called.Add(i)))];

        Advance(150);
        calls[3].Cancel();
        calls[0].Cancel();
        Advance(60);

        Assert.Equal([0, 2, 4, 6, 1, 5, 7], called);
    }

    [Fact]
    public void ALoopThatYieldsDoesNotHangTheFrame()
    {
        TakeMainThread();
        int turns = 0;
        YieldForEver().Forget("loop");
        Advance(3);
        Assert.Equal(4, turns);

        async Task YieldForEver()
        {
            while (true)
            {
                turns++;
                await Task.Yield();
            }
        }
    }

    [Fact]
    public void TaskDelaysCountRealTimeWhilePausedAndFaultsAreLogged()
    {
        TakeMainThread();
        Host.Clock.TimeScale.Set(Menu, 0);
        FailLater().Forget("saving");
        Advance(29);
        Assert.Empty(Errors);
        Advance(3);
        Assert.Contains(Errors, line => line.Text.Contains("disk full"));

        async Task FailLater()
        {
            await Host.Delay(TimeSpan.FromSeconds(0.5));
            throw new IOException("disk full");
        }
    }

    [Fact]
    public void AQuitIsHeldBackForTwoSecondsAtMost()
    {
        TaskCompletionSource never = new();
        Host.QuitRequested += request => request.WaitFor(never.Task);
        Host.RequestQuit();
        Advance(110);
        Assert.False(Host.HasQuit);
        Advance(12);
        Assert.True(Host.HasQuit);
    }

    private static IEnumerator<Wait> Parts(List<string> parts)
    {
        parts.Add("one");
        yield return Wait.NextFrame;
        yield return Wait.For(Inner(parts));
        parts.Add("two");
        yield return Wait.Seconds(0.1f);
        parts.Add("three");
    }

    private static IEnumerator<Wait> Inner(List<string> parts)
    {
        parts.Add("inner");
        yield return Wait.RealSeconds(0.1f);
    }

    private sealed class StepCounter : SceneComponent
    {
        public int Steps { get; private set; }

        public float LastLength { get; private set; }

        protected internal override void OnStep()
        {
            Steps++;
            LastLength = GameHost.Current.Clock.DeltaTime;
        }
    }
}

using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using NSubstitute;

namespace Ironwake.Tests.Buildables.Turrets;

public sealed class FiringDecisionTests
{
    private readonly IBarrelController _barrel = Substitute.For<IBarrelController>();
    private readonly BurstFireTurretStats _stats =
        new(new BurstFireTurretSettings { FireRatePerS = 0.5f, BurstFireRatePerS = 10, BurstSize = 4 });

    [Theory]
    [InlineData(0, true)]
    [InlineData(14, true)]
    [InlineData(346, true)]
    [InlineData(16, false)]
    public void AShotThatWouldStrayTooFarWaits(float fireAngle, bool isFired)
    {
        IAccuracyAdjuster adjuster = Substitute.For<IAccuracyAdjuster>();
        adjuster.FindAngleInDegrees(default, default, default, default).ReturnsForAnyArgs(fireAngle);
        _barrel.TurretStats.Returns(new TurretStats(new TurretSettings()));
        FireIntervalManager intervals = FireIntervalManager.ForShots(_barrel.TurretStats);
        BarrelFiringHelper helper = new(_barrel, adjuster, intervals, new BarrelFirer(_barrel));

        Assert.Equal(isFired, helper.TryFire(Aim(0)));

        _barrel.Received(isFired ? 1 : 0).Fire(fireAngle);
        Assert.Equal(!isFired, intervals.ShouldFire);
    }

    // After one shot of four, three quarters of the reload of 2 s are spared by three quarters: 0.875 s remain.
    [Theory]
    [InlineData(15f, true, 0.1f)]
    [InlineData(345f, true, 0.1f)]
    [InlineData(25f, false, 0.875f)]
    [InlineData(null, false, 0.875f)]
    public void ABurstIsWalkedOntoWhatIsNearOrBrokenOff(float? desiredAngle, bool isFired, float waitInS)
    {
        _barrel.TurretStats.Returns(_stats);
        FireIntervalManager intervals = FireIntervalManager.ForShots(_stats);
        BarrelFiringHelper helper = new(_barrel, ExactAccuracy.Instance, intervals, new BarrelFirer(_barrel));
        Assert.True(helper.TryFire(Aim(0)));
        Assert.False(helper.TryFire(Aim(0)));
        intervals.ProcessTimeInterval(0.1f);

        Assert.Equal(isFired, helper.TryFire(desiredAngle is { } angle ? Aim(angle, isOnTarget: false) : null));

        _barrel.Received(isFired ? 2 : 1).Fire(0);
        intervals.ProcessTimeInterval(waitInS - 0.01f);
        Assert.False(intervals.ShouldFire);
        intervals.ProcessTimeInterval(0.011f);
        Assert.True(intervals.ShouldFire);
        Assert.Equal(isFired, _stats.IsInBurst);
    }

    [Fact]
    public void ABarrelThatNeedNotTurnGoesOnWithItsBurstInEveryDirection()
    {
        _barrel.TurretStats.Returns(_stats);
        FireIntervalManager intervals = FireIntervalManager.ForShots(_stats);
        BarrelFiringHelper helper = new(_barrel, ExactAccuracy.Instance, intervals, new BarrelFirer(_barrel));
        helper.TryFire(Aim(90));
        intervals.ProcessTimeInterval(0.1f);

        Assert.True(helper.TryFire(Aim(90)));

        _barrel.Received(2).Fire(90);
    }

    [Fact]
    public void ABeamLastsFromItsBeginningAndThenRests()
    {
        FireIntervalManager intervals =
            FireIntervalManager.ForBeams(new DurationProvider(() => 1), new DurationProvider(() => 2));
        intervals.ProcessTimeInterval(50);
        Assert.True(intervals.ShouldFire);

        for (int step = 0; step < 9; step++)
        {
            intervals.OnFired();
            intervals.ProcessTimeInterval(0.1f);
            Assert.True(intervals.ShouldFire);
        }

        intervals.ProcessTimeInterval(0.11f);
        Assert.False(intervals.ShouldFire);
        intervals.ProcessTimeInterval(2);
        Assert.True(intervals.ShouldFire);
    }

    private static BarrelAdjustmentResult Aim(float angle, bool isOnTarget = true) => new(isOnTarget, angle, new Vector2(10, 0));
}

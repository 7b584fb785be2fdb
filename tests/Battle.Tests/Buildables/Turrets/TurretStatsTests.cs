/*
 * Checks the timing rules of turret stats without any turret. Burst stats are stepped with
 * MoveToNextDuration, while ramping stats follow elapsed time and are driven with Advance, 60
 * steps to a second. For both kinds, Initialise begins a new life and drops what the last one
 * left.
 */
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Variants;
using Ironwake.Engine.Tests;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Tests.Buildables.Turrets;

public sealed class TurretStatsTests : HostFixture
{
    private static readonly BurstFireTurretSettings Burst = new() { FireRatePerS = 0.5f, BurstFireRatePerS = 5, BurstSize = 3 };

    [Fact]
    public void ABurstIsFollowedByAReload()
    {
        BurstFireTurretStats stats = new(Burst);
        // Three shots take 2 + 0.2 + 0.2 = 2.4 s, a mean of 1.25 per second.
        Assert.Equal(1.25f, stats.MeanFireRatePerS, 0.001f);
        foreach (float expected in (float[])[2, 0.2f, 0.2f, 2, 0.2f])
        {
            Assert.Equal(expected, stats.DurationInS, 0.001f);
            stats.MoveToNextDuration();
        }
    }

    [Fact]
    public void ABrokenOffBurstReloadsFasterOnce()
    {
        BurstFireTurretStats stats = new(Burst);
        stats.BreakOffBurst();
        Assert.Equal(2, stats.DurationInS);

        stats.MoveToNextDuration();
        // The burst has begun by now, so this break counts, unlike the one above: the next reload
        // takes 1 s instead of 2.
        stats.BreakOffBurst();
        stats.MoveToNextDuration();
        Assert.False(stats.IsInBurst);
        Assert.Equal(1, stats.DurationInS, 0.001f);

        // Two gaps of 0.2 s lead back to a reload of full length, so the shortening applies once.
        for (int shot = 0; shot < 3; shot++)
            stats.MoveToNextDuration();
        Assert.Equal(2, stats.DurationInS, 0.001f);
    }

    [Fact]
    public void ARampBeginsAnewInEachLife()
    {
        RampingFireTurretStats stats = new(new RampingFireTurretSettings { FireRatePerS = 1, TimeToReachMaxInS = 10 });
        for (int life = 0; life < 2; life++)
        {
            stats.Initialise();
            Advance(60);
            Assert.Equal(1, stats.FireRatePerS);

            stats.Begin();
            Advance(300);
            // Five of ten seconds is halfway from 1 to the maximum of 8, so 4.5.
            Assert.Equal(4.5f, stats.FireRatePerS, 0.05f);
            Assert.Equal(1, stats.DurationInS * stats.FireRatePerS, 0.001f);
            Advance(600);
            Assert.Equal(8, stats.FireRatePerS);
        }
    }

    [Fact]
    public void ARampCanGoOnInAPause()
    {
        RampingFireTurretStats stats = new(new RampingFireTurretSettings { FireRatePerS = 1, TimeToReachMaxInS = 10 });
        stats.SetElapsedTimeProvider(TimeIW.Instance.RealTimeSinceGameStartProvider);
        stats.Initialise();
        stats.Begin();
        // Game time stops, but the stats follow the real-time provider, so the ramp still climbs.
        TimeIW.Instance.TimeScale = 0;
        Advance(300);
        Assert.Equal(4.5f, stats.FireRatePerS, 0.05f);
    }

    [Fact]
    public void AVariantReplacesTheLastOneAndEndsWithTheLife()
    {
        BurstFireTurretStats stats = new(Burst with { RangeInM = 20, MinRangeInM = 5 });
        StatVariant quick = new() { FireRateMultiplier = 2, BurstFireRate = 5, BurstSize = 2, RangeMultiplier = 0.1f };

        stats.ApplyVariantStats(quick);
        stats.ApplyVariantStats(quick);
        // The second call replaces the first: 0.5 x 2 = 1 and 3 + 2 = 5, not 2 and 7. A range of
        // 20 x 0.1 = 2 is raised to the minimum of 5.
        Assert.Equal((1, 5, 5, 5), (stats.FireRatePerS, stats.BurstSize, stats.RangeInM, stats.MinRangeInM));
        stats.MoveToNextDuration();
        Assert.Equal(0.1f, stats.DurationInS);

        stats.Initialise();
        Assert.Equal((0.5f, 3, 20), (stats.FireRatePerS, stats.BurstSize, stats.RangeInM));
        Assert.False(stats.IsInBurst);
    }
}

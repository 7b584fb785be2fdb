/*
 * Checks how aircraft pick a frame index from their speed and a cruise pulse, and how the cruising
 * wobble shifts altitude within limits.
 */
using System.Numerics;
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Tests.Buildables.Units;

public sealed class AircraftFrameTests
{
    [Fact]
    public void AFrameStaysUntilTheSpeedHasClearlyLeftItsBand()
    {
        LinearProportionAssigner assigner = new(numOfOptions: 4);

        // A higher proportion gives a lower index. From index 1, 0.45 is not yet far enough below
        // one half to move on, but 0.41 is; 0.55 likewise fails to bring index 2 back.
        Assert.Equal([1, 1, 2, 2, 0, 3], new[] { 0.6f, 0.45f, 0.41f, 0.55f, 1, 0 }.Select(assigner.Assign));

        Assert.Equal(3, assigner.Assign(0.3f));
        assigner.Reset();
        Assert.Equal(2, assigner.Assign(0.3f));
    }

    [Theory]
    [InlineData(10, 10, 8, 0.2f, 0)]
    [InlineData(10, 10, 8, 0.9f, 2)]
    [InlineData(5, 5, 8, 0.6f, 5)]
    [InlineData(5, 5, 4, 0.6f, 2)]
    [InlineData(5, 5, 4, 1, 3)]
    [InlineData(9, 10, 8, 0.9f, null)]
    [InlineData(10, 10, 1, 0.9f, null)]
    [InlineData(0, 0, 8, 0.9f, null)]
    public void ACruisingAircraftRollsIntoTheFramesThatAreLeft(float speed, float cruiseSpeed, int frames, float pulse, int? expected)
    {
        // No index comes back below cruise speed, with a single frame or at a standstill.
        bool isBanking = CruiseWobble.TryBankIndex(new Vector2(-speed, 0), maxSpeed: 10, cruiseSpeed, frames, pulse, out int index);

        Assert.Equal(expected, isBanking ? index : null);
    }

    [Fact]
    public void ANudgeIsLimitedAndCanBeWoundBackWhole()
    {
        CruiseWobble.State wobble = new(phaseOffset: CruiseWobble.PeriodInS / 4);

        // The rise is held to 0.105 in 0.1 s; the next call adds the missing 0.175 up to 0.28, and
        // the unwind returns that sum.
        Assert.Equal(0.105f, wobble.ConsumeAltitudeDelta(time: 0, amplitudeScale: 1, deltaTime: 0.1f), 4);
        Assert.Equal(0.175f, wobble.ConsumeAltitudeDelta(time: 0, amplitudeScale: 1, deltaTime: 1), 4);
        Assert.Equal(-0.28f, wobble.ConsumeAltitudeUnwind(deltaTime: 1), 4);
    }
}

using System.Numerics;
using Ironwake.Utils;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Tests.Utils;

public sealed class RangeAndClampTests
{
    private static readonly Pyramid Pyramid = new(Vector2.Zero, new Vector2(10, 0), new Vector2(5, 4));

    [Fact]
    public void RangesWithTheSameBoundsAreEqual()
    {
        Range<float> ordered = new OrderedRange(5, 2);
        Assert.Equal(new Range<float>(2, 5), ordered);
        Assert.Equal(new Range<float>(2, 5).GetHashCode(), ordered.GetHashCode());
        Assert.Equal(new Range<float>(float.NaN, 1), new Range<float>(float.NaN, 1));
        Assert.NotEqual(new Range<float>(5, 2), ordered);
    }

    [Fact]
    public void APositionStaysInItsRectangleAtItsDepth() =>
        Assert.Equal(new Vector3(4, -1, 9), new PositionClamper(new Rectangle(0, 4, -1, 2)).Clamp(new Vector3(7, -5, 9)));

    [Theory]
    [InlineData(5, 4)]
    [InlineData(2.5f, 2)]
    [InlineData(12, -1.6f)]
    public void APyramidKnowsItsSlope(float x, float maxY) => Assert.Equal(maxY, Pyramid.FindMaxY(x), 0.0001);

    [Theory]
    [InlineData(12, 3, 10, 0)]
    [InlineData(2.5f, 3, 2.5f, 2)]
    [InlineData(2.5f, 1, 2.5f, 1)]
    public void APositionIsKeptInThePyramid(float x, float y, float clampedX, float clampedY)
    {
        PyramidPositionClamper clamper = new(Pyramid);
        Assert.Equal(new Vector2(clampedX, clampedY), clamper.Clamp(new Vector2(x, y)));
        Assert.Equal(new Vector3(clampedX, clampedY, 0), clamper.Clamp(new Vector3(x, y, -10)));
    }

    [Theory]
    [InlineData(-3, -1)]
    [InlineData(11.5f, 11)]
    [InlineData(4, 4)]
    public void ABufferWidensTheRange(float value, float clamped) =>
        Assert.Equal(clamped, new BufferClamper(1).Clamp(value, new Range<float>(0, 10)));
}

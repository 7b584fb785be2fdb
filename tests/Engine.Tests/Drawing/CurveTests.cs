using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Tests.Drawing;

public sealed class CurveTests
{
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.5f)]
    [InlineData(0.83f)]
    public void KeysWithTheSlopesOfAParabolaGiveThatParabola(float at)
    {
        Curve square = Curve.Smooth(new(0, 0, 0, 0), new(0.5f, 0.25f, 1, 1), new(1, 1, 2, 0));

        Assert.Equal(at * at, square.Evaluate(at), 0.0001);
    }
}

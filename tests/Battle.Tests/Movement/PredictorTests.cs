using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Movement;
using Ironwake.Utils;

namespace Ironwake.Tests.Movement;

public sealed class PredictorTests
{
    private static readonly Vector2 Muzzle = new(-3, 1);

    [Theory]
    [InlineData(20, 0, 0, 0)]
    [InlineData(20, 0, 5, 0)]
    [InlineData(20, 0, -5, 0)]
    [InlineData(-14, 9, 4, -7)]
    [InlineData(20, 3, -25, 0)]
    public void AStraightShotArrivesTogetherWithItsTarget(float x, float y, float velocityX, float velocityY)
    {
        const float Speed = 15;
        Vector2 velocity = new(velocityX, velocityY);
        ITarget target = PlacedTarget.At(new Vector2(x, y), velocity);

        Vector2 aim = new LinearTargetPositionPredictor()
            .PredictTargetPosition(Muzzle, target.Position, target, Speed, 0);

        float timeInS = Vector2.Distance(Muzzle, aim) / Speed;
        Assert.Equal(0, Vector2.Distance(aim, target.Position + velocity * timeInS), 0.01f);
    }

    [Fact]
    public void ATargetThatOutrunsTheShotIsStillLed()
    {
        ITarget target = PlacedTarget.At(new Vector2(12, 1), new Vector2(30, 0));
        Vector2 aim = new LinearTargetPositionPredictor().PredictTargetPosition(Muzzle, target.Position, target, 15, 0);
        Assert.Equal(new Vector2(42, 1), aim);
    }

    [Theory]
    [InlineData(60, 20, 0)]
    [InlineData(75, 25, 6)]
    public void AMortarShellComesDownWhereItsTargetIsThen(float angle, float speed, float height)
    {
        ITarget target = PlacedTarget.At(new Vector2(10, height), new Vector2(2, 0));
        float angleInRadians = float.DegreesToRadians(angle);

        Vector2 aim = new MortarTargetPositionPredictor(gravityScale: 1)
            .PredictTargetPosition(Vector2.Zero, target.Position, target, speed, angleInRadians);

        float timeInS = (aim.X - 10) / 2;
        float climb = MathF.Sin(angleInRadians) * speed;
        Assert.Equal(height, climb * timeInS - Constants.GRAVITY / 2 * timeInS * timeInS, 0.01f);
        Assert.True(climb < Constants.GRAVITY * timeInS, "The shell should be falling.");
    }

    [Fact]
    public void AMortarThatIsStillTooLowAimsAtTheTargetItself()
    {
        ITarget target = PlacedTarget.At(new Vector2(10, 6), new Vector2(2, 0));
        Vector2 aim = new MortarTargetPositionPredictor(gravityScale: 1).PredictTargetPosition(Vector2.Zero, target.Position, target, 25, 0);
        Assert.Equal(target.Position, aim);
    }
}

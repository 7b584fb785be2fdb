using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Tests;
using Ironwake.Projectiles;
using Ironwake.Utils;
using NSubstitute;

namespace Ironwake.Tests.Buildables.Turrets;

public sealed class AimingTests : HostFixture
{
    private static readonly ProjectileStats Shell = new() { MaxVelocityInMPerS = 24, GravityScale = 1 };

    [Theory]
    [InlineData(20, 10, 16)]
    [InlineData(-20, 10, -16)]
    [InlineData(20, 3, 20)]
    public void AWideTargetIsHitNearItsEdge(float x, float width, float expectedX)
    {
        ITarget target = PlacedTarget.At(new Vector2(x, 2), width: width);
        Assert.Equal(new Vector2(expectedX, 2), ClosestPositionFinder.FindClosestAttackablePosition(target, Vector2.Zero));
    }

    [Fact]
    public void MarkersGoFirstButNotThoseAtTheMuzzle()
    {
        SceneObject ship = Host.Scenes.Active.Create("Ship");
        ITarget target = PlacedTarget.On(ship, new Vector2(20, 0), width: 10);
        SceneObject near = AddMarker(ship, new Vector2(1.5f, 0));
        AddMarker(ship, new Vector2(10, 1));

        Assert.Equal(new Vector2(10, 1), ClosestPositionFinder.FindClosestAttackablePosition(target, Vector2.Zero));
        Assert.Equal(new Vector2(1.5f, 0), ClosestPositionFinder.FindClosestHitPoint(target, Vector2.Zero));
        near.DestroyNow();
        Assert.Equal(new Vector2(10, 1), ClosestPositionFinder.FindPreferredAimOr(target, Vector2.Zero, default));
    }

    [Fact]
    public void AHullOfSeveralShapesIsHitInItsBodyAndNotAtItsBowsprit()
    {
        SceneObject hull = Host.Scenes.Active.Create("Hull");
        ITarget target = PlacedTarget.On(hull, new Vector2(21, 0), width: 30);
        AddShape(hull, new Vector2(20, 1), new Vector2(10, 4));
        AddShape(hull, new Vector2(6, 5), new Vector2(4, 0.2f));

        // What stands on the hull is another target's.
        SceneObject tower = hull.AddChild("Tower");
        PlacedTarget.On(tower, new Vector2(12, 9));
        AddShape(tower, new Vector2(12, 9), Vector2.One);

        Vector2 aim = ClosestPositionFinder.FindClosestAttackablePosition(target, Vector2.Zero);
        Assert.Equal(15, aim.X, 0.001f);
        Assert.Equal(1.1f, aim.Y, 0.05f);
        Assert.Equal(4, ClosestPositionFinder.FindClosestHitPoint(target, Vector2.Zero).X, 0.001f);

        foreach (SceneObject part in hull.Children)
            part.IsActive = false;
        Assert.Equal(target.Position, ClosestPositionFinder.FindClosestAttackablePosition(target, Vector2.Zero));
    }

    [Theory]
    [InlineData(12, 4, 1, false)]
    [InlineData(12, 4, 1, true)]
    [InlineData(-30, -3, 1, false)]
    [InlineData(-30, -3, 0.5f, true)]
    [InlineData(25, 8, 0, false)]
    public void AFallingShotGoesThroughItsTarget(float x, float y, float gravityScale, bool useLargerAngle)
    {
        GravityAffectedAngleCalculator calculator = new(Shell with { GravityScale = gravityScale }, useLargerAngle);

        float angle = Assert.NotNull(calculator.FindDesiredAngle(Vector2.Zero, new Vector2(x, y), isSourceMirrored: x < 0));

        Vector2 velocity = new Rotation(angle).Right * 24;
        float timeInS = MathF.Abs(x) / velocity.X;
        float height = velocity.Y * timeInS - Constants.GRAVITY * gravityScale / 2 * timeInS * timeInS;
        Assert.Equal(y, height, 0.01f);
    }

    [Theory]
    [InlineData(60, 0)]
    [InlineData(5, 40)]
    [InlineData(-5, 0)]
    public void OutOfReachOrBehindThereIsNoAngle(float x, float y) =>
        Assert.Null(new GravityAffectedAngleCalculator(Shell, useLargerAngle: false)
            .FindDesiredAngle(Vector2.Zero, new Vector2(x, y), isSourceMirrored: false));

    [Theory]
    [InlineData(5, 0, false, 0)]
    [InlineData(-5, 0, true, 0)]
    [InlineData(0, 5, true, 90)]
    [InlineData(5, -5, false, 315)]
    [InlineData(-5, -5, true, 315)]
    [InlineData(5, 0, true, 180)]
    public void AngleCountFromStraightAhead(float x, float y, bool isMirrored, float expected) =>
        Assert.Equal(expected, new AngleCalculator().FindDesiredAngle(Vector2.Zero, new Vector2(x, y), isMirrored)!.Value, 0.001f);

    [Theory]
    [InlineData(350, 350)]
    [InlineData(300, 330)]
    [InlineData(200, 330)]
    [InlineData(100, 90)]
    [InlineData(45, 45)]
    public void ABarrelStaysInItsArc(float desired, float expected) =>
        Assert.Equal(expected, new AngleLimiter(-30, 90).LimitAngle(desired));

    [Theory]
    [InlineData(8, false, false)]
    [InlineData(12, false, true)]
    [InlineData(-12, false, false)]
    [InlineData(-12, true, true)]
    public void AMortarRefusesWhatIsTooNearOrBehind(float x, bool isMirrored, bool expected) =>
        Assert.Equal(expected, new FacingMinRangePositionValidator(10, isDummy: false)
            .IsValid(new Vector2(x, 0), Vector2.Zero, isMirrored));

    // The edges of the area lie 4 degrees apart, also where one is above and one below the horizontal.
    [Theory]
    [InlineData(40, 44, 1, 40, 44)]
    [InlineData(44, 40, 0.5f, 38, 46)]
    [InlineData(358, 2, 1, -2, 2)]
    [InlineData(2, 358, 0.5f, -4, 4)]
    public void ShotsScatterAroundTheTarget(float near, float far, float accuracy, float min, float max)
    {
        IAngleCalculator calculator = Substitute.For<IAngleCalculator>();
        calculator.FindDesiredAngle(default, new Vector2(9, 0), false).Returns(near);
        calculator.FindDesiredAngle(default, new Vector2(11, 0), false).Returns(far);
        IBarrelController barrel = Substitute.For<IBarrelController>();
        barrel.TurretStats.Accuracy.Returns(accuracy);
        AccuracyAdjuster adjuster = new(new Vector2(1, 0), calculator, barrel);

        float[] angles = [.. Enumerable.Range(0, 500).Select(_ =>
            Rotation.ShortestTurn(0, adjuster.FindAngleInDegrees(0, Vector2.Zero, new Vector2(10, 0), false)))];

        Assert.InRange(angles.Min(), min - 0.001f, min + 0.5f);
        Assert.InRange(angles.Max(), max - 0.5f, max + 0.001f);
    }

    private static SceneObject AddMarker(SceneObject parent, Vector2 position)
    {
        SceneObject marker = parent.AddChild("Marker");
        marker.Transform.Position2D = position;
        marker.AddComponent<PreferredAimTarget>();
        return marker;
    }

    private static void AddShape(SceneObject parent, Vector2 position, Vector2 size)
    {
        SceneObject part = parent.AddChild("Part");
        part.Transform.Position2D = position;
        part.AddComponent(new BoxShape(size));
        part.AddComponent<TargetProxy>();
    }
}

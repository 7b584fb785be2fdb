using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Tests;
using Ironwake.Movement.Velocity;
using Ironwake.Projectiles;
using Ironwake.Targets;
using Ironwake.Utils.DataStructures;
using NSubstitute;

namespace Ironwake.Tests.Movement;

public sealed class MovementControllerTests : HostFixture
{
    private readonly SceneObject _object;
    private readonly Body _body;
    private readonly ITargetProvider _targetProvider = Substitute.For<ITargetProvider>();
    private readonly List<Direction> _directions = [];

    public MovementControllerTests()
    {
        _object = Host.Scenes.Active.Create("Flyer");
        _body = _object.AddComponent(new Body { GravityScale = 0 });
    }

    [Theory]
    [InlineData(20, 0)]
    [InlineData(-15, 12)]
    [InlineData(40, -6)]
    public void AMissileMeetsAMovingTarget(float x, float targetVelocity)
    {
        ITarget target = PlacedTarget.At(new Vector2(x, 5), new Vector2(0, targetVelocity));
        _targetProvider.Target.Returns(target);
        float nearest = float.MaxValue;
        Steer(new MissileMovementController(_body, new StaticVelocityProvider(18), _targetProvider), () =>
        {
            target.Position.Returns(target.Position + target.Velocity * Host.Clock.DeltaTime);
            nearest = MathF.Min(nearest, Vector2.Distance(_body.Position, target.Position));
        });

        Advance(300);

        Assert.InRange(nearest, 0, 0.6f);
    }

    [Fact]
    public void WithoutATargetAMissileKeepsItsCourse()
    {
        ITarget target = PlacedTarget.At(new Vector2(0, 50));
        target.IsDestroyed.Returns(true);
        _targetProvider.Target.Returns(target);
        _body.Velocity = new Vector2(9, 1);
        Steer(new MissileMovementController(_body, new StaticVelocityProvider(18), _targetProvider));

        Advance(60);

        Assert.Equal(new Vector2(9, 1), _body.Velocity);
    }

    [Fact]
    public void ARocketFliesItsRouteToTheEnd()
    {
        Vector2[] route = [new(17, 20), new(52, 13), new(70, 0)];
        IFlightPointsProvider points = Substitute.For<IFlightPointsProvider>();
        points.FindFlightPoints(default, new Vector2(70, 0), 20).Returns(new Queue<Vector2>(route));
        ITarget target = PlacedTarget.At(new Vector2(70, 0));
        _targetProvider.Target.Returns(target);
        _body.Velocity = new Vector2(6, 10);
        float[] nearest = [100, 100, 100];
        Steer(new RocketMovementController(_body, new StaticVelocityProvider(12), _targetProvider, 20, points), () =>
        {
            for (int i = 0; i < route.Length; i++)
                nearest[i] = MathF.Min(nearest[i], Vector2.Distance(_body.Position, route[i]));
        });

        Advance(600);

        Assert.All(nearest, distance => Assert.InRange(distance, 0, 5));
    }

    [Fact]
    public void AFighterStaysInItsZone()
    {
        ITarget target = PlacedTarget.At(new Vector2(40, 2));
        _targetProvider.Target.Returns(target);
        Rectangle zone = new(-10, 15, 10, 25);
        Steer(new FighterMovementController(_body, new StaticVelocityProvider(8), _targetProvider, zone));

        Advance(600);

        // It never stops, so it circles about the nearest point of the zone.
        Assert.InRange(Vector2.Distance(new Vector2(15, 10), _body.Position), 0, 4);
    }

    /// <summary>A gunship sways above its ship, and the fighter would circle in time with it.</summary>
    [Fact]
    public void AFighterComesBackAtATargetThatHovers()
    {
        const float SwayInM = 1.6f;
        const float SwayPeriodInS = 4.8f;
        ITarget target = PlacedTarget.At(new Vector2(SwayInM, 3.3f));
        _targetProvider.Target.Returns(target);
        _body.Velocity = new Vector2(4.4f, 3.2f);
        float timeInS = 0;
        int stepsWithTargetAhead = 0;
        Steer(new FighterMovementController(_body, new StaticVelocityProvider(9), _targetProvider, new Rectangle(-20, 20, -5, 10)), () =>
        {
            timeInS += Host.Clock.DeltaTime;
            target.Position.Returns(new Vector2(SwayInM * MathF.Cos(MathF.Tau * timeInS / SwayPeriodInS), 3.3f));
            Vector2 way = Vector2.Normalize(target.Position - _body.Position);
            if (timeInS > 10 && Vector2.Dot(way, Vector2.Normalize(_body.Velocity)) > 0.9f)
                stepsWithTargetAhead++;
        });

        Advance(60 * 20);

        Assert.InRange(stepsWithTargetAhead, 150, 500);
    }

    [Fact]
    public void APatrolGoesRoundAndLeavesOutWhatIsDone()
    {
        List<string> reached = [];
        List<PatrolPoint> points =
        [
            new PatrolPoint(new Vector2(2, 4), removeOnceReached: true, () => reached.Add("start")),
            new PatrolPoint(new Vector2(6, 4), actionOnReached: () => reached.Add("right")),
            new PatrolPoint(new Vector2(-6, 4), actionOnReached: () => reached.Add("left")),
        ];
        Steer(new PatrollingMovementController(_body, new StaticVelocityProvider(10), points, 0.5f));

        Advance(60 * 12);

        Assert.Equal(["start", "right", "left", "right", "left"], reached.Take(5));
        Assert.Equal([Direction.Right, Direction.Left, Direction.Right], _directions.Take(3));
        Assert.Equal(Vector2.Zero, _body.Velocity);
    }

    [Fact]
    public void OnlyAClearChangeOfSideIsReported()
    {
        BomberMovementController controller = new(_body, new StaticVelocityProvider(5));
        Steer(controller);

        foreach (float velocity in (float[])[4, 0.2f, -0.25f, 4, -4])
        {
            controller.TargetVelocity = new Vector2(velocity, 0);
            Advance(300);
            Assert.Equal(velocity, _body.Velocity.X);
        }

        Assert.Equal([Direction.Right, Direction.Left], _directions);
    }

    private void Steer(IMovementController controller, Action? afterwards = null)
    {
        controller.DirectionChanged += (_, e) => _directions.Add(e.NewDirection);
        controller.Activate();
        _object.AddComponent(new Stepper(() =>
        {
            controller.AdjustVelocity();
            afterwards?.Invoke();
        }));
    }
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Movement;
using Ironwake.Targets;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Tests.Targets;
using NSubstitute;

namespace Ironwake.Tests.Movement;

public sealed class ShipMovementDeciderTests
{
    private readonly IShip _ship = Substitute.For<IShip>();
    private readonly TestDetector _enemies = new();
    private readonly TestDetector _friends = new();
    private readonly TestDetector _bow = new();

    public ShipMovementDeciderTests()
    {
        _ship.OptimalArmamentRangeInM.Returns(10);
        _ship.FacingDirection.Returns(Direction.Right);
        _ship.When(ship => ship.StartMoving()).Do(_ => _ship.IsMoving.Returns(true));
        _ship.When(ship => ship.StopMoving()).Do(_ => _ship.IsMoving.Returns(false));
    }

    [Fact]
    public void AShipStopsInRangeOfItsTargetAndSailsOnWhenThatIsGone()
    {
        ShipMovementDecider decider = CreateDecider();
        Assert.True(_ship.IsMoving);

        decider.Target = PlacedTarget.At(new Vector2(12.1f, 0), width: 4);
        Assert.True(_ship.IsMoving);

        ITarget target = PlacedTarget.At(new Vector2(12, 0), width: 4);
        decider.Target = target;
        Assert.False(_ship.IsMoving);

        target.IsDestroyed.Returns(true);
        decider.Target = null;
        Assert.True(_ship.IsMoving);
    }

    [Theory]
    [InlineData(TargetType.Ships, false, false)]
    [InlineData(TargetType.Ships, true, true)]
    [InlineData(TargetType.Cruiser, true, false)]
    public void AnEnemyAheadStopsAllButUltraShips(TargetType enemyType, bool isUltra, bool isMoving)
    {
        _ship.IsUltra.Returns(isUltra);
        CreateDecider();
        _enemies.Enter(CreateEnemy(enemyType));
        Assert.Equal(isMoving, _ship.IsMoving);
    }

    [Theory]
    [InlineData(11, false, 1, true)]
    [InlineData(11, true, 1, false)]
    [InlineData(11, true, -1, true)]
    [InlineData(10, false, 1, false)]
    public void AShipPassesAFriendThatLiesStillToShootFromFurtherAway(float friendRange, bool isFriendMoving, float friendX, bool isMoving)
    {
        ShipMovementDecider decider = CreateDecider();
        IShip friend = CreateFriend(friendRange, isFriendMoving);
        _friends.Enter(friend);
        friend.Position.Returns(new Vector2(friendX, 0));
        decider.DecideMovement();
        Assert.Equal(isMoving, _ship.IsMoving);

        _enemies.Enter(CreateEnemy(TargetType.Ships));
        Assert.False(_ship.IsMoving);
    }

    [Fact]
    public void WithoutATargetAShipMayKeepItsDistance()
    {
        ICruiser cruiser = Substitute.For<ICruiser>();
        cruiser.Position.Returns(new Vector2(15, 0));
        _ship.EnemyCruiser.Returns(cruiser);
        ShipMovementDecider decider = CreateDecider(preferredCruiserDistanceInM: 15);
        Assert.False(_ship.IsMoving);

        decider.Target = PlacedTarget.At(new Vector2(20, 0));
        Assert.True(_ship.IsMoving);
    }

    [Fact]
    public void AtTheEnemyCruiserAShipStopsForGood()
    {
        ShipMovementDecider decider = CreateDecider();
        _bow.Enter(_ship);
        Assert.False(_ship.IsMoving);

        decider.Target = PlacedTarget.At(new Vector2(50, 0));
        Assert.False(_ship.IsMoving);

        decider.DisposeManagedState();
        _bow.Exit(_ship);
        Assert.False(_ship.IsMoving);
    }

    private ShipMovementDecider CreateDecider(float preferredCruiserDistanceInM = 0) => new(
        _ship,
        new ShipBlockingEnemyProvider(new TargetFactoriesProvider(), _enemies, _ship),
        new ShipBlockingFriendlyProvider(_friends, _ship),
        CreateTracker(new TestDetector()),
        CreateTracker(_bow),
        preferredCruiserDistanceInM);

    private static TargetTracker CreateTracker(TestDetector detector) =>
        new(new RangedTargetFinder(detector, new DummyTargetFilter(isMatchResult: true)));

    private static ITarget CreateEnemy(TargetType type)
    {
        ITarget enemy = PlacedTarget.At(Vector2.UnitX);
        enemy.Faction.Returns(Faction.Reds);
        enemy.TargetType.Returns(type);
        return enemy;
    }

    private static IShip CreateFriend(float rangeInM, bool isMoving)
    {
        IShip friend = Substitute.For<IShip>();
        friend.TargetType.Returns(TargetType.Ships);
        friend.BuildableState.Returns(BuildableState.Completed);
        friend.Position.Returns(Vector2.UnitX);
        friend.OptimalArmamentRangeInM.Returns(rangeInM);
        friend.IsMoving.Returns(isMoving);
        return friend;
    }
}

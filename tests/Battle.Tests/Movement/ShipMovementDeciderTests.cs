using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Movement;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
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
    private readonly ITargetFinder _reachedCruiser = Substitute.For<ITargetFinder>();

    public ShipMovementDeciderTests()
    {
        _ship.OptimalArmamentRangeInM.Returns(10);
        _ship.FacingDirection.Returns(Direction.Right);
        _ship.Size.Returns(new Vector2(4, 1));
        _ship.AttackCapabilities.Returns([TargetType.Ships]);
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
        _enemies.Enter(CreateEnemy(enemyType, canHurtShips: true));
        Assert.Equal(isMoving, _ship.IsMoving);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void OnItsSlipwayAShipStopsOnlyForAnEnemyThatCanHurtIt(bool canHurtShips, bool isMoving)
    {
        _ship.IsOnSlipway.Returns(true);
        CreateDecider();
        _enemies.Enter(CreateEnemy(TargetType.Ships, canHurtShips));
        Assert.Equal(isMoving, _ship.IsMoving);
    }

    [Fact]
    public void ShipsThatCannotHurtEachOtherPassButNotWhatFollowsThem()
    {
        _ship.AttackCapabilities.Returns([TargetType.Aircraft]);
        CreateDecider();
        _enemies.Enter(CreateEnemy(TargetType.Ships, canHurtShips: false));
        Assert.True(_ship.IsMoving);

        _enemies.Enter(CreateEnemy(TargetType.Ships, canHurtShips: true));
        Assert.False(_ship.IsMoving);
    }

    // The friend is 4 m long, and the middle of the sea is at 0.
    [Theory]
    [InlineData(9, 4.2f, true, false)]
    [InlineData(9, 4.2f, false, true)]
    [InlineData(9, 1.1f, true, true)]
    [InlineData(-9, 4.2f, true, true)]
    [InlineData(-9, 1.3f, true, false)]
    public void BehindAFriendThatLiesStillAShipStopsWhereItsGunsReach(float x, float leadInM, bool doGunsReach, bool isMoving)
    {
        _ship.Position.Returns(new Vector2(x, 0));
        _ship.GunsReachTargets.Returns(doGunsReach);
        CreateDecider();
        _friends.Enter(CreateFriend(x + leadInM, isMoving: false));
        Assert.Equal(isMoving, _ship.IsMoving);
    }

    [Fact]
    public void AShipClosesUpTowardsATargetThatIsStillTooFarOff()
    {
        _ship.Position.Returns(new Vector2(9, 0));
        _ship.GunsReachTargets.Returns(true);
        ShipMovementDecider decider = CreateDecider();
        _friends.Enter(CreateFriend(x: 13.2f, isMoving: false));
        decider.Target = PlacedTarget.At(new Vector2(40, 0));
        Assert.True(_ship.IsMoving);

        _ship.Position.Returns(new Vector2(11.9f, 0));
        decider.DecideMovement();
        Assert.False(_ship.IsMoving);
    }

    [Theory]
    [InlineData(false, true, false)]
    [InlineData(true, true, false)]
    [InlineData(true, false, true)]
    public void UltraShipsWaitForEachOther(bool isUltra, bool isFriendUltra, bool isMoving)
    {
        _ship.IsUltra.Returns(isUltra);
        CreateDecider();
        IShip friend = CreateFriend(x: 1.2f, isMoving: true);
        friend.IsUltra.Returns(isFriendUltra);

        _friends.Enter(friend);
        Assert.Equal(isMoving, _ship.IsMoving);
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
        _reachedCruiser.TargetFound += Raise.Event<EventHandler<TargetEventArgs>>(_reachedCruiser, new TargetEventArgs(_ship));
        Assert.False(_ship.IsMoving);

        decider.Target = PlacedTarget.At(new Vector2(50, 0));
        Assert.False(_ship.IsMoving);

        decider.DisposeManagedState();
        _reachedCruiser.TargetLost += Raise.Event<EventHandler<TargetEventArgs>>(_reachedCruiser, new TargetEventArgs(_ship));
        Assert.False(_ship.IsMoving);
    }

    private ShipMovementDecider CreateDecider(float preferredCruiserDistanceInM = 0) => new(
        _ship,
        new ShipBlockingEnemyProvider(new TargetFactoriesProvider(), _enemies, _ship),
        new ShipBlockingFriendlyProvider(_friends, _ship),
        new TargetTracker(Substitute.For<ITargetFinder>()),
        new TargetTracker(_reachedCruiser),
        preferredCruiserDistanceInM);

    private static ITarget CreateEnemy(TargetType type, bool canHurtShips)
    {
        ITarget enemy = PlacedTarget.At(Vector2.UnitX);
        enemy.Faction.Returns(Faction.Reds);
        enemy.TargetType.Returns(type);
        enemy.AttackCapabilities.Returns(canHurtShips ? [TargetType.Ships] : [TargetType.Aircraft]);
        return enemy;
    }

    private static IShip CreateFriend(float x, bool isMoving)
    {
        IShip friend = Substitute.For<IShip>();
        friend.TargetType.Returns(TargetType.Ships);
        friend.BuildableState.Returns(BuildableState.Completed);
        friend.Position.Returns(new Vector2(x, 0));
        friend.Size.Returns(new Vector2(4, 1));
        friend.IsMoving.Returns(isMoving);
        return friend;
    }
}

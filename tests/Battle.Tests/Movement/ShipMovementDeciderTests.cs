using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Movement;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers;
using NSubstitute;

namespace Ironwake.Tests.Movement;

public sealed class ShipMovementDeciderTests
{
    private readonly IShip _ship = Substitute.For<IShip>();
    private readonly BlockerProvider _enemyAhead = new();
    private readonly BlockerProvider _friendAhead = new();
    private readonly ITargetFinder _reachedCruiser = Substitute.For<ITargetFinder>();

    public ShipMovementDeciderTests()
    {
        _ship.OptimalArmamentRangeInM.Returns(10);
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
    public void AShipWaitsBehindWhatBlocksItsWay(TargetType blockerType, bool isUltra, bool isMoving)
    {
        _ship.IsUltra.Returns(isUltra);
        CreateDecider();
        ITarget blocker = PlacedTarget.At(Vector2.UnitX);
        blocker.TargetType.Returns(blockerType);

        foreach (BlockerProvider provider in (BlockerProvider[])[_enemyAhead, _friendAhead])
        {
            provider.Block(blocker);
            Assert.Equal(isMoving, _ship.IsMoving);
            provider.Block(null);
            Assert.True(_ship.IsMoving);
        }
    }

    [Theory]
    [InlineData(11, false, true)]
    [InlineData(11, true, false)]
    [InlineData(10, false, false)]
    public void AShipPassesAFriendThatLiesStillToShootFromFurtherAway(float range, bool isFriendMoving, bool isMoving)
    {
        CreateDecider();
        IShip other = Substitute.For<IShip>();
        other.OptimalArmamentRangeInM.Returns(range);
        other.IsMoving.Returns(isFriendMoving);
        other.BuildableState.Returns(BuildableState.Completed);

        _friendAhead.Block(other);
        Assert.Equal(isMoving, _ship.IsMoving);

        _enemyAhead.Block(other);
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
        _enemyAhead,
        _friendAhead,
        new TargetTracker(Substitute.For<ITargetFinder>()),
        new TargetTracker(_reachedCruiser),
        preferredCruiserDistanceInM);

    private sealed class BlockerProvider : BroadcastingTargetProvider
    {
        public void Block(ITarget? blocker) => Target = blocker;

        public override void DisposeManagedState() { }
    }
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Tests;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;

namespace Ironwake.Tests.Targets;

public sealed class DetectorTests : HostFixture
{
    private readonly ITarget _ship = TestTarget.Create();
    private readonly ITarget _boat = TestTarget.Create();
    private readonly Report _report;

    public DetectorTests()
    {
        _report = new Report((_ship, "ship"), (_boat, "boat"));
        PhysicsLayers.SetUp(Host.Physics);
    }

    [Fact]
    public void ATargetIsInsideFromItsFirstShapeToItsLast()
    {
        SceneObject hull = PlaceHull(_ship, x: 9);
        SceneObject stern = hull.AddChild("Stern", new Vector2(4, 0));
        stern.AddComponent(new CircleShape(0.5f));
        CircleTargetDetectorController detector = PlaceDetector(radius: 10);
        Advance(3);
        Assert.Equal("", _report.Take());

        detector.StartDetecting();
        Assert.Equal("+ship", TakeAfterStep());
        hull.Transform.Position2D = new Vector2(5, 0);
        Assert.Equal("", TakeAfterStep());
        hull.Transform.Position2D = new Vector2(-13, 0);
        Assert.Equal("", TakeAfterStep());
        hull.Transform.Position2D = new Vector2(-20, 0);
        Assert.Equal("-ship", TakeAfterStep());
    }

    [Fact]
    public void WhatDiesOrIsTakenAwayHasLeftAtOnceAndOnlyOnce()
    {
        SceneObject ship = PlaceHull(_ship, x: 2);
        SceneObject boat = PlaceHull(_boat, x: 4);
        PlaceDetector(radius: 10).StartDetecting();
        TakeAfterStep();

        _ship.Die();
        Assert.Equal("-ship", _report.Take());
        ship.IsActive = false;
        boat.Destroy();
        Advance(3);
        Assert.Equal("-boat", _report.Take());

        // The same object in its next life.
        _ship.IsDestroyed.Returns(false);
        ship.IsActive = true;
        Assert.Equal("+ship", TakeAfterStep());
    }

    [Fact]
    public void ADetectorWithAShapeOfItsOwnReportsWhatWasInsideBeforeAnybodyListened()
    {
        PlaceHull(_ship, x: 2);
        SceneObject area = Host.Scenes.Active.Create("Area");
        area.AddComponent(new BoxShape(new Vector2(10, 10)));
        TargetDetectorController detector = area.AddComponent<TargetDetectorController>();
        Advance(3);

        _report.Of(new RangedTargetFinder(detector, new DummyTargetFilter(true)));
        Assert.Equal("+ship", TakeAfterStep());
    }

    [Theory]
    [InlineData(Faction.Blues, new[] { TargetType.Aircraft })]
    [InlineData(Faction.Reds, new[] { TargetType.Ships, TargetType.Cruiser, TargetType.Rocket })]
    public void ThePhysicsKeepsAwayExactlyWhatAWeaponCannotHurt(Faction enemy, TargetType[] types)
    {
        FactionAndTargetTypeFilter weapon = new(enemy, types);
        ContactFilter shot = new CompositeTargetFilter(new DummyTargetFilter(true), weapon).RuledOut.ToIgnoringFilter();

        Assert.All(
            from faction in Enum.GetValues<Faction>()
            from type in Enum.GetValues<TargetType>()
            from isShield in (bool[])[false, true]
            select (faction, type, isShield),
            kind =>
            {
                _ship.Faction.Returns(kind.faction);
                _ship.TargetType.Returns(kind.type);
                _ship.IsShield.Returns(kind.isShield);
                Assert.Equal(TargetHitRules.CanDamage(weapon, _ship), shot.Admits(TargetGroups.FilterOf(_ship)));
            });
    }

    [Fact]
    public void PollingReportsWhatLeftBeforeWhatCameAndEndsWithItsOwner()
    {
        IUpdater updater = Substitute.For<IUpdater>();
        ManualProximityTargetDetector detector = new(TransformAt(0), [_ship, _boat], 10, new BasicCalculator());
        ManualDetectorProvider provider = new(new ManualDetectorPoller(detector, updater), detector);
        _report.Of(detector);

        Assert.Equal("+ship", Poll(shipX: 10, boatX: 11));
        Assert.Equal("", Poll(shipX: -10, boatX: 11));
        Assert.Equal("-ship +boat", Poll(shipX: -10.1f, boatX: 0));
        provider.DisposeManagedState();
        Assert.Equal("", Poll(shipX: 0, boatX: 20));

        string Poll(float shipX, float boatX)
        {
            _ship.MoveTo(shipX);
            _boat.MoveTo(boatX);
            updater.Updated += Raise.Event();
            return _report.Take();
        }
    }

    [Theory]
    [InlineData(9, true)]
    [InlineData(8.9f, false)]
    public void ALongShipIsInRangeWithItsNearEnd(float range, bool isInRange)
    {
        _ship.MoveTo(14);
        _ship.Size.Returns(new Vector2(10, 2));
        Assert.Equal(isInRange, new SizeInclusiveCalculator().IsInRange(Vector2.Zero, TargetExtent.Of(_ship), range));
    }

    private static ITransform TransformAt(float x)
    {
        ITransform transform = Substitute.For<ITransform>();
        transform.Position.Returns(new Vector3(x, 0, 0));
        return transform;
    }

    private SceneObject PlaceHull(ITarget target, float x)
    {
        SceneObject hull = Host.Scenes.Active.Create("Hull");
        hull.Transform.Position2D = new Vector2(x, 0);
        hull.AddComponent(new CircleShape(0.5f));
        hull.AddComponent(new Proxy(target));
        target.StageObject.Returns(hull);
        return hull;
    }

    // The detector is part of a turret, whose own shape it must not take for a target.
    private CircleTargetDetectorController PlaceDetector(float radius)
    {
        SceneObject detecting = Host.Scenes.Active.Create("Detector");
        detecting.AddComponent<CircleShape>();
        CircleTargetDetectorController detector = detecting.AddComponent<CircleTargetDetectorController>();
        detector.Initialise(radius);
        _report.Of(detector);

        SceneObject ownPart = detecting.AddChild("Own part");
        ITarget ownTarget = TestTarget.Create();
        ownTarget.StageObject.Returns(ownPart);
        ownPart.AddComponent(new CircleShape(1));
        ownPart.AddComponent(new Proxy(ownTarget));
        return detector;
    }

    private string TakeAfterStep()
    {
        Advance(2);
        return _report.Take();
    }

    private sealed class Proxy(ITarget target) : SceneComponent, ITargetProxy
    {
        public ITarget Target { get; } = target;
    }
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Tests;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils.BattleScene;
using NSubstitute;

namespace Ironwake.Tests.Targets;

/// <summary>What the weapons of a whole cruiser end up attacking.</summary>
public sealed class WeaponTargetTests : HostFixture
{
    private readonly ICruiser _ownCruiser = CreateCruiser(Faction.Blues);
    private readonly ICruiser _enemyCruiser = CreateCruiser(Faction.Reds);
    private readonly UserChosenTargetManager _choice = new();
    private readonly Weapon _weapon = new();

    public override void Dispose()
    {
        ApplicationModel.Mode = GameMode.Campaign;
        base.Dispose();
    }

    [Fact]
    public void AShipObeysThenDefendsItselfThenAttacksWhatIsNear()
    {
        (ITarget near, ITarget attacker, ITarget chosen) = (PlaceTarget(5), PlaceTarget(50), PlaceTarget(60));
        IUnit ship = TestTarget.CreateShip(Faction.Blues, x: 0);
        _choice.Target = chosen;

        ShipTargetProcessorWrapper wrapper = PlaceWrapper(new ShipTargetProcessorWrapper());
        wrapper.CreateTargetProcessor(CreateArgs(ship)).AddTargetConsumer(_weapon);
        Assert.Same(chosen, _weapon.Target);
        Advance(3);
        _choice.Target = null;
        Assert.Same(near, _weapon.Target);
        ship.Damaged += Raise.Event<EventHandler<DamagedEventArgs>>(ship, new DamagedEventArgs(attacker));
        Assert.Same(attacker, _weapon.Target);
        attacker.Die();
        Assert.Same(near, _weapon.Target);

        _choice.Target = chosen;
        wrapper.DisposeManagedState();
        Assert.Same(chosen, _choice.Target);
        _choice.Target = null;
        Assert.Same(chosen, _weapon.Target);
        ship.Received(1).Damaged -= Arg.Any<EventHandler<DamagedEventArgs>>();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATurretObeysWhileTheChosenTargetIsInItsRange(bool obeys)
    {
        (ITarget first, ITarget chosen) = (PlaceTarget(5), PlaceTarget(8));
        _choice.Target = chosen;
        ProximityTargetProcessorWrapper wrapper =
            PlaceWrapper(new ProximityTargetProcessorWrapper { ConsiderUserChosenTarget = obeys });
        wrapper.CreateTargetProcessor(CreateArgs(_ownCruiser)).AddTargetConsumer(_weapon);
        Assert.Null(_weapon.Target);

        Advance(3);
        Assert.Same(obeys ? chosen : first, _weapon.Target);
        chosen.StageObject.Transform.Position2D = new Vector2(30, 0);
        Advance(3);
        Assert.Same(first, _weapon.Target);
    }

    [Fact]
    public void AllBigGunsAttackTheCruiserUntilTheyFindAThreat()
    {
        CreateFactories().ProcessorFactory.OffensiveBuildableTargetProcessor.AddTargetConsumer(_weapon);
        Assert.Same(_enemyCruiser, _weapon.Target);

        IBuilding artillery = TestTarget.Create<IBuilding>(TargetType.Buildings);
        artillery.AttackCapabilities.Returns([TargetType.Cruiser]);
        artillery.BuildProgress.Returns(0.5f);
        _enemyCruiser.BuildingStarted += Raise.EventWith(new BuildingStartedEventArgs(artillery));
        artillery.BuildableProgress += Raise.EventWith(new BuildProgressEventArgs(artillery));
        Assert.Same(artillery, _weapon.Target);

        artillery.Die();
        Assert.Same(_enemyCruiser, _weapon.Target);
    }

    [Fact]
    public void InAGauntletTheBossIsNoTargetBeforeItShowsItself()
    {
        ApplicationModel.Mode = GameMode.Gauntlet;
        IUnit ship = TestTarget.CreateShip(Faction.Reds, x: 20);
        _enemyCruiser.UnitMonitor.AliveUnits.Returns([ship]);
        ITargetProcessorFactory processors = CreateFactories().ProcessorFactory;
        Weapon bomber = new();
        processors.OffensiveBuildableTargetProcessor.AddTargetConsumer(_weapon);
        processors.BomberTargetProcessor.AddTargetConsumer(bomber);
        Assert.Equal((ship, null), (_weapon.Target, bomber.Target));

        processors.NotifyGauntletBossRevealed();
        Assert.Same(_enemyCruiser, bomber.Target);
        ship.Die();
        _enemyCruiser.UnitMonitor.UnitDestroyed += Raise.EventWith(new UnitDestroyedEventArgs(ship));
        Assert.Same(_enemyCruiser, _weapon.Target);
    }

    [Theory]
    [InlineData(false, "boat ultra none")]
    [InlineData(true, "none ultra none")]
    public void AShipWaitsForTheFriendThatItCameUpToLast(bool isUltra, string expected)
    {
        TestDetector detector = new();
        IUnit boat = TestTarget.CreateShip(Faction.Blues, x: 3);
        IUnit ultra = TestTarget.CreateShip(Faction.Blues, x: 4, isUltra: true);
        IUnit parent = TestTarget.CreateShip(Faction.Blues, x: 0, isUltra);
        BroadcastingTargetProvider provider =
            new TargetProviderFactory(new TargetFactoriesProvider()).CreateShipBlockingFriendlyProvider(detector, parent);
        List<string> blockers = [];

        detector.Enter(TestTarget.CreateShip(Faction.Blues, x: -1));
        detector.Enter(boat);
        blockers.Add(Name(provider.Target));
        detector.Enter(ultra);
        blockers.Add(Name(provider.Target));
        detector.Exit(ultra);
        blockers.Add(Name(provider.Target));

        Assert.Equal(expected, string.Join(' ', blockers));

        string Name(ITarget? target) => target is null ? "none" : target == boat ? "boat" : "ultra";
    }

    private static ICruiser CreateCruiser(Faction faction)
    {
        ICruiser cruiser = TestTarget.Create<ICruiser>(TargetType.Cruiser, faction);
        cruiser.IsPlayerCruiser.Returns(faction == Faction.Blues);
        return cruiser;
    }

    private CruiserTargetFactoriesProvider CreateFactories() =>
        new(_ownCruiser, _enemyCruiser, _choice, new TargetFactoriesProvider(), Substitute.For<IUpdaterProvider>());

    private TargetProcessorArgs CreateArgs(ITarget parent) =>
        new(CreateFactories(), new TargetFactoriesProvider(), Faction.Reds, [TargetType.Ships], 10, 0, parent);

    private T PlaceWrapper<T>(T wrapper) where T : TargetProcessorWrapper
    {
        SceneObject carrier = Host.Scenes.Active.Create("Weapon");
        SceneObject detector = carrier.AddChild("Detector");
        detector.AddComponent<CircleShape>();
        detector.AddComponent<CircleTargetDetectorController>();
        return carrier.AddComponent(wrapper);
    }

    private ITarget PlaceTarget(float x)
    {
        ITarget target = TestTarget.Create(x: x);
        SceneObject hull = Host.Scenes.Active.Create("Hull");
        hull.Transform.Position2D = new Vector2(x, 0);
        hull.AddComponent(new CircleShape(0.5f));
        hull.AddComponent(new Proxy(target));
        target.StageObject.Returns(hull);
        return target;
    }

    private sealed class Weapon : ITargetConsumer
    {
        public ITarget? Target { get; set; }
    }

    private sealed class Proxy(ITarget target) : SceneComponent, ITargetProxy
    {
        public ITarget Target { get; } = target;
    }
}

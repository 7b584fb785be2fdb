using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils;

namespace Ironwake.Targets;

/// <summary>Knows the enemy in a ship's way: of several, the one that came first.</summary>
public sealed class ShipBlockingEnemyProvider : BroadcastingTargetProvider, ITargetConsumer
{
    private readonly RangedTargetFinder _enemyFinder;
    private readonly RankedTargetTracker _enemyTracker;
    private readonly TargetProcessor _targetProcessor;

    public ShipBlockingEnemyProvider(TargetFactoriesProvider targetFactories, ITargetDetector enemyDetector, IUnit parentUnit)
    {
        Faction enemyFaction = Helper.GetOppositeFaction(parentUnit.Faction);
        CompositeTargetFilter filter = new(
            new FactionAndTargetTypeFilter(enemyFaction, [TargetType.Ships, TargetType.Cruiser, TargetType.Buildings]),
            new TargetInFrontFilter(parentUnit),
            new IgnoreTreasureCarrierFilter());

        _enemyFinder = new RangedTargetFinder(enemyDetector, filter);
        _enemyTracker = new RankedTargetTracker(_enemyFinder, targetFactories.RankerFactory.EqualTargetRanker);
        _targetProcessor = new TargetProcessor(_enemyTracker);
        _targetProcessor.AddTargetConsumer(this);
    }

    ITarget? ITargetConsumer.Target
    {
        set => Target = value;
    }

    public override void DisposeManagedState()
    {
        _targetProcessor.DisposeManagedState();
        _enemyTracker.DisposeManagedState();
        _enemyFinder.DisposeManagedState();
    }
}

/// <summary>Knows the friendly ship in a ship's way: of several, the one that came last.</summary>
public sealed class ShipBlockingFriendlyProvider : BroadcastingTargetProvider
{
    private readonly RangedTargetFinder _friendFinder;

    public ShipBlockingFriendlyProvider(ITargetDetector friendDetector, IUnit parentUnit)
    {
        _friendFinder = new RangedTargetFinder(friendDetector, new CompositeTargetFilter(
            new FactionAndTargetTypeFilter(parentUnit.Faction, [TargetType.Ships]),
            new IgnoreTreasureCarrierFilter(),
            new TargetInFrontFilter(parentUnit),
            new UltraBlockingFilter(parentUnit.IsUltra)));
        _friendFinder.TargetFound += OnFriendFound;
        _friendFinder.TargetLost += OnFriendLost;
    }

    public override void DisposeManagedState()
    {
        _friendFinder.TargetFound -= OnFriendFound;
        _friendFinder.TargetLost -= OnFriendLost;
        _friendFinder.DisposeManagedState();
    }

    private void OnFriendFound(object? sender, TargetEventArgs e) => Target = e.Target;

    private void OnFriendLost(object? sender, TargetEventArgs e)
    {
        if (e.Target == Target)
            Target = null;
    }
}

/// <summary>Makes what moving things steer by.</summary>
public sealed class TargetProviderFactory(TargetFactoriesProvider targetFactoriesProvider)
{
    public ITargetProvider CreateStaticTargetProvider(ITarget target) => new StaticTargetProvider(target);

    public BroadcastingTargetProvider CreateShipBlockingEnemyProvider(ITargetDetector enemyDetector, IUnit parentUnit) =>
        new ShipBlockingEnemyProvider(targetFactoriesProvider, enemyDetector, parentUnit);

    public BroadcastingTargetProvider CreateShipBlockingFriendlyProvider(ITargetDetector friendlyDetector, IUnit parentUnit) =>
        new ShipBlockingFriendlyProvider(friendlyDetector, parentUnit);
}

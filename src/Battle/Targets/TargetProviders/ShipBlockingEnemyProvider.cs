/*
 * Chains a finder, a tracker and a processor so that the enemy blocking a ship ends up in Target.
 * The detector's finds pass through the filter into the tracker, where equal ranks keep the
 * earliest first. The processor then pushes that first target back into this object, which is its
 * own consumer.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Targets.Factories;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetFinders.Filters;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetProviders;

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
        // Sets Target at once, to null while the tracker holds nothing, and again whenever the
        // first target changes.
        _targetProcessor.AddTargetConsumer(this);
    }

    ITarget? ITargetConsumer.Target
    {
        set => Target = value;
    }

    public override void DisposeManagedState()
    {
        // The processor lets go first, and the tracker clears itself without raising its event, so
        // Target keeps its last value.
        _targetProcessor.DisposeManagedState();
        _enemyTracker.DisposeManagedState();
        _enemyFinder.DisposeManagedState();
    }
}

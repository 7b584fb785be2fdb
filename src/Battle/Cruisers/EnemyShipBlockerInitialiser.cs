using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Cruisers;

/// <summary>The area at the bow where enemy ships stop. Those that carry treasure sail on.</summary>
public sealed class EnemyShipBlockerInitialiser : SceneComponent
{
    public TargetTracker Initialise(TargetTrackerFactory targetTrackerFactory, Faction enemyFaction)
    {
        ITargetFilter enemyShips = new CompositeTargetFilter(
            new FactionAndTargetTypeFilter(enemyFaction, [TargetType.Ships]), new IgnoreTreasureCarrierFilter());
        ITargetDetector detector = SceneObject.GetRequiredComponent<TargetDetectorController>();
        return targetTrackerFactory.CreateTargetTracker(new RangedTargetFinder(detector, enemyShips));
    }
}

using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Targets.TargetTrackers.Ranking;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>
/// For ships: the player's choice comes first wherever it is, then whoever shoots at the ship, then what is in range.
/// </summary>
public sealed class ShipTargetProcessorWrapper : ProximityTargetProcessorWrapper
{
    /// <summary>Puts any attacker before everything that is only in range.</summary>
    public const int ATTACKING_RANK_BOOST = 200;

    /// <summary>Finds what the ship's weapons can reach. There is one once a processor has been made.</summary>
    public ITargetFinder? InRangeTargetFinder { get; private set; }

    public override ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args)
    {
        TargetTrackerFactory trackers = args.CruiserTargetFactories.TrackerFactory;
        TargetRankerFactory rankers = args.TargetFactories.RankerFactory;

        InRangeTargetFinder = CreateTargetFinder(args);
        IRankedTargetTracker inRangeTracker = CreateRankedTracker(args, InRangeTargetFinder);

        ITargetFinder attackerFinder = Own(new AttackingTargetFinder(args.ParentTarget, CreateFilter(args)));
        IRankedTargetTracker attackerTracker = Own(trackers.CreateRankedTargetTracker(
            attackerFinder, rankers.CreateBoostedRanker(rankers.ShipTargetRanker, ATTACKING_RANK_BOOST)));

        return Own(new TargetProcessor(Own(
            trackers.CreateCompositeTracker(inRangeTracker, attackerTracker, trackers.UserChosenTargetTracker))));
    }
}

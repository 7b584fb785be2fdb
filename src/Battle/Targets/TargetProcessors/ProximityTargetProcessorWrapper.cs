using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetFinders.Filters;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Targets.TargetTrackers.Ranking;
using Ironwake.Utils.Factories;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>For weapons that attack what comes within their range.</summary>
public class ProximityTargetProcessorWrapper : TargetProcessorWrapper
{
    /// <summary>Whether the target that the player chose comes first while it is within range.</summary>
    public bool ConsiderUserChosenTarget { get; init; }

    public TargetRankerType TargetRankerType { get; init; }

    public override ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args)
    {
        ITargetFinder finder = CreateTargetFinder(args);
        if (args.IsInReach is { } isInReach)
            finder = Own(new ReachableTargetFinder(finder, isInReach, FactoryProvider.UpdaterProvider.VerySlowUpdater));
        IRankedTargetTracker tracker = CreateRankedTracker(args, finder);
        if (ConsiderUserChosenTarget)
        {
            TargetTrackerFactory trackers = args.CruiserTargetFactories.TrackerFactory;
            TargetTracker inRangeTracker = Own(trackers.CreateTargetTracker(finder));
            IRankedTargetTracker chosenTracker = Own(trackers.CreateUserChosenInRangeTargetTracker(inRangeTracker));
            tracker = Own(trackers.CreateCompositeTracker(tracker, chosenTracker));
        }

        return Own(new TargetProcessor(tracker));
    }

    /// <summary>Makes the finder, and owns it and whatever else it takes.</summary>
    protected virtual ITargetFinder CreateTargetFinder(TargetProcessorArgs args)
    {
        CircleTargetDetectorController detector = FindDetector<CircleTargetDetectorController>();
        detector.Initialise(args.MaxRangeInM);
        return Own(new RangedTargetFinder(detector, CreateFilter(args)));
    }

    protected IRankedTargetTracker CreateRankedTracker(TargetProcessorArgs args, ITargetFinder finder) =>
        Own(args.CruiserTargetFactories.TrackerFactory.CreateRankedTargetTracker(
            finder, ChooseRanker(args.TargetFactories.RankerFactory)));

    protected TDetector FindDetector<TDetector>() where TDetector : TargetDetectorController =>
        SceneObject.GetRequiredComponentInChildren<TDetector>();

    protected static ITargetFilter CreateFilter(TargetProcessorArgs args) =>
        new FactionAndTargetTypeFilter(args.EnemyFaction, args.AttackCapabilities);

    private ITargetRanker ChooseRanker(TargetRankerFactory rankers) => TargetRankerType switch
    {
        TargetRankerType.Equal => rankers.EqualTargetRanker,
        TargetRankerType.Offensive => rankers.OffensiveBuildableTargetRanker,
        TargetRankerType.Ship => rankers.ShipTargetRanker,
        _ => throw new ArgumentException($"No ranker is known for {TargetRankerType}."),
    };
}

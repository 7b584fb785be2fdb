using Ironwake.Buildables.Units;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers;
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
        TargetFinder finder = LeaveOutUnreachable(CreateTargetFinder(args), args);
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

    protected TargetFinder LeaveOutUnreachable(TargetFinder finder, TargetProcessorArgs args) => args.IsInReach is { } isInReach
        ? Own(new ReachableTargetFinder(finder, isInReach, FactoryProvider.UpdaterProvider.VerySlowUpdater))
        : finder;

    /// <summary>Makes the finder, and owns it and whatever else it takes.</summary>
    protected virtual TargetFinder CreateTargetFinder(TargetProcessorArgs args)
    {
        CircleTargetDetectorController detector = FindDetector<CircleTargetDetectorController>();
        detector.Initialise(args.MaxRangeInM);
        return Own(new RangedTargetFinder(detector, CreateFilter(args)));
    }

    protected IRankedTargetTracker CreateRankedTracker(TargetProcessorArgs args, TargetFinder finder) =>
        Own(args.CruiserTargetFactories.TrackerFactory.CreateRankedTargetTracker(
            finder, ChooseRanker(args.TargetFactories.RankerFactory)));

    protected TDetector FindDetector<TDetector>() where TDetector : TargetDetectorController =>
        SceneObject.GetRequiredComponentInChildren<TDetector>();

    protected virtual ITargetFilter CreateFilter(TargetProcessorArgs args) =>
        new FactionAndTargetTypeFilter(args.EnemyFaction, args.AttackCapabilities);

    private ITargetRanker ChooseRanker(TargetRankerFactory rankers) => TargetRankerType switch
    {
        TargetRankerType.Equal => rankers.EqualTargetRanker,
        TargetRankerType.Offensive => rankers.OffensiveBuildableTargetRanker,
        TargetRankerType.Ship => rankers.ShipTargetRanker,
        _ => throw new ArgumentException($"No ranker is known for {TargetRankerType}."),
    };
}

/// <summary>By what a weapon chooses among the targets that it can reach.</summary>
public enum TargetRankerType
{
    /// <summary>First come, first served.</summary>
    Equal = 0,
    /// <summary>What threatens the cruiser comes first.</summary>
    Offensive = 1,
    /// <summary>What threatens ships comes first.</summary>
    Ship = 2,
}

/// <summary>For weapons whose reach is the shape that their template gives the detector.</summary>
public sealed class SquareProximityTargetProcessorWrapper : ProximityTargetProcessorWrapper
{
    protected override TargetFinder CreateTargetFinder(TargetProcessorArgs args) =>
        Own(new RangedTargetFinder(FindDetector<TargetDetectorController>(), CreateFilter(args)));
}

/// <summary>For weapons that can't hit what is too close.</summary>
public sealed class MinRangeProximityTargetProcessorWrapper : ProximityTargetProcessorWrapper
{
    /// <summary>The child object that detects what is near enough.</summary>
    public const string MAX_RANGE_DETECTOR_NAME = "MaxRangeDetector";

    /// <summary>The child object that detects what is too near.</summary>
    public const string MIN_RANGE_DETECTOR_NAME = "MinRangeDetector";

    protected override TargetFinder CreateTargetFinder(TargetProcessorArgs args) =>
        Own(new MinRangeTargetFinder(
            PrepareDetector(MAX_RANGE_DETECTOR_NAME, args.MaxRangeInM),
            PrepareDetector(MIN_RANGE_DETECTOR_NAME, args.MinRangeInM),
            CreateFilter(args)));

    private CircleTargetDetectorController PrepareDetector(string name, float radiusInM)
    {
        CircleTargetDetectorController detector =
            SceneObject.GetChild(name).GetRequiredComponent<CircleTargetDetectorController>();
        detector.Initialise(radiusInM);
        return detector;
    }
}

/// <summary>For weapons against ships that look around now and then instead of having a detector in their template.</summary>
public sealed class ManualProximityTargetProcessorWrapper : ProximityTargetProcessorWrapper
{
    protected override TargetFinder CreateTargetFinder(TargetProcessorArgs args)
    {
        ManualDetectorProvider detectorProvider = Own(
            args.CruiserTargetFactories.DetectorFactory.CreateEnemyShipTargetDetector(
                args.ParentTarget.Transform,
                args.MaxRangeInM,
                args.TargetFactories.RangeCalculatorProvider.BasicCalculator));
        return Own(new RangedTargetFinder(detectorProvider.TargetDetector, CreateFilter(args)));
    }
}

/// <summary>
/// For ships: the player's choice comes first wherever it is, then whoever shoots at the ship, then what is in range.
/// </summary>
public sealed class ShipTargetProcessorWrapper : ProximityTargetProcessorWrapper
{
    /// <summary>Puts any attacker before everything that is only in range.</summary>
    public const int ATTACKING_RANK_BOOST = 200;

    /// <summary>Finds what the ship's weapons can reach. There is one once a processor has been made.</summary>
    public TargetFinder? InRangeTargetFinder { get; private set; }

    public override ITargetProcessor CreateTargetProcessor(TargetProcessorArgs args)
    {
        TargetTrackerFactory trackers = args.CruiserTargetFactories.TrackerFactory;
        TargetRankerFactory rankers = args.TargetFactories.RankerFactory;

        InRangeTargetFinder = CreateTargetFinder(args);
        IRankedTargetTracker inRangeTracker = CreateRankedTracker(args, LeaveOutUnreachable(InRangeTargetFinder, args));

        TargetFinder attackerFinder = Own(new AttackingTargetFinder(args.ParentTarget, CreateFilter(args)));
        IRankedTargetTracker attackerTracker = Own(trackers.CreateRankedTargetTracker(
            attackerFinder, rankers.CreateBoostedRanker(rankers.ShipTargetRanker, ATTACKING_RANK_BOOST)));

        return Own(new TargetProcessor(Own(
            trackers.CreateCompositeTracker(inRangeTracker, attackerTracker, trackers.UserChosenTargetTracker))));
    }

    /// <summary>What has appeared behind the ship is no reason to stop: few of its guns could turn there.</summary>
    protected override ITargetFilter CreateFilter(TargetProcessorArgs args) =>
        new CompositeTargetFilter(base.CreateFilter(args), new TargetInFrontFilter((IUnit)args.ParentTarget));
}

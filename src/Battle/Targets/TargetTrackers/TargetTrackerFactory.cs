using Ironwake.Targets.TargetFinders;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>Makes trackers for the weapons of one cruiser. Whoever asks for one disposes of it.</summary>
/// <param name="userChosenTargetTracker">The cruiser's chosen target. It belongs to the cruiser and outlives every weapon.</param>
public class TargetTrackerFactory(IRankedTargetTracker userChosenTargetTracker)
{
    public IRankedTargetTracker UserChosenTargetTracker { get; } = userChosenTargetTracker;

    public virtual IRankedTargetTracker CreateRankedTargetTracker(TargetFinder targetFinder, ITargetRanker targetRanker) =>
        new RankedTargetTracker(targetFinder, targetRanker);

    public TargetTracker CreateTargetTracker(TargetFinder targetFinder) => new(targetFinder);

    public IRankedTargetTracker CreateCompositeTracker(params IReadOnlyList<IRankedTargetTracker> targetTrackers) =>
        new CompositeTracker(targetTrackers);

    public IRankedTargetTracker CreateUserChosenInRangeTargetTracker(TargetTracker inRangeTargetTracker) =>
        new UserChosenInRangeTargetTracker(inRangeTargetTracker, UserChosenTargetTracker);
}

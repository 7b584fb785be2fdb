namespace Ironwake.Targets.TargetTrackers;

/// <summary>
/// Offers the best target of several trackers; of equal ones, that of the first tracker. The trackers belong to
/// whoever made them: one may be the choice of the player, which outlives every weapon.
/// </summary>
public sealed class CompositeTracker : IRankedTargetTracker
{
    private readonly IReadOnlyList<IRankedTargetTracker> _targetTrackers;

    public CompositeTracker(params IReadOnlyList<IRankedTargetTracker> targetTrackers)
    {
        _targetTrackers = targetTrackers;
        foreach (IRankedTargetTracker tracker in _targetTrackers)
            tracker.HighestPriorityTargetChanged += OnTrackerChanged;
        HighestPriorityTarget = FindBest();
    }

    public event EventHandler? HighestPriorityTargetChanged;

    public RankedTarget? HighestPriorityTarget { get; private set; }

    public void DisposeManagedState()
    {
        foreach (IRankedTargetTracker tracker in _targetTrackers)
            tracker.HighestPriorityTargetChanged -= OnTrackerChanged;
    }

    private void OnTrackerChanged(object? sender, EventArgs e)
    {
        RankedTarget? best = FindBest();
        if (ReferenceEquals(best, HighestPriorityTarget))
            return;

        HighestPriorityTarget = best;
        HighestPriorityTargetChanged?.Invoke(this, EventArgs.Empty);
    }

    private RankedTarget? FindBest()
    {
        RankedTarget? best = null;
        foreach (IRankedTargetTracker tracker in _targetTrackers)
        {
            if (tracker.HighestPriorityTarget is { } offered && (best is null || offered.Rank > best.Rank))
                best = offered;
        }

        return best;
    }
}

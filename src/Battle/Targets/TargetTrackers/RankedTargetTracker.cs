/*
 * Turns a finder's found and lost events into a list sorted by rank, highest first, and announces
 * its head. A target is ranked once, when it is found, and keeps that rank until it is lost.
 * Listeners such as TargetProcessor and CompositeTracker are told only when the first place is
 * taken or vacated, not of changes further down.
 */
using Ironwake.Buildables;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>Keeps the targets that have been found, the most wanted first.</summary>
public interface IRankedTargetTracker : IManagedDisposable
{
    event EventHandler? HighestPriorityTargetChanged;

    RankedTarget? HighestPriorityTarget { get; }
}

/// <summary>A target with how much it is wanted.</summary>
public sealed record RankedTarget(ITarget Target, int Rank);

/// <summary>Keeps a finder's targets in the order of their ranks; of equal ones, the first that was found is first.</summary>
public sealed class RankedTargetTracker : IRankedTargetTracker
{
    private readonly TargetFinder _targetFinder;
    private readonly ITargetRanker _targetRanker;
    private readonly List<(ITarget Target, int Rank)> _targets = [];

    public RankedTargetTracker(TargetFinder targetFinder, ITargetRanker targetRanker)
    {
        _targetFinder = targetFinder;
        _targetRanker = targetRanker;
        // Only what the finder reports from here on is seen, so it must emit its targets after the
        // tracker has been made.
        _targetFinder.TargetFound += OnTargetFound;
        _targetFinder.TargetLost += OnTargetLost;
    }

    public event EventHandler? HighestPriorityTargetChanged;

    public RankedTarget? HighestPriorityTarget { get; private set; }

    /// <summary>
    /// Raises no event, so listeners keep the target they were last given. The finder itself is
    /// left for its owner to dispose.
    /// </summary>
    public void DisposeManagedState()
    {
        _targetFinder.TargetFound -= OnTargetFound;
        _targetFinder.TargetLost -= OnTargetLost;
        _targets.Clear();
        HighestPriorityTarget = null;
    }

    private void OnTargetFound(object? sender, TargetEventArgs e)
    {
        // A target reported twice keeps its first rank and place.
        if (e.Target.IsDestroyed || IndexOf(e.Target) >= 0)
            return;

        int rank = _targetRanker.RankTarget(e.Target);
        int place = PlaceFor(rank);
        _targets.Insert(place, (e.Target, rank));
        if (place == 0)
            TakeFirst();
    }

    private void OnTargetLost(object? sender, TargetEventArgs e)
    {
        int place = IndexOf(e.Target);
        if (place < 0)
            return;

        _targets.RemoveAt(place);
        if (place == 0)
            TakeFirst();
    }

    private void TakeFirst()
    {
        // A new record each time, which CompositeTracker relies on, as it compares by reference to
        // notice a change.
        HighestPriorityTarget = _targets.Count > 0 ? new RankedTarget(_targets[0].Target, _targets[0].Rank) : null;
        HighestPriorityTargetChanged?.Invoke(this, EventArgs.Empty);
    }

    private int IndexOf(ITarget target)
    {
        for (int i = 0; i < _targets.Count; i++)
        {
            if (_targets[i].Target == target)
                return i;
        }

        return -1;
    }

    private int PlaceFor(int rank)
    {
        int place = 0;
        // Equal ranks are passed over, so a newcomer goes behind them: among 50, 30, 30, a new 30
        // lands at place 3 and a 40 at place 1.
        while (place < _targets.Count && _targets[place].Rank >= rank)
            place++;
        return place;
    }
}

using Ironwake.Buildables;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers.Ranking;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>Keeps a finder's targets in the order of their ranks; of equal ones, the first that was found is first.</summary>
public sealed class RankedTargetTracker : IRankedTargetTracker
{
    private readonly ITargetFinder _targetFinder;
    private readonly ITargetRanker _targetRanker;
    private readonly List<RankedTarget> _targets = [];

    public RankedTargetTracker(ITargetFinder targetFinder, ITargetRanker targetRanker)
    {
        _targetFinder = targetFinder;
        _targetRanker = targetRanker;
        _targetFinder.TargetFound += OnTargetFound;
        _targetFinder.TargetLost += OnTargetLost;
    }

    public event EventHandler? HighestPriorityTargetChanged;

    public RankedTarget? HighestPriorityTarget => _targets.Count > 0 ? _targets[0] : null;

    public void DisposeManagedState()
    {
        _targetFinder.TargetFound -= OnTargetFound;
        _targetFinder.TargetLost -= OnTargetLost;
        _targets.Clear();
    }

    private void OnTargetFound(object? sender, TargetEventArgs e)
    {
        if (e.Target.IsDestroyed || IndexOf(e.Target) >= 0)
            return;

        RankedTarget found = new(e.Target, _targetRanker.RankTarget(e.Target));
        int place = PlaceFor(found.Rank);
        _targets.Insert(place, found);
        if (place == 0)
            HighestPriorityTargetChanged?.Invoke(this, EventArgs.Empty);
    }

    private void OnTargetLost(object? sender, TargetEventArgs e)
    {
        int place = IndexOf(e.Target);
        if (place < 0)
            return;

        _targets.RemoveAt(place);
        if (place == 0)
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
        while (place < _targets.Count && _targets[place].Rank >= rank)
            place++;
        return place;
    }
}

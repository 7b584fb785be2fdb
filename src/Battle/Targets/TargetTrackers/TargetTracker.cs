/*
 * Mirrors a finder's found and lost events in a set, so that other code can ask whether a target
 * is among those currently found. A repeated find or the loss of an unknown target changes nothing
 * and raises no event.
 */
using Ironwake.Buildables;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>Keeps the targets that have been found, without an order of rank.</summary>
public sealed class TargetTracker : IManagedDisposable
{
    private readonly TargetFinder _targetFinder;
    private readonly HashSet<ITarget> _targets = [];

    public TargetTracker(TargetFinder targetFinder)
    {
        _targetFinder = targetFinder;
        _targetFinder.TargetFound += OnTargetFound;
        _targetFinder.TargetLost += OnTargetLost;
    }

    public event EventHandler? TargetsChanged;

    public bool ContainsTarget(ITarget target) => _targets.Contains(target);

    public void DisposeManagedState()
    {
        _targetFinder.TargetFound -= OnTargetFound;
        _targetFinder.TargetLost -= OnTargetLost;
        _targets.Clear();
        // Raised even if the set was already empty, unlike in RankedTargetTracker, which disposes
        // silently. It follows the clearing, so listeners that call ContainsTarget get false.
        TargetsChanged?.Invoke(this, EventArgs.Empty);
    }

    private void OnTargetFound(object? sender, TargetEventArgs e)
    {
        if (_targets.Add(e.Target))
            TargetsChanged?.Invoke(this, EventArgs.Empty);
    }

    private void OnTargetLost(object? sender, TargetEventArgs e)
    {
        if (_targets.Remove(e.Target))
            TargetsChanged?.Invoke(this, EventArgs.Empty);
    }
}

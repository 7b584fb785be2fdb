using Ironwake.Buildables;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetFinders;

/// <summary>
/// Picks from what detectors report the targets that its owner cares for. It remembers what it has reported found, so each
/// find is followed by one loss, even if the target would no longer be found by then.
/// </summary>
public abstract class TargetFinder : IManagedDisposable
{
    private readonly HashSet<ITarget> _foundTargets = [];

    public event EventHandler<TargetEventArgs>? TargetFound;

    public event EventHandler<TargetEventArgs>? TargetLost;

    protected IReadOnlyCollection<ITarget> FoundTargets => _foundTargets;

    public abstract void DisposeManagedState();

    protected bool HasFound(ITarget target) => _foundTargets.Contains(target);

    protected void ReportFound(ITarget target)
    {
        if (!target.IsDestroyed && _foundTargets.Add(target))
            TargetFound?.Invoke(this, new TargetEventArgs(target));
    }

    protected void ReportLost(ITarget target)
    {
        if (_foundTargets.Remove(target))
            TargetLost?.Invoke(this, new TargetEventArgs(target));
    }
}

using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Targets.TargetFinders;

/// <summary>Finds the fitting targets that a detector reports.</summary>
public sealed class RangedTargetFinder : TargetFinder
{
    private readonly ITargetDetector _enemyDetector;
    private readonly ITargetFilter _targetFilter;

    public RangedTargetFinder(ITargetDetector enemyDetector, ITargetFilter targetFilter)
    {
        _enemyDetector = enemyDetector;
        _targetFilter = targetFilter;

        _enemyDetector.TargetEntered += OnTargetEntered;
        _enemyDetector.TargetExited += OnTargetExited;
        _enemyDetector.StartDetecting(targetFilter.RuledOut);
    }

    public override void DisposeManagedState()
    {
        _enemyDetector.TargetEntered -= OnTargetEntered;
        _enemyDetector.TargetExited -= OnTargetExited;
    }

    private void OnTargetEntered(object? sender, TargetEventArgs e)
    {
        if (_targetFilter.IsMatch(e.Target))
            ReportFound(e.Target);
    }

    private void OnTargetExited(object? sender, TargetEventArgs e) => ReportLost(e.Target);
}

using Ironwake.Buildables;
using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Targets.TargetFinders;

/// <summary>Finds the fitting targets between two ranges, for weapons that can't hit what is too close.</summary>
public sealed class MinRangeTargetFinder : TargetFinder
{
    private readonly ITargetDetector _maxRangeDetector;
    private readonly ITargetDetector _minRangeDetector;
    private readonly ITargetFilter _targetFilter;

    // The detectors report a target that appears close by in any order, so both answers are kept.
    private readonly HashSet<ITarget> _withinMaxRange = [];
    private readonly HashSet<ITarget> _withinMinRange = [];

    public MinRangeTargetFinder(
        ITargetDetector maxRangeDetector, ITargetDetector minRangeDetector, ITargetFilter targetFilter)
    {
        _maxRangeDetector = maxRangeDetector;
        _minRangeDetector = minRangeDetector;
        _targetFilter = targetFilter;

        _maxRangeDetector.TargetEntered += OnMaxRangeEntered;
        _maxRangeDetector.TargetExited += OnMaxRangeExited;
        _minRangeDetector.TargetEntered += OnMinRangeEntered;
        _minRangeDetector.TargetExited += OnMinRangeExited;
        _maxRangeDetector.StartDetecting(targetFilter.RuledOut);
        _minRangeDetector.StartDetecting(targetFilter.RuledOut);
    }

    public override void DisposeManagedState()
    {
        _maxRangeDetector.TargetEntered -= OnMaxRangeEntered;
        _maxRangeDetector.TargetExited -= OnMaxRangeExited;
        _minRangeDetector.TargetEntered -= OnMinRangeEntered;
        _minRangeDetector.TargetExited -= OnMinRangeExited;
    }

    private void OnMaxRangeEntered(object? sender, TargetEventArgs e)
    {
        _withinMaxRange.Add(e.Target);
        ReportIfInReach(e.Target);
    }

    private void OnMaxRangeExited(object? sender, TargetEventArgs e)
    {
        _withinMaxRange.Remove(e.Target);
        ReportLost(e.Target);
    }

    private void OnMinRangeEntered(object? sender, TargetEventArgs e)
    {
        _withinMinRange.Add(e.Target);
        ReportLost(e.Target);
    }

    private void OnMinRangeExited(object? sender, TargetEventArgs e)
    {
        _withinMinRange.Remove(e.Target);
        ReportIfInReach(e.Target);
    }

    private void ReportIfInReach(ITarget target)
    {
        if (_withinMaxRange.Contains(target) && !_withinMinRange.Contains(target) && _targetFilter.IsMatch(target))
            ReportFound(target);
    }
}

using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Utils.BattleScene;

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

/// <summary>
/// A detector finds a target by its nearest corner, but a gun shoots only when the point that it aims at is in range. One
/// that lies still between the two would hold the gun for ever, so it is left out while there are others to shoot at.
/// </summary>
public sealed class ReachableTargetFinder : TargetFinder
{
    private readonly ITargetFinder _baseFinder;
    private readonly Func<ITarget, bool> _isInReach;
    private readonly IUpdater _updater;
    private readonly List<ITarget> _detected = [];
    private readonly EventHandler _onUpdated;

    public ReachableTargetFinder(ITargetFinder baseFinder, Func<ITarget, bool> isInReach, IUpdater updater)
    {
        _baseFinder = baseFinder;
        _isInReach = isInReach;
        _updater = updater;
        _onUpdated = OnUpdated;
        _baseFinder.TargetFound += OnTargetFound;
        _baseFinder.TargetLost += OnTargetLost;
    }

    public override void DisposeManagedState()
    {
        _baseFinder.TargetFound -= OnTargetFound;
        _baseFinder.TargetLost -= OnTargetLost;
        _updater.Updated -= _onUpdated;
        _detected.Clear();
    }

    private void OnTargetFound(object? sender, TargetEventArgs e)
    {
        _detected.Add(e.Target);
        if (_detected.Count == 2)
            _updater.Updated += _onUpdated;
        ReportFound(e.Target);
    }

    private void OnTargetLost(object? sender, TargetEventArgs e)
    {
        bool isOneLeft = _detected.Remove(e.Target) && _detected.Count == 1;
        ReportLost(e.Target);
        if (!isOneLeft)
            return;

        _updater.Updated -= _onUpdated;
        ReportFound(_detected[0]);
    }

    private void OnUpdated(object? sender, EventArgs e)
    {
        for (int i = 0; i < _detected.Count; i++)
        {
            ITarget target = _detected[i];
            if (_detected.Count == 1 || target.Velocity != Vector2.Zero || _isInReach(target))
                ReportFound(target);
            else
                ReportLost(target);
        }
    }
}

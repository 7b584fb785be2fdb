using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Targets.TargetFinders;

/// <summary>
/// A detector finds a target by its nearest corner and on all sides, but a gun shoots only at a point that is in range and
/// that it can turn to. A target that lies still elsewhere would hold the gun for ever, so it is left out while there are
/// others to shoot at.
/// </summary>
public sealed class ReachableTargetFinder : TargetFinder
{
    private readonly TargetFinder _baseFinder;
    private readonly Func<ITarget, bool> _isInReach;
    private readonly IUpdater _updater;
    private readonly List<ITarget> _detected = [];
    private readonly EventHandler _onUpdated;

    public ReachableTargetFinder(TargetFinder baseFinder, Func<ITarget, bool> isInReach, IUpdater updater)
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

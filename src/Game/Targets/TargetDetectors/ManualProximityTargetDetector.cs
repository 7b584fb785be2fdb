using Ironwake.Buildables;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>
/// Detects which of a cruiser's units are near by measuring the distance to each of them whenever it is asked to.
/// </summary>
/// <param name="parentTransform">The thing around which targets are detected.</param>
/// <param name="potentialTargets">A list that its owner keeps up to date.</param>
public sealed class ManualProximityTargetDetector(
    ITransform parentTransform,
    IReadOnlyList<ITarget> potentialTargets,
    float detectionRange,
    IRangeCalculator rangeCalculator) : ITargetDetector
{
    private readonly HashSet<ITarget> _currentInRangeTargets = [];
    private readonly HashSet<ITarget> _newInRangeTargets = [];
    private readonly List<ITarget> _enteredTargets = [];
    private readonly List<ITarget> _exitedTargets = [];

    public event EventHandler<TargetEventArgs>? TargetEntered;

    public event EventHandler<TargetEventArgs>? TargetExited;

    /// <summary>There is nothing to start: <see cref="Detect"/> does the work.</summary>
    public void StartDetecting(TargetGroups unwanted = default) { }

    /// <summary>Reports what has left since the last call, then what has come.</summary>
    public void Detect()
    {
        FindChanges();

        // Listeners may destroy targets and so change the list of potential ones, but not these.
        foreach (ITarget target in _exitedTargets)
        {
            _currentInRangeTargets.Remove(target);
            TargetExited?.Invoke(this, new TargetEventArgs(target));
        }

        foreach (ITarget target in _enteredTargets)
        {
            _currentInRangeTargets.Add(target);
            TargetEntered?.Invoke(this, new TargetEventArgs(target));
        }
    }

    private void FindChanges()
    {
        _newInRangeTargets.Clear();
        _enteredTargets.Clear();
        _exitedTargets.Clear();

        for (int i = 0; i < potentialTargets.Count; i++)
        {
            ITarget target = potentialTargets[i];
            if (!rangeCalculator.IsInRange(parentTransform, target, detectionRange))
                continue;

            _newInRangeTargets.Add(target);
            if (!_currentInRangeTargets.Contains(target))
                _enteredTargets.Add(target);
        }

        foreach (ITarget target in _currentInRangeTargets)
        {
            if (!_newInRangeTargets.Contains(target))
                _exitedTargets.Add(target);
        }
    }
}

using System.Numerics;
using System.Runtime.InteropServices;
using Ironwake.Buildables;
using Ironwake.Cruisers.Construction;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>
/// Detects which of a cruiser's units are near by measuring the distance to each of them whenever it is asked to.
/// </summary>
/// <param name="parentTransform">The thing around which targets are detected.</param>
/// <param name="potentialTargets">A list that its owner keeps up to date.</param>
public sealed class ManualProximityTargetDetector(
    ITransform parentTransform,
    TargetList potentialTargets,
    float detectionRange,
    IRangeCalculator rangeCalculator) : ITargetDetector
{
    private readonly HashSet<ITarget> _currentInRangeTargets = [];
    private readonly List<ITarget> _newInRangeTargets = [];
    private readonly List<ITarget> _exitedTargets = [];

    // Stays set if a listener throws, so that the next call reports the rest.
    private bool _hasNews;

    public event EventHandler<TargetEventArgs>? TargetEntered;

    public event EventHandler<TargetEventArgs>? TargetExited;

    /// <summary>There is nothing to start: <see cref="Detect"/> does the work.</summary>
    public void StartDetecting(TargetGroups unwanted = default) { }

    /// <summary>Reports what has left since the last call, then what has come.</summary>
    public void Detect()
    {
        _hasNews |= FindTargetsInRange();
        if (!_hasNews)
            return;

        _exitedTargets.Clear();
        foreach (ITarget target in _currentInRangeTargets)
        {
            if (!IsInRangeNow(target))
                _exitedTargets.Add(target);
        }

        // Listeners may destroy targets and so change the list of potential ones, but not these.
        foreach (ITarget target in _exitedTargets)
        {
            _currentInRangeTargets.Remove(target);
            TargetExited?.Invoke(this, new TargetEventArgs(target));
        }

        foreach (ITarget target in _newInRangeTargets)
        {
            if (_currentInRangeTargets.Add(target))
                TargetEntered?.Invoke(this, new TargetEventArgs(target));
        }

        _hasNews = false;
    }

    // Quicker than Contains, which asks each target whether it equals the other.
    private bool IsInRangeNow(ITarget target)
    {
        foreach (ITarget other in _newInRangeTargets)
        {
            if (other == target)
                return true;
        }

        return false;
    }

    /// <summary>Answers whether they are others than the last time, which they seldom are.</summary>
    private bool FindTargetsInRange()
    {
        Vector2 position = parentTransform.Position.AsVector2();
        int count = 0;
        bool hasChanged = false;
        ReadOnlySpan<TargetExtent> extents = potentialTargets.Measure();
        foreach (int i in FindAbreast(extents, position.X, stackalloc int[extents.Length]))
        {
            if (!rangeCalculator.IsInRange(position, extents[i], detectionRange))
                continue;

            ITarget target = potentialTargets[i];
            if (count == _newInRangeTargets.Count || _newInRangeTargets[count] != target)
            {
                _newInRangeTargets.Insert(count, target);
                hasChanged = true;
            }

            count++;
        }

        hasChanged |= count < _newInRangeTargets.Count;
        CollectionsMarshal.SetCount(_newInRangeTargets, count);
        return hasChanged;
    }

    /// <summary>Sorts out what is too far to the side. It has no branch, which the processor would often guess wrong.</summary>
    private Span<int> FindAbreast(ReadOnlySpan<TargetExtent> extents, float x, Span<int> found)
    {
        int count = 0;
        for (int i = 0; i < extents.Length; i++)
        {
            found[count] = i;
            count += MathF.Abs(extents[i].Position.X - x) - extents[i].WidthInM / 2 > detectionRange ? 0 : 1;
        }

        return found[..count];
    }
}

/// <summary>Lets a detector look around on every tick.</summary>
public sealed class ManualDetectorPoller : IManagedDisposable
{
    private readonly ManualProximityTargetDetector _manualDetector;
    private readonly IUpdater _updater;

    public ManualDetectorPoller(ManualProximityTargetDetector manualDetector, IUpdater updater)
    {
        _manualDetector = manualDetector;
        _updater = updater;
        _updater.Updated += OnUpdated;
    }

    public void DisposeManagedState() => _updater.Updated -= OnUpdated;

    private void OnUpdated(object? sender, EventArgs e)
    {
        if (FactoryProvider.Role.IsSimulating)
            _manualDetector.Detect();
    }
}

/// <summary>A detector that looks around by itself until its owner disposes of it here.</summary>
public sealed class ManualDetectorProvider(ManualDetectorPoller detectorPoller, ManualProximityTargetDetector targetDetector)
    : IManagedDisposable
{
    public ManualProximityTargetDetector TargetDetector { get; } = targetDetector;

    public void DisposeManagedState() => detectorPoller.DisposeManagedState();
}

/// <summary>
/// Makes the detectors that units of one cruiser carry. What decides quickly looks around often, the others save the
/// effort.
/// </summary>
public sealed class TargetDetectorFactory(UnitTargets enemyTargets, UnitTargets friendlyTargets, IUpdaterProvider updaterProvider)
{
    public ManualDetectorProvider CreateEnemyShipTargetDetector(
        ITransform parentTransform, float detectionRange, IRangeCalculator rangeCalculator) =>
        CreateTargetDetector(
            parentTransform, detectionRange, rangeCalculator, enemyTargets.Ships, updaterProvider.SlowUpdater);

    public ManualDetectorProvider CreateFriendlyShipTargetDetector(
        ITransform parentTransform, float detectionRange, IRangeCalculator rangeCalculator) =>
        CreateTargetDetector(
            parentTransform, detectionRange, rangeCalculator, friendlyTargets.Ships, updaterProvider.PhysicsUpdater);

    public ManualDetectorProvider CreateEnemyAircraftTargetDetector(
        ITransform parentTransform, float detectionRange, IRangeCalculator rangeCalculator) =>
        CreateTargetDetector(
            parentTransform, detectionRange, rangeCalculator, enemyTargets.Aircraft, updaterProvider.VerySlowUpdater);

    public ManualDetectorProvider CreateEnemyShipAndAircraftTargetDetector(
        ITransform parentTransform, float detectionRange, IRangeCalculator rangeCalculator) =>
        CreateTargetDetector(
            parentTransform, detectionRange, rangeCalculator, enemyTargets.ShipsAndAircraft, updaterProvider.VerySlowUpdater);

    private static ManualDetectorProvider CreateTargetDetector(
        ITransform parentTransform,
        float detectionRange,
        IRangeCalculator rangeCalculator,
        TargetList potentialTargets,
        IUpdater updater)
    {
        ManualProximityTargetDetector detector = new(parentTransform, potentialTargets, detectionRange, rangeCalculator);
        return new ManualDetectorProvider(new ManualDetectorPoller(detector, updater), detector);
    }
}

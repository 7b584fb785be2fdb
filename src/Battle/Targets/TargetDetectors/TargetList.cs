using System.Collections;
using System.Numerics;
using System.Runtime.InteropServices;
using Ironwake.Buildables;
using Ironwake.Engine;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Targets that many detectors measure their distance to, in the order in which they were added.</summary>
public sealed class TargetList : IReadOnlyList<ITarget>
{
    private const int NoStep = -1;

    private readonly List<ITarget> _targets = [];
    private readonly List<TargetExtent> _extents = [];
    private int _measuredStep = NoStep;

    public int Count => _targets.Count;

    public ITarget this[int index] => _targets[index];

    public void Add(ITarget target)
    {
        _targets.Add(target);
        _measuredStep = NoStep;
    }

    public void Remove(ITarget target)
    {
        if (_targets.Remove(target))
            _measuredStep = NoStep;
    }

    /// <summary>
    /// Where the targets are, in their order. Bodies move only after a physics step's ticks, so all who ask within one
    /// step share one measurement.
    /// </summary>
    public ReadOnlySpan<TargetExtent> Measure()
    {
        Clock clock = GameHost.Current.Clock;
        int step = clock.IsInStep ? clock.StepCount : NoStep;
        if (step == NoStep || step != _measuredStep)
        {
            _extents.Clear();
            foreach (ITarget target in _targets)
                _extents.Add(TargetExtent.Of(target));
            _measuredStep = step;
        }

        return CollectionsMarshal.AsSpan(_extents);
    }

    public IEnumerator<ITarget> GetEnumerator() => _targets.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>Where a target's middle is, and how long it is.</summary>
public readonly record struct TargetExtent(Vector2 Position, float WidthInM)
{
    public static TargetExtent Of(ITarget target) => new(target.Position, target.Size.X);
}

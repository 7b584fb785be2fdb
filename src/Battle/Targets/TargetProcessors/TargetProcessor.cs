using Ironwake.Buildables;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils;

namespace Ironwake.Targets.TargetProcessors;

/// <summary>Hands the most wanted target to its consumers, now and whenever it changes.</summary>
public interface ITargetProcessor : IManagedDisposable
{
    void AddTargetConsumer(ITargetConsumer targetConsumer);

    void RemoveTargetConsumer(ITargetConsumer targetConsumer);
}

/// <summary>Something that is told what to attack.</summary>
public interface ITargetConsumer
{
    ITarget? Target { set; }
}

/// <summary>Hands its consumers the best target of a tracker.</summary>
public sealed class TargetProcessor : ITargetProcessor
{
    private readonly IRankedTargetTracker _rankedTargetTracker;

    // Replaced on every change, so that a consumer may add or remove others while all are being told.
    private ITargetConsumer[] _targetConsumers = [];

    public TargetProcessor(IRankedTargetTracker rankedTargetTracker)
    {
        _rankedTargetTracker = rankedTargetTracker;
        _rankedTargetTracker.HighestPriorityTargetChanged += OnTargetChanged;
    }

    private ITarget? CurrentTarget => _rankedTargetTracker.HighestPriorityTarget?.Target;

    public void AddTargetConsumer(ITargetConsumer targetConsumer)
    {
        _targetConsumers = [.. _targetConsumers, targetConsumer];
        targetConsumer.Target = CurrentTarget;
    }

    /// <summary>The consumer keeps its last target.</summary>
    public void RemoveTargetConsumer(ITargetConsumer targetConsumer)
    {
        int place = Array.IndexOf(_targetConsumers, targetConsumer);
        if (place >= 0)
            _targetConsumers = [.. _targetConsumers[..place], .. _targetConsumers[(place + 1)..]];
    }

    public void DisposeManagedState() => _rankedTargetTracker.HighestPriorityTargetChanged -= OnTargetChanged;

    private void OnTargetChanged(object? sender, EventArgs e)
    {
        foreach (ITargetConsumer consumer in _targetConsumers)
            consumer.Target = CurrentTarget;
    }
}

/// <summary>Hands every consumer the same target for good.</summary>
public sealed class StaticTargetProcessor(ITarget target) : ITargetProcessor
{
    public void AddTargetConsumer(ITargetConsumer targetConsumer) => targetConsumer.Target = target;

    public void RemoveTargetConsumer(ITargetConsumer targetConsumer) { }

    public void DisposeManagedState() { }
}

using Ironwake.Utils;

namespace Ironwake.Targets.TargetTrackers;

/// <summary>Keeps the targets that have been found, the most wanted first.</summary>
public interface IRankedTargetTracker : IManagedDisposable
{
    event EventHandler? HighestPriorityTargetChanged;

    RankedTarget? HighestPriorityTarget { get; }
}

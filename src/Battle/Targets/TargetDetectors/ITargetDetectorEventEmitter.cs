using Ironwake.Buildables;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Raises a detector's events.</summary>
public interface ITargetDetectorEventEmitter
{
    void InvokeTargetEnteredEvent(ITarget target);

    void InvokeTargetExitedEvent(ITarget target);
}

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Tells what comes near and what leaves again.</summary>
public interface ITargetDetector
{
    event EventHandler<TargetEventArgs>? TargetEntered;

    event EventHandler<TargetEventArgs>? TargetExited;

    void StartDetecting();
}

using Ironwake.Utils;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>A detector that looks around by itself until its owner disposes of it here.</summary>
public sealed class ManualDetectorProvider(ManualDetectorPoller detectorPoller, ManualProximityTargetDetector targetDetector)
    : IManagedDisposable
{
    public ManualProximityTargetDetector TargetDetector { get; } = targetDetector;

    public void DisposeManagedState() => detectorPoller.DisposeManagedState();
}

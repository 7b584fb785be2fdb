using Ironwake.Utils;
using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.Factories;

namespace Ironwake.Targets.TargetDetectors;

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

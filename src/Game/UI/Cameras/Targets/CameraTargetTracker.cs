using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>Watches whether the camera shows a target, which may itself change.</summary>
public class CameraTargetTracker
{
    private readonly ICamera _camera;
    private readonly Func<CameraTarget> _getTarget;
    private readonly CameraTargetEqualityCalculator _equalityCalculator;
    private readonly SettableBroadcastingProperty<bool> _isOnTarget;

    public CameraTargetTracker(
        ICamera camera, Func<CameraTarget> getTarget, CameraTargetEqualityCalculator equalityCalculator)
    {
        _camera = camera;
        _getTarget = getTarget;
        _equalityCalculator = equalityCalculator;
        _isOnTarget = new SettableBroadcastingProperty<bool>(FindIsOnTarget());
        IsOnTarget = new BroadcastingProperty<bool>(_isOnTarget);
        _camera.PositionChanged += OnCameraChanged;
        _camera.OrthographicSizeChanged += OnCameraChanged;
    }

    public virtual IBroadcastingProperty<bool> IsOnTarget { get; }

    private void OnCameraChanged(object? sender, EventArgs e) => _isOnTarget.Value = FindIsOnTarget();

    private bool FindIsOnTarget() => _equalityCalculator.IsOnTarget(_getTarget(), _camera);
}

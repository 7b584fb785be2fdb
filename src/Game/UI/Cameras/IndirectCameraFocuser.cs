using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras;

/// <summary>
/// Leads the camera from one cruiser to the other by way of the overview, in place of a slide across the whole sea at
/// close range. Any other order makes it forget the second half of the way.
/// </summary>
public sealed class IndirectCameraFocuser : ICameraFocuser
{
    public const float INDIRECTION_BUFFER_IN_M = 10;

    private readonly ICameraFocuser _coreFocuser;
    private readonly ICamera _camera;
    private readonly CameraTargetTracker _overviewTargetTracker;
    private IndirectFocusTarget _pendingTarget;

    public IndirectCameraFocuser(ICameraFocuser coreFocuser, ICamera camera, CameraTargetTracker overviewTargetTracker)
    {
        _coreFocuser = coreFocuser;
        _camera = camera;
        _overviewTargetTracker = overviewTargetTracker;
        _overviewTargetTracker.IsOnTarget.ValueChanged += OnIsOnOverviewChanged;
    }

    public void FocusOnLeftCruiser()
    {
        if (_camera.Position.X < INDIRECTION_BUFFER_IN_M)
            Direct().FocusOnLeftCruiser();
        else
            FocusIndirectly(IndirectFocusTarget.PlayerCruiser);
    }

    public void FocusOnRightCruiser()
    {
        if (_camera.Position.X > -INDIRECTION_BUFFER_IN_M)
            Direct().FocusOnRightCruiser();
        else
            FocusIndirectly(IndirectFocusTarget.AICruiser);
    }

    public void FocusOnLeftCruiserDeath() => Direct().FocusOnLeftCruiserDeath();

    public void FocusOnLeftCruiserNuke() => Direct().FocusOnLeftCruiserNuke();

    public void FocusOnLeftNavalFactory() => Direct().FocusOnLeftNavalFactory();

    public void FocusOnRightCruiserDeath() => Direct().FocusOnRightCruiserDeath();

    public void FocusOnRightCruiserNuke() => Direct().FocusOnRightCruiserNuke();

    public void FocusOnRightNavalFactory() => Direct().FocusOnRightNavalFactory();

    public void FocusMidLeft() => Direct().FocusMidLeft();

    public void FocusOnOverview() => Direct().FocusOnOverview();

    /// <summary>The player has taken the camera, and must not find it on its way again later.</summary>
    public void ForgetPendingView() => _pendingTarget = IndirectFocusTarget.None;

    /// <summary>The focuser for an order that replaces what was pending.</summary>
    private ICameraFocuser Direct()
    {
        _pendingTarget = IndirectFocusTarget.None;
        return _coreFocuser;
    }

    private void FocusIndirectly(IndirectFocusTarget target)
    {
        _pendingTarget = target;
        _coreFocuser.FocusOnOverview();
        if (_overviewTargetTracker.IsOnTarget.Value)
            CompleteIndirectFocus();
    }

    private void OnIsOnOverviewChanged(object? sender, EventArgs e)
    {
        if (_overviewTargetTracker.IsOnTarget.Value)
            CompleteIndirectFocus();
    }

    private void CompleteIndirectFocus()
    {
        IndirectFocusTarget target = _pendingTarget;
        _pendingTarget = IndirectFocusTarget.None;
        switch (target)
        {
            case IndirectFocusTarget.None:
                break;
            case IndirectFocusTarget.PlayerCruiser:
                _coreFocuser.FocusOnLeftCruiser();
                break;
            case IndirectFocusTarget.AICruiser:
                _coreFocuser.FocusOnRightCruiser();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(target), target, null);
        }
    }
}

/// <summary>Where the camera goes on to after the overview.</summary>
internal enum IndirectFocusTarget
{
    None = 0,
    PlayerCruiser = 1,
    AICruiser = 2,
}

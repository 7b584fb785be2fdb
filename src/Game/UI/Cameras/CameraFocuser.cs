using Ironwake.UI.Cameras.Adjusters;
using Ironwake.UI.Cameras.Targets;
using Ironwake.UI.Cameras.Targets.Providers;

namespace Ironwake.UI.Cameras;

/// <summary>Gives the camera its named targets. The end of a cruiser trumps all that the player does.</summary>
public sealed class CameraFocuser(
    ICameraTargets targets, StaticCameraTargetProvider trumpTargetProvider,
    StaticCameraTargetProvider defaultTargetProvider, CameraTransitionSpeedManager transitionSpeedManager) : ICameraFocuser
{
    public void FocusOnLeftCruiser() => Focus(targets.PlayerCruiserTarget);

    public void FocusOnLeftCruiserDeath() => FocusForGood(targets.PlayerCruiserDeathTarget);

    public void FocusOnLeftCruiserNuke() => FocusForGood(targets.PlayerCruiserNukedTarget);

    public void FocusOnLeftNavalFactory() => Focus(targets.PlayerNavalFactoryTarget);

    public void FocusOnRightCruiser() => Focus(targets.EnemyCruiserTarget);

    public void FocusOnRightCruiserDeath() => FocusForGood(targets.EnemyCruiserDeathTarget);

    public void FocusOnRightCruiserNuke() => FocusForGood(targets.EnemyCruiserNukedTarget);

    public void FocusOnRightNavalFactory() => Focus(targets.EnemyNavalFactoryTarget);

    public void FocusMidLeft() => Focus(targets.MidLeftTarget);

    public void FocusOnOverview() => Focus(targets.OverviewTarget);

    private void Focus(CameraTarget target)
    {
        transitionSpeedManager.SetNormalTransitionSpeed();
        defaultTargetProvider.SetTarget(target);
    }

    private void FocusForGood(CameraTarget target)
    {
        transitionSpeedManager.SetSlowTransitionSpeed();
        trumpTargetProvider.SetTarget(target);
    }
}

/*
 * Turns requests for a named view into a target on one of two providers. Ordinary views go to the
 * default provider at normal speed, the ends of cruisers to the trump provider at slow speed.
 * Targets are read from CameraTargets at each call, so a refreshed view is used the next time it
 * is asked for. CruiserDeathCameraFocuser picks the ending view and asks an ICameraFocuser for it.
 */
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.UI.Cameras.Targets;

namespace Ironwake.UI.Cameras;

/// <summary>Gives the camera its named targets. The end of a cruiser trumps all that the player does.</summary>
public sealed class CameraFocuser(
    CameraTargets targets, StaticCameraTargetProvider trumpTargetProvider,
    StaticCameraTargetProvider defaultTargetProvider, CameraTransitionSpeedManager transitionSpeedManager) : ICameraFocuser
{
    /// <summary>
    /// The Player targets show the left cruiser and the Enemy targets the right one, whichever of
    /// them the player commands.
    /// </summary>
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

    /// <summary>
    /// Nothing in this class clears the trump target; a later Focus changes just the default target
    /// and the speed.
    /// </summary>
    private void FocusForGood(CameraTarget target)
    {
        transitionSpeedManager.SetSlowTransitionSpeed();
        trumpTargetProvider.SetTarget(target);
    }
}

/// <summary>Shows how a cruiser ends; a nuclear blast needs a wider view.</summary>
public sealed class CruiserDeathCameraFocuser(ICameraFocuser cameraFocuser)
{
    public void FocusOnLosingCruiser(ICruiser losingCruiser)
    {
        // A null source does not match the pattern, so it counts as an ordinary death.
        bool wasNuked = losingCruiser.LastDamagedSource is INukeLauncher;
        if (losingCruiser.IsOnTheLeft() && wasNuked)
            cameraFocuser.FocusOnLeftCruiserNuke();
        else if (losingCruiser.IsOnTheLeft())
            cameraFocuser.FocusOnLeftCruiserDeath();
        else if (wasNuked)
            cameraFocuser.FocusOnRightCruiserNuke();
        else
            cameraFocuser.FocusOnRightCruiserDeath();
    }
}

/*
 * Picks one of four ending views by the loser's side and its last source of damage, which is read
 * at the call, so the fatal damage must be recorded by then.
 */
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;

namespace Ironwake.UI.Cameras;

/// <summary>Shows how a cruiser ends; a nuclear blast needs a wider view.</summary>
public class CruiserDeathCameraFocuser(ICameraFocuser cameraFocuser)
{
    public virtual void FocusOnLosingCruiser(ICruiser losingCruiser)
    {
        // A null source gives false and so an ordinary death.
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

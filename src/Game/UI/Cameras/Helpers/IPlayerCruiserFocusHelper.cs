namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Shows the player where a chosen building can go.</summary>
public interface IPlayerCruiserFocusHelper
{
    /// <summary>For a building that goes anywhere on the cruiser.</summary>
    void FocusOnPlayerCruiserIfNeeded();

    /// <summary>For a building that goes to the bow.</summary>
    void FocusOnPlayerBowSlotIfNeeded();
}

namespace Ironwake.UI.Cameras;

/// <summary>
/// Points the camera at the places that matter in a battle. The player's cruiser lies on the left, the enemy's on the
/// right. Each call sets the target and returns at once.
/// </summary>
public interface ICameraFocuser
{
    void FocusOnLeftCruiser();

    void FocusOnLeftCruiserDeath();

    void FocusOnLeftCruiserNuke();

    void FocusOnLeftNavalFactory();

    void FocusOnRightCruiser();

    void FocusOnRightCruiserDeath();

    void FocusOnRightCruiserNuke();

    void FocusOnRightNavalFactory();

    void FocusMidLeft();

    void FocusOnOverview();
}

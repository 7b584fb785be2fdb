namespace Ironwake.UI.Cameras;

/// <summary>
/// Points the camera at the places that matter in a battle. Each call sets the target and returns at once.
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

namespace Ironwake.UI.Cameras;

/// <summary>Points the camera at the named views of a battle.</summary>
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

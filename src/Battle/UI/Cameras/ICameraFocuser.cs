using Ironwake.Cruisers;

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

/// <summary>Points the camera at a cruiser, on whichever side it lies.</summary>
public static class CameraFocuserExtensions
{
    public static void FocusOnCruiser(this ICameraFocuser focuser, ICruiser cruiser)
    {
        if (cruiser.IsOnTheLeft())
            focuser.FocusOnLeftCruiser();
        else
            focuser.FocusOnRightCruiser();
    }

    public static void FocusOnNavalFactory(this ICameraFocuser focuser, ICruiser cruiser)
    {
        if (cruiser.IsOnTheLeft())
            focuser.FocusOnLeftNavalFactory();
        else
            focuser.FocusOnRightNavalFactory();
    }
}

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>The kinds of things that the loadout shows.</summary>
public enum ItemFamily
{
    Hulls = 0,
    Buildings = 1,
    Units = 2,
    Profile = 3,
    Heckles = 4,
    Captains = 5,
}

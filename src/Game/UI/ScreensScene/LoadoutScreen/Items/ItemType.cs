namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The loadout's lists.</summary>
public enum ItemType
{
    Hull = 0,
    Factory = 1,
    Defense = 2,
    Offensive = 3,
    Tactical = 4,
    Ultra = 5,
    Ship = 6,
    Aircraft = 7,
    Profile = 8,
    Heckle = 9,
    Captain = 10,
}

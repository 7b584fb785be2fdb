/*
 * Opens the shop from the menus and clicks through a list of ids to reach each screen. The tabs go
 * through NewAndFull, while the preview and the info are single screens; both ways end in
 * OpenAsync.
 */
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.ScreensScene.ShopScreens;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The shop's four tabs, as they open and with something chosen.</summary>
internal sealed class ShopScreens : ScreenFamily
{
    /// <summary>Stands for a tile, since the day decides what is on offer.</summary>
    private const string AnyTile = "";

    public override IEnumerable<TestScene> Describe() =>
    [
        .. Shop("Shop"),
        .. Shop("Shop/Captains", "CaptainsTab", AnyTile),
        .. Shop("Shop/Heckles", "HecklesTab", AnyTile),
        .. Shop("Shop/Bodykits", "BodykitsTab", "BodykitItem004"),
        .. Shop("Shop/Variants", "VariantsTab", AnyTile),
        Screen("Shop/Preview", stage => OpenAsync(stage, "BodykitsTab", "BodykitItem004", "PreviewButton")),
        Screen("Shop/Info", stage => OpenAsync(stage, "InfoButton")),
    ];

    private static TestScene[] Shop(string name, params string[] clicks) => NewAndFull(name, stage => OpenAsync(stage, clicks));

    private static async Task OpenAsync(GalleryStage stage, params string[] clicks)
    {
        ScreensSceneGod menus = await stage.OpenMenusAsync();
        menus.GotoShopScreen();
        foreach (string id in clicks)
        {
            // AnyTile is resolved only when its turn comes, after the tab before it was clicked.
            // Index 2 takes the third tile found under the shop panel, so fewer than three would
            // throw.
            await stage.ClickAsync(
                id == AnyTile ? menus.ShopPanelScreen.SceneObject.GetComponentsInChildren<ShopItemController>()[2].SceneObject.Name : id);
        }
    }
}

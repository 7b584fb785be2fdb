using Ironwake.Content.Layouts.Screens.Loadout;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.ScreensScene.LoadoutScreen;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The loadout with each kind of list and offer, and those of its parts that no button leads to.</summary>
internal sealed class LoadoutScreens : ScreenFamily
{
    private const int PocketMoney = 900;

    public override IEnumerable<TestScene> Describe() =>
    [
        .. Visit("Loadout"),
        .. Visit("Loadout/Bodykit", "NextBodykit"),
        .. Visit("Loadout/Factories", "FactoryTab"),
        .. Visit("Loadout/Defence", "DefenceTab", "NextVariant"),
        .. Visit("Loadout/Offence", "OffenceTab"),
        .. Visit("Loadout/Ships", "ShipTab", "NextVariant"),
        .. Visit("Loadout/Aircraft", "AircraftTab"),
        .. Visit("Loadout/Profile", "ProfileButton"),
        Screen("Loadout/Offer", async stage =>
        {
            DataProvider.GameModel.Credits = PocketMoney;
            await OpenAsync(stage);
            await stage.ClickAsync("OffenceTab", "NextVariant");
        }),
        Screen("Loadout/Comparison", CompareAsync),
        .. NewAndFull("Loadout/HeckleList", async stage =>
        {
            InfiniteLoadoutScreenController screen = await OpenAsync(stage);
            screen.ItemPanels.ShowItemsPanel(ItemType.Heckle);
        }),
        Screen("Loadout/HeckleDetails", stage =>
        {
            HeckleDetailsController details = DetailsLayout.BuildHeckleDetails(new ScreenFrame(stage.Canvas, "Heckle").Side);
            details.Initialise(stage.SoundPlayer);
            details.ShowHeckle(StaticData.Heckles.First(heckle => !DataProvider.GameModel.PurchasedHeckles.Contains(heckle.Index)));
        }),
    ];

    private static TestScene[] Visit(string name, params string[] clicks) => NewAndFull(name, async stage =>
    {
        await OpenAsync(stage);
        await stage.ClickAsync(clicks);
    });

    private static async Task<InfiniteLoadoutScreenController> OpenAsync(GalleryStage stage)
    {
        (await stage.OpenMenusAsync()).GoToLoadoutScreen();
        await stage.UntilAsync(() => Find() is { IsPresented: true, CategoryButtonsPanel.IsRunning: true }, "the loadout is open");
        return Find()!;

        static InfiniteLoadoutScreenController? Find() => ScreensSceneGod.Instance?.CurrentScreen as InfiniteLoadoutScreenController;
    }

    private static async Task CompareAsync(GalleryStage stage)
    {
        InfiniteLoadoutScreenController screen = await OpenAsync(stage);
        await stage.ClickAsync("DefenceTab");
        BuildingButtonV2[] tiles = [.. screen.ItemPanels.GetPanel(ItemType.Defense).AllButtons.OfType<BuildingButtonV2>().Where(tile => tile.IsUnlocked)];
        foreach (BuildingButtonV2 tile in tiles)
            tile.SetBuildingPrefab(PrefabFactory.GetBuildingWrapperPrefab(tile.BuildingKey));

        tiles[0].ShowDetails();
        screen.Context.DetailsManager.CompareWithSelectedItem((IBuilding)tiles[1].Item!);
    }
}

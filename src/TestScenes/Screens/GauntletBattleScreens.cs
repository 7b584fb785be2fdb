using Ironwake.Data;
using Ironwake.Gauntlet;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.BattleScene.Gauntlet;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The way into the Gauntlet, and all that its battle adds to the display.</summary>
internal sealed class GauntletBattleScreens : ScreenFamily
{
    private const int Seed = 7;
    private const int LateRound = 23;

    public override IEnumerable<TestScene> Describe() =>
    [
        Full("GauntletBattle/Resume", async stage =>
        {
            (await stage.OpenMenusAsync()).GotoHubScreen();
            BeginRun(LateRound);
            await stage.ClickAsync("GauntletButton");
        }),
        Screen("GauntletBattle/Hand", stage => StartAsync(stage, round: 1)),
        Screen("GauntletBattle/Building", async stage => (await StartAsync(stage, LateRound)).PlacementService.SelectHandCard(1)),
        Screen("GauntletBattle/Unit", async stage =>
        {
            GauntletBattleUiController ui = await StartAsync(stage, round: 1);
            GauntletDeckManager.SwapIntoOpeningHand(DataProvider.GameModel.GauntletRun!, GauntletConstants.VisibleHandSize, 0);
            ui.PlacementService.SelectHandCard(0);
        }),
        Screen("GauntletBattle/Menu", async stage =>
        {
            await StartAsync(stage, round: 1);
            await stage.ClickAsync("MainMenuButton");
        }),
        Screen("GauntletBattle/Crates", async stage =>
        {
            await StartAsync(stage, round: 2);
            BattleSceneGod.Instance!.CameraComponents.CameraFocuser.FocusMidLeft();
            foreach (int count in Enumerable.Range(1, GauntletLootBoxSystem.CrateCount))
                GauntletTreasureDrop.SpawnCrates([.. Enumerable.Repeat(new Vector2(6 * count - 18, 3 * count), count)]);
        }),
        Screen("GauntletBattle/Loot/Three", stage => OfferAsync(stage, round: 1, crates: 3)),
        Screen("GauntletBattle/Loot/Two", stage => OfferAsync(stage, round: 3, crates: 2)),
        Screen("GauntletBattle/Loot/One", async stage => (await StartAsync(stage, round: 2)).Loot.TryCollect(1)),
    ];

    private static void BeginRun(int round) =>
        DataProvider.GameModel.GauntletRun = GauntletRunSeeder.CreateRunAtRound(GauntletConstants.DefaultExoIndex, round, Seed);

    private static async Task<GauntletBattleUiController> StartAsync(GalleryStage stage, int round)
    {
        BeginRun(round);
        ApplicationModel.Mode = GameMode.Gauntlet;
        return (await stage.OpenBattleAsync()).GauntletUi!;
    }

    private static async Task OfferAsync(GalleryStage stage, int round, int crates)
    {
        GauntletLootFlow loot = (await StartAsync(stage, round)).Loot;
        loot.TryCollect(crates);
        await stage.UntilAsync(() => loot.DropView.IsSelectionOpen, "a crate can be chosen");
    }
}

using Ironwake.Online;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The loading screen, the home screen and the hub.</summary>
internal sealed class HomeAndHubScreens : ScreenFamily
{
    private static readonly string[] Champions =
        ["Old Ironsides", "Admiral Wilhelmina the Unsinkable", "<b>Bold</b>", "PlayerName", "Bosun", "Kraken", "Nelson's Eye", "Flotsam"];

    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("Loading", stage => stage.LoadAsync(SceneNames.LOADING_SCENE)),
        .. NewAndFull("Home", stage => stage.OpenMenusAsync()),
        Screen("Home/News", async stage => (await stage.OpenMenusAsync()).ShowNewsPanel()),
        Screen("Home/Processing", async stage => (await stage.OpenMenusAsync()).ProcessingPanel.IsActive = true),
        Screen("Home/CloudRestore", async stage => (await stage.OpenMenusAsync()).OnlineBootstrapOverlay!.IsActive = true),
        .. NewAndFull("Hub", OpenHubAsync),
        Screen("Hub/Untrusted", async stage => (await OpenHubAsync(stage)).ShowOnlineStatus(OnlinePlayStatus.Untrusted)),
        Screen("Hub/UpdateRequired", async stage => (await OpenHubAsync(stage)).ShowOnlineStatus(OnlinePlayStatus.UpdateRequired)),
        Screen("Hub/ServerDown", async stage => (await OpenHubAsync(stage)).ShowOnlineStatus(OnlinePlayStatus.ServerDown)),
        Screen("Hub/Leaderboard/Empty", stage => OpenLeaderboardAsync(stage, [])),
        Screen("Hub/Leaderboard", stage => OpenLeaderboardAsync(stage, Enumerable.Range(0, 30).Select(rank =>
            new LeaderboardEntry(rank, $"id{rank * 977}", $"{Champions[rank % Champions.Length]}#CaptainExo{rank * 7 % 50 + 1:000}", 2140 - rank * 37.5)))),
    ];

    private static async Task<BattleHubScreensController> OpenHubAsync(GalleryStage stage)
    {
        ScreensSceneGod menus = await stage.OpenMenusAsync();
        menus.GotoHubScreen();
        return menus.HubScreen;
    }

    private static async Task OpenLeaderboardAsync(GalleryStage stage, IEnumerable<LeaderboardEntry> entries)
    {
        BattleHubScreensController hub = await OpenHubAsync(stage);
        hub.OpenLeaderboard();
        hub.LeaderboardPanel.Show(entries);
    }
}

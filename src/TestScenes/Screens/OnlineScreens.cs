using Ironwake.Content.Layouts.Screens.Online;
using Ironwake.Data;
using Ironwake.Integrations.Discord;
using Ironwake.PvP;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The arenas, both matchmaking screens, and what the companion service shows. Nobody is online, so the screens stand still.</summary>
internal sealed class OnlineScreens : ScreenFamily
{
    private const string Rival = "<b>Wilhelmina</b> the Unsinkable";

    public override IEnumerable<TestScene> Describe() =>
    [
        .. Enum.GetValues<Map>().Select(map => Screen($"Arenas/{map}", stage => OpenArenaAsync(stage, map))),
        Full("Arenas/PrivateOnlyHull", stage =>
        {
            DataProvider.GameModel.PlayerLoadout.Hull = StaticPrefabKeys.Hulls.AllKeys.First(hull => !StaticData.CompetitivePvPAllowedHulls.Contains(hull));
            return OpenArenaAsync(stage, Map.MercenaryOne);
        }),

        .. NewAndFull("Matchmaking", stage => OpenPublic(stage, Map.RioBattlesport, MMStatus.LOOKING_VICTIM)),
        Screen("Matchmaking/Found", stage =>
        {
            MatchmakingScreenController screen = OpenPublic(stage, Map.OzPenitentiary, MMStatus.LOADING_ASSETS);
            screen.SetFoundVictimString();
            ShowRival(screen);
        }),
        Screen("Matchmaking/BadInternet", stage =>
        {
            MatchmakingScreenController screen = OpenPublic(stage, Map.UACArena, MMStatus.FINDING_LOBBY);
            screen.ConnectionQuality = ConnectionQuality.DEAD;
            screen.ShowBadInternetMessageBox();
        }),

        Screen("PrivateMatch", stage => OpenPrivate(stage, Map.PracticeWreckyards)),
        Screen("PrivateMatch/Code", stage =>
        {
            PrivateMatchmakingPanel panel = OpenPrivate(stage, Map.SanFranciscoFightClub).Panel;
            panel.LobbyCodeText.Text = "WM8WQW";
            panel.IdButton.SceneObject.IsActive = panel.IdHighlight.IsActive = true;
        }),
        Screen("PrivateMatch/Join", async stage =>
        {
            PrivateMatchmakingPanel panel = OpenPrivate(stage, Map.UACBattleNight).Panel;
            await stage.ClickAsync("JoinTab");
            panel.LobbyCodeInput.Text = "wm8 wq";
        }),
        Screen("PrivateMatch/Found", stage =>
        {
            PrivateMatchmakingController screen = OpenPrivate(stage, Map.MercenaryOne);
            screen.OnGameStarted();
            screen.Panel.Controls.IsActive = screen.Panel.BattleButton.SceneObject.IsActive = false;
            ShowRival(screen);
        }),

        Screen("Challenge", async stage => (await OpenOverlayAsync(stage)).ShowChallenge(Rival, () => { }, () => { })),
        Screen("Challenge/Waiting", async stage =>
        {
            await OpenOverlayAsync(stage);
            DiscordChallengeWatcher.Ensure().BeginWaitingForLobby();
        }),
        Screen("Settings/LinkButton", async stage =>
        {
            // Plain HTTP is refused before anything is sent.
            GameHost.Current.Preferences.Set(DiscordAppConfig.BotBaseUrlKey, "http://companion.invalid");
            (await stage.OpenMenusAsync()).GoToSettingsScreen();
        }, "[DiscordLink]"),
    ];

    private static async Task OpenArenaAsync(GalleryStage stage, Map map)
    {
        ScreensSceneGod menus = await stage.OpenMenusAsync();
        ArenaSelectPanelScreenController.CurrentArenaIndex = (int)map;
        menus.GotoHubScreen();
        menus.HubScreen.OpenArenas();
    }

    private static async Task<DiscordChallengeOverlay> OpenOverlayAsync(GalleryStage stage)
    {
        (await stage.OpenMenusAsync()).GotoHubScreen();
        return DiscordChallengeOverlay.Ensure();
    }

    private static MatchmakingScreenController OpenPublic(GalleryStage stage, Map map, MMStatus status)
    {
        MatchmakingScreenController screen = StandStill(MatchmakingLayouts.AddPublicScreen(stage.Canvas.SceneObject.Scene!), map);
        screen.SetMMStatus(status);
        return screen;
    }

    private static PrivateMatchmakingController OpenPrivate(GalleryStage stage, Map map)
    {
        PrivateMatchmakingController screen = StandStill(MatchmakingLayouts.AddPrivateScreen(stage.Canvas.SceneObject.Scene!), map);
        screen.Panel.Initialise(stage.SoundPlayer);
        return screen;
    }

    private static T StandStill<T>(T screen, Map map) where T : MatchScreen
    {
        screen.IsEnabled = false;
        screen.Stage.Open((int)map);
        return screen;
    }

    private static void ShowRival(MatchScreen screen) =>
        screen.Stage.Right.Show(Rival, score: 900_000, StaticPrefabKeys.Hulls.Megalodon, bodykitIndex: -1);
}

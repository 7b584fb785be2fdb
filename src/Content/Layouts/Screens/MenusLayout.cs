using System.Numerics;
using Ironwake.Content.Layouts.Screens.Home;
using Ironwake.Content.Layouts.Screens.Hub;
using Ironwake.Content.Layouts.Screens.Settings;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.ChooseDifficultyScreen;
using Ironwake.UI.ScreensScene.PostBattleScreen;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.UI.ScreensScene.SkirmishScreen;
using Ironwake.UI.ScreensScene.TrashScreen;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The menus' scene: every screen is built on one canvas by a layout of its own, and the god shows one at a time.</summary>
internal static class MenusLayout
{
    /// <summary>The sorting order of the canvas of a scene that opens over the menus.</summary>
    public const int OverlayOrder = 100;

    public static void Build(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Menus");
        HomeLayout home = new(canvas);
        HubLayout hub = new(canvas);
        scene.Create(nameof(ScreensSceneGod)).AddComponent(new ScreensSceneGod
        {
            HomeScreen = home.Screen,
            HomeScreenArt = home.Art,
            HubScreen = hub.Screen,
            EnvironmentArt = hub.Quay.Root,
            Ranker = hub.Quay.Ranker,
            CameraOfCharacter = hub.Quay.CaptainView,
            ContainerCaptain = hub.Quay.CaptainPlace,
            LimitedCapNoticeScreen = CapNoticeLayout.Build(canvas),

            SettingsScreen = SettingsScreenLayout.Build(canvas),

            ChooseDifficultyScreen = PendingScene.Screen<ChooseDifficultyScreenController>(canvas),

            SkirmishScreen = PendingScene.Screen<SkirmishScreenController>(canvas),

            TrashScreen = PendingScene.Screen<TrashScreenController>(canvas),

            PostBattleScreen = PendingScene.Screen<PostBattleScreenController>(canvas),

            ShopPanelScreen = PendingScene.Screen<ShopPanelScreenController>(canvas),

            OnlineBootstrapOverlay = AddWait(canvas, "OnlineBootstrapOverlay", "UI/HomeScreen/CloudRestoring"),
            ProcessingPanel = AddWait(canvas, "ProcessingPanel", "Processing"),
            MessageBox = canvas.AddMessageBox(),
            MessageBoxBig = canvas.AddMessageBoxBig(),
        });
    }

    /// <summary>Keeps pointer and Escape from all screens at once, but shows itself only if the wait lasts.</summary>
    private static SceneObject AddWait(Canvas canvas, string id, TextKey text)
    {
        const float UnnoticedWaitInS = 0.3f;
        Image shade = canvas.AddDialogCanvas($"{id}Canvas").SceneObject.AddChild(id)
            .AddComponent(new Image { Colour = Theme.Shade }).Hidden().Stretch().Arriving(UnnoticedWaitInS, from: Vector2.Zero);
        shade.SceneObject.AddComponent(new EscapeHandler(static () => { }, EscapeRank.Dialog));
        Image panel = shade.AddPanel("Panel").AsRow(Theme.CardGap, Theme.PanelPadding).Fitted();
        panel.AddSpinner("Spinner");
        panel.AddText("Text", text, Theme.Speech);
        return shade.SceneObject;
    }
}

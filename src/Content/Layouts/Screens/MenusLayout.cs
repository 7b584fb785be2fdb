using System.Numerics;
using Ironwake.Content.Layouts.Screens.Home;
using Ironwake.Content.Layouts.Screens.Hub;
using Ironwake.Content.Layouts.Screens.Results;
using Ironwake.Content.Layouts.Screens.Settings;
using Ironwake.Content.Layouts.Screens.Shop;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The menus' scene: every screen is built on one canvas by a layout of its own, and the god shows one at a time.</summary>
internal static class MenusLayout
{
    /// <summary>The sorting order of the canvas of a scene that opens over the menus.</summary>
    public const int OverlayOrder = 100;

    private const float UnnoticedWaitInS = 0.3f;

    public static void Build(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Menus");
        scene.Create(nameof(ScreensSceneGod)).AddComponent(new ScreensSceneGod
        {
            HomeScreen = HomeLayout.Build(canvas),
            HubScreen = HubLayout.Build(canvas),
            LimitedCapNoticeScreen = CapNoticeLayout.Build(canvas),

            SettingsScreen = SettingsScreenLayout.Build(canvas),

            ChooseDifficultyScreen = ChooseDifficultyLayout.Build(canvas),

            SkirmishScreen = SkirmishLayout.Build(canvas),

            TrashScreen = TrashTalkLayout.Build(canvas),

            PostBattleScreen = PostBattleLayout.Build(canvas),
            DifficultyIndicators = DifficultySymbols.All,

            ShopPanelScreen = ShopLayout.Build(canvas),

            OnlineBootstrapOverlay = AddCloudNotice(canvas),
            ProcessingPanel = AddProcessingPanel(canvas),
            MessageBox = canvas.AddMessageBox(),
            MessageBoxBig = canvas.AddMessageBoxBig(),
        });
    }

    /// <summary>Keeps pointer and Escape from all screens at once, but shows itself only if the wait lasts.</summary>
    private static SceneObject AddProcessingPanel(Canvas canvas)
    {
        Image shade = canvas.AddDialogCanvas("Processing").SceneObject.AddChild("ProcessingPanel")
            .AddComponent(new Image { Colour = Theme.Shade }).Hidden().Stretch().Arriving(UnnoticedWaitInS, from: Vector2.Zero);
        shade.SceneObject.AddComponent(new EscapeHandler(static () => { }, EscapeRank.Dialog));
        Image panel = shade.AddPanel("Panel").AsRow(Theme.CardGap, Theme.PanelPadding).Fitted();
        panel.AddSpinner("Spinner");
        panel.AddText("Text", "Processing", Theme.Speech);
        return shade.SceneObject;
    }

    /// <summary>It lets the pointer through: a slow server must not hold the player up.</summary>
    private static SceneObject AddCloudNotice(Canvas canvas)
    {
        Image strip = canvas.AddDialogCanvas("Cloud").AddBox("OnlineBootstrapOverlay", Theme.Panel)
            .AsRow(padding: new Edges(Theme.Gap, Theme.SmallGap)).Fitted().Pin(Anchor.Top).Hidden().Arriving(UnnoticedWaitInS, -Theme.ArrivalOffset);
        strip.AddSpinner("Spinner", Theme.TinyIconSize);
        strip.AddText("Text", "UI/HomeScreen/CloudRestoring", Theme.Body);
        return strip.SceneObject;
    }
}

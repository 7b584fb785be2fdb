using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.BuildMenus;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.ScreensScene.SettingsScreen;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>The battle's display, for a player on either side.</summary>
internal static class HudLayout
{
    private const int ToolTipOrder = ModalMenuController.MenuCanvasSortingOrder - 1;
    private const float ToolTipHeight = 40;

    public static BattleHud AddTo(Scene scene, bool isOnline = false)
    {
        Canvas canvas = scene.AddCanvas("Hud");
        TopPanelLayout top = new(canvas);
        RectTransform topRight = canvas.AddRow("TopRight", Theme.CardGap).Pin(Anchor.TopRight, new Vector2(-Margin));

        BuildMenuInitialiser buildMenu = BuildMenuLayout.AddTo(canvas);
        ModalMenuController menu = BattleMenuLayout.AddTo(scene, isOnline);
        return new BattleHud
        {
            TopPanelInitialiser = top.Initialiser,
            CaptainsNavigationButtons = top.CaptainsNavigation,
            NavigationButtons = AddNavigationButtons(canvas),
            Currency = AddCurrency(canvas),
            LeftPanelInitialiser = new LeftPanelInitialiser
            {
                DronesPanelInitialiser = top.Drones,
                BuildMenuInitialiser = buildMenu,
                PopLimitReachedFeedback = AddPopulationNotice(canvas),
            },
            RightPanelInitialiser = new RightPanelInitialiser
            {
                Informator = InformatorLayout.AddTo(canvas, buildMenu.SceneObject.GetRequiredComponent<CanvasGroup>()),
                SpeedPanel = AddSpeedPanel(topRight),
                HelpButton = topRight.AddKeyButton(new HelpButton(), "HelpButton", "Help").Hidden(),
                MainMenuButton = topRight.AddKeyButton(new MainMenuButtonController(), "MainMenuButton", "Menu"),
                ModalMenu = menu,
            },
            HelpLabelInitialiser = HelpLabelsLayout.AddTo(canvas),
            ToolTipActivator = AddToolTip(scene, menu.SettingsPanel.ShowToolTipsToggle),
        };
    }

    private static NavigationButtonsPanel AddNavigationButtons(Canvas canvas)
    {
        RectTransform row = canvas.AddRow("Navigation", Theme.SmallGap).Pin(Anchor.Bottom, new Vector2(0, Margin));
        row.Pivot = Anchor.BottomRight;
        NavigationButtonsPanel panel = row.SceneObject.AddComponent(new NavigationButtonsPanel
        {
            PlayerCruiserButton = row.AddKeyButton(new CanvasGroupButton(), "LeftCruiserButton", "Cruiser"),
            OverviewButton = row.AddKeyButton(new CanvasGroupButton(), "OverviewButton", "Overview"),
            AICruiserButton = row.AddKeyButton(new CanvasGroupButton(), "RightCruiserButton", "Cruiser"),
        });

        panel.AICruiserButton.SceneObject.GetChild("Icon").Transform.LocalRotation = new Rotation(0, IsMirrored: true);
        return panel;
    }

    private static SpeedPanelController AddSpeedPanel(RectTransform parent)
    {
        RectTransform row = parent.AddRow("SpeedPanel", Theme.SmallGap);
        return row.SceneObject.AddComponent(new SpeedPanelController
        {
            Pause = row.AddKeyButton(new GameSpeedButton { TimeScale = 0 }, "PauseButton", "Pause"),
            SlowMotion = AddSpeed("SlowMotionButton", 0.5f),
            NormalSpeed = AddSpeed("NormalSpeedButton", 1),
            FastForward = AddSpeed("FastForwardButton", 2),
        });

        GameSpeedButton AddSpeed(string id, float timeScale)
        {
            ButtonFace face = row.AddButtonFace(id, ButtonLooks.Secondary, new Vector2(KeySize)).WithToolTip(id);
            face.AddFace(face.AddText("Caption", Text(id), Theme.Value.Centred()));
            return face.SceneObject.AddComponent(new GameSpeedButton { TimeScale = timeScale });
        }
    }

    private static BattleCurrencyHud AddCurrency(Canvas canvas)
    {
        RectTransform root = canvas.AddColumn("Currency", 0, Anchor.TopLeft).Pin(Anchor.TopLeft, new Vector2(Margin, -Margin)).Hidden();
        Wallet wallet = new(root);
        wallet.Root.Sized(wallet.Root.RectTransform.Width, KeySize).WithToolTip("Wallet");

        RectTransform gains = root.AddRect("Gains").Sized(wallet.Root.RectTransform.Width, OrderHeight).StackRight();
        return root.SceneObject.AddComponent(new BattleCurrencyHud
        {
            CoinsText = wallet.Coins,
            CoinsChangeText = AddGain("CoinsChangeText", Theme.Gold),
            CreditsText = wallet.Credits,
            CreditsChangeText = AddGain("ChangeText", Theme.White),
        });

        Label AddGain(string id, Colour colour) => gains.AddRect($"{id}Place").AddText(id, Theme.Value.In(colour).Centred()).Stretch();
    }

    /// <summary>Over the camera's buttons.</summary>
    private static SceneObject AddPopulationNotice(Canvas canvas)
    {
        Image notice = canvas.AddBox("PopLimitReached", Theme.Red).AsRow(Gap, new Edges(Gap, Theme.SmallGap)).Fitted()
            .Pin(Anchor.Bottom, new Vector2(0, Margin + KeySize + Theme.SmallGap)).Hidden().Arriving();
        notice.RectTransform.Pivot = Anchor.BottomRight;
        notice.AddIcon("Warning", Theme.TinyIconSize);
        notice.AddText("Text", Text("PopulationLimit"), Theme.Caption);
        return notice.SceneObject;
    }

    private static ToolTipActivator AddToolTip(Scene scene, ToggleController toggle)
    {
        Image window = scene.AddCanvas("ToolTips", ToolTipOrder).AddBox("ToolTip", Theme.White).Sized(0, ToolTipHeight);
        Label text = window.AddText("Text", Theme.Body.In(Theme.Silhouette) with { Wraps = false });
        window.SceneObject.AddComponent(new ToolTipManager { TextComponent = text, PaddingInUnits = 2 * Theme.Gap });
        return window.SceneObject.AddComponent(new ToolTipActivator { ToggleController = toggle, ToolTipTextDisplay = text.SceneObject });
    }
}

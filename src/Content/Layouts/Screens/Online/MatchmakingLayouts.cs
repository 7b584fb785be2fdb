using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.PvP;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Content.Layouts.Screens.Online;

/// <summary>The two scenes in which an opponent is found. Each is one screen that lies over the menus, and later over the battle.</summary>
public static class MatchmakingLayouts
{
    private const string Texts = MatchStageLayout.Texts;
    private const int SortingOrder = 5 * MenusLayout.OverlayOrder;
    private const float LobbyPanelWidth = 720;
    private const float PageHeight = 240;
    private const float CodeHeight = 136;
    private const int LongestTypedCode = 16;

    /// <summary>Widely spaced, to be read out.</summary>
    private static readonly TextStyle CodeStyle = Theme.Logo.Shrinking();

    private static readonly ControlLook CodeLook = ButtonLooks.OnPanel with { Normal = new(Theme.Empty, Theme.White) };

    public static MatchmakingScreenController AddPublicScreen(Scene scene)
    {
        Canvas canvas = scene.AddCanvas(nameof(MatchmakingScreenController), SortingOrder);
        ScreenFrame frame = new(canvas, "MatchmakingScreen");
        MatchStageLayout stage = new(frame);
        frame.AddTitle($"{Texts}Title");
        return canvas.SceneObject.AddComponent(new MatchmakingScreenController
        {
            Stage = stage.Stage,
            LookingForOpponentsText = MatchStageLayout.AddStatus(frame.Actions, "Status", out _),
            VsAIButton = frame.ActionsRight.AddSecondaryButton(new CanvasGroupButton(), "VsAIButton", $"{Texts}VsAI", "Coin"),
            FleeButton = frame.ActionsRight.AddSecondaryButton(new CanvasGroupButton(), "FleeButton", $"{Texts}Flee", "Exit"),
            MessageBox = canvas.AddPvPMessageBox(),
        });
    }

    public static PrivateMatchmakingController AddPrivateScreen(Scene scene)
    {
        Canvas canvas = scene.AddCanvas(nameof(PrivateMatchmakingController), SortingOrder);
        ScreenFrame frame = new(canvas, "PrivateMatchScreen");
        MatchStageLayout stage = new(frame);
        CanvasGroupButton back = frame.AddBack(new CanvasGroupButton());
        frame.AddTitle("PrivateBattle");
        return canvas.SceneObject.AddComponent(new PrivateMatchmakingController
        {
            Stage = stage.Stage,
            Plates = stage.Plates.Hidden().SceneObject,
            BackButton = back,
            Panel = AddLobbyPanel(frame, stage.Stage),
            MessageBox = canvas.AddPvPMessageBox(),
        });
    }

    internal static void BuildPublic(Scene scene)
    {
        SessionLayout.AddTo(scene);
        AddPublicScreen(scene);
    }

    internal static void BuildPrivate(Scene scene)
    {
        SessionLayout.AddTo(scene);
        AddPrivateScreen(scene);
    }

    internal static PvPMessageBox AddPvPMessageBox(this SceneComponent parent)
    {
        Canvas holder = parent.AddDialogCanvas(nameof(PvPMessageBox));
        Dialog dialog = new(holder, "PvPMessageDialog");
        dialog.AddTitle("UI/MessageBox/Title");
        return holder.SceneObject.AddComponent(new PvPMessageBox
        {
            Panel = dialog.Root,
            Label = dialog.Body.AddText("Message", Theme.Speech),
            OkBtn = dialog.ClosesWith(dialog.Actions.AddPanelButton(new CanvasGroupButton(), "OkButton", "UI/OkButton", isPrimary: true)),
        });
    }

    private static PrivateMatchmakingPanel AddLobbyPanel(ScreenFrame frame, MatchStage stage)
    {
        Image panel = frame.Content.AddColumnPanel("LobbyPanel", Theme.CardGap).Fitted().Sized(LobbyPanelWidth, 0).Pin(Anchor.TopRight).Arriving();
        RectTransform tabs = panel.AddRow("Tabs");
        RectTransform pages = panel.AddRect("Pages").Sized(0, PageHeight);

        RectTransform hostPage = pages.AddRect("HostPage").Stretch().AsColumn();
        hostPage.AddText("Hint", $"{Texts}HostHint", Theme.Body.Minor());
        Image codeBox = hostPage.AddBox("CodeBox", Theme.Raised).Growing();
        codeBox.AddIcon("Lock", Theme.SmallButtonHeight).Tinted(Theme.Empty);
        ButtonFace code = codeBox.AddButtonFace("CopyCodeButton", CodeLook, default).Stretch()
            .AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0), Anchor.Centre).Hidden().Arriving(from: Vector2.Zero);
        Label codeText = code.AddText("LobbyCode", CodeStyle.Centred()).Sized(0, CodeHeight).Growing();
        code.AddFace(codeText);
        code.AddFace(code.AddIcon("Copy"));
        Label copied = codeBox.AddText("Copied", $"{Texts}Copied", Theme.Caption).Floating().Pin(Anchor.BottomRight, new(-Theme.Gap, Theme.SmallGap));

        RectTransform joinPage = pages.AddRect("JoinPage").Stretch().AsColumn().Hidden();
        joinPage.AddText("Hint", $"{Texts}JoinHint", Theme.Body.Minor());

        CanvasGroupButton battle = frame.AddPrimary(new CanvasGroupButton(), "LobbyButton", null);
        return frame.Attach(new PrivateMatchmakingPanel
        {
            Stage = stage,
            Controls = panel.SceneObject,
            HostButton = AddTab(tabs, "HostTab", $"{Texts}Host", "Flag"),
            JoinButton = AddTab(tabs, "JoinTab", $"{Texts}Join", "Link"),
            HostPage = hostPage.SceneObject,
            JoinPage = joinPage.SceneObject,
            IdButton = code.SceneObject.AddComponent(new CanvasGroupButton()),
            LobbyCodeText = codeText,
            IdHighlight = copied.Hidden().Arriving().SceneObject,
            LobbyCodeInput = AddCodeInput(joinPage),
            BattleButton = battle,
            BattleButtonText = battle.Caption(),
            StatusText = MatchStageLayout.AddStatus(frame.Actions, "ConnectingOverlay", out SceneObject status),
            ConnectingOverlay = status,
        });
    }

    private static InputField AddCodeInput(RectTransform page)
    {
        InputField field = page.AddTextInput("LobbyCodeInput", $"{Texts}CodePlaceholder").Growing();
        field.CharacterLimit = LongestTypedCode;
        field.Label!.SceneObject.Parent!.RectTransform!.Stretch(new Edges(Theme.CardPadding, 0));
        field.Label.Style = Theme.Title with { Wraps = false, HasMarkup = false };
        ((Label)field.Placeholder!).Style = Theme.Title.Minor();
        return field;
    }

    private static CanvasGroupButton AddTab(RectTransform tabs, string id, TextKey key, string icon)
    {
        CanvasGroupButton tab = tabs.AddPanelButton(new CanvasGroupButton(), id, key, icon).Growing();
        tab.GetComponent<ContentFitter>()!.Remove();
        return tab;
    }
}

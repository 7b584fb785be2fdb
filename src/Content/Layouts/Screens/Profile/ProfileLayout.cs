using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.Content.Layouts.Screens.Profile;

/// <summary>
/// The profile, as a page of another screen: the captain and his heckles over a strip to choose from, name and rank at the
/// side, and the primary button. Header, tabs and sky are the screen's.
/// </summary>
internal static class ProfileLayout
{
    public const string Texts = "UI/Profile/";

    private const int NumOfSlots = 3;
    private const float StripHeight = 256;
    private const float CaptainRoom = 440;
    private const float StandWidth = 320;
    private const float CaptainHeight = 500;
    private const float BubbleHeight = 216;
    private const float TailSize = 40;
    private const float SlotHeight = 104;
    private const float BadgeSize = 256;

    /// <summary>It is hidden until it is told to show the profile.</summary>
    public static ProfileDetailsController Build(ScreenFrame frame)
    {
        RectTransform page = frame.Content.AddRect("Profile").Stretch().Hidden().Arriving();
        RectTransform main = page.AddRect("Main").At(0, 0, frame.Main.Width, frame.Main.Height);
        SceneObject figure = main.AddRect("Stand").At(0, 0, StandWidth, main.Height - StripHeight).AddFigure("CaptainRenderContainer", CaptainHeight);

        RectTransform talk = main.AddRect("Heckles").Stretch(new Edges(CaptainRoom, 0, 0, StripHeight + Theme.ZoneGap)).AsColumn();
        (CanvasGroupButton bubble, Label message) = AddBubble(talk);
        RectTransform slotRow = talk.AddRow("Slots");
        (CanvasGroupButton Button, Label Preview)[] slots = [.. Enumerable.Range(1, NumOfSlots).Select(number => AddSlot(slotRow, number))];

        Image captains = AddStripPanel(main, "ExoSelectorPanel");
        Image heckles = AddStripPanel(main, "HeckleSelector").Hidden();
        RectTransform heckleHeader = heckles.AddRow("Header");

        Image details = page.AddColumnPanel("Details").Pin(Anchor.TopRight, Vector2.Zero, frame.Side.Size);
        RectTransform nameRow = details.AddRow("Name");
        Image badge = details.AddImage("RankImage").Sized(BadgeSize, BadgeSize).Growing();
        Label rankName = details.AddText("RankNameText", Theme.Heading.Centred());
        Slider progress = AddProgress(details);
        RectTransform bounds = details.AddRow("Bounds");
        RectTransform stats = details.AddColumn("Stats", gap: 0);
        NamePopupLayout namePopup = new(frame.Root);

        // Controls stand in the order in which they are named here.
        return page.SceneObject.AddComponent(new ProfileDetailsController
        {
            RibbonIcon = nameRow.AddImage("RibbonIcon").Sized(Theme.SmallButtonHeight, Theme.SmallButtonHeight),
            PlayerNameText = nameRow.AddText("PlayerNameText", Theme.ItemName.Verbatim()).Sized(0, Theme.SmallButtonHeight).Growing(),
            EditNameButton = nameRow.AddIconButton(new CanvasGroupButton(), "EditNameButton", "Edit", ButtonLooks.OnPanel),
            NameInputOverlay = namePopup.Popup,
            NameDismissButton = namePopup.CloseButton,

            RankImage = badge,
            RankNameText = rankName,
            RankProgress = progress,
            RankMinValue = bounds.AddText("RankMinValue", Theme.Body.Minor()).Growing(),
            RankMaxValue = bounds.AddText("RankMaxValue", Theme.Body.Minor().FromRight()).Growing(),
            LifetimeDestructionValue = new StatRow(stats, "Destruction", $"{Texts}Destruction", "Damage").AddValue(),
            EloText = new StatRow(stats, "EloContainer", $"{Texts}Rating", "Trophy").AddValue(),

            CaptainRenderContainer = figure,
            ExoSelectorPanel = captains.SceneObject,
            ExoContainer = AddCaptains(captains),
            ExoButtonPrefab = ProfileTiles.Captain,
            SelectExoButton = AddSelectButton(captains),

            HeckleLoadoutBubbleButton = bubble,
            HeckleLoadoutMessageText = message,
            HeckleButtons = [.. slots.Select(slot => slot.Button)],
            HecklePreviews = [.. slots.Select(slot => slot.Preview)],
            HeckleSelector = heckles.SceneObject,
            SelectorHeaderIdText = heckleHeader.AddText("HeckleIdText", Theme.Caption.Minor()),
            SelectorHeaderMessageText = heckleHeader.AddText("HeckleMessageText", Theme.TileName).Growing(),
            HeckleDismissButton = heckleHeader.AddIconButton(new CanvasGroupButton(), "CloseButton", "Close", ButtonLooks.OnPanel, Inputs.Height),
            HeckleContainer = heckles.AddScrollStrip("HeckleContainer").Growing(),
            HeckleButtonPrefab = ProfileTiles.Heckle,
        });
    }

    /// <summary>The same captains as a panel for any screen, with a small figure on it. The caller places it and saves the choice.</summary>
    public static CaptainSelectorPanel BuildCaptainSelector(SceneComponent parent)
    {
        Image panel = AddStripPanel(parent, "CaptainSelectorPanel");
        RectTransform stand = panel.AddRect("Stand").Floating().Pin(Anchor.Top, Vector2.Zero, Vector2.Zero);
        return panel.SceneObject.AddComponent(new CaptainSelectorPanel
        {
            ItemContainer = panel.AddScrollStrip("Captains").Growing().Content!.SceneObject,
            CaptainItemPrefab = ProfileTiles.Captain,
            PreviewContainer = stand.AddFigure("Preview", CaptainHeight),
        });
    }

    private static Image AddStripPanel(SceneComponent parent, string id) => parent.AddPanel(id)
        .Stretch(new Edges(0, 0, parent.SceneObject.RectTransform!.Height - StripHeight, 0))
        .AsColumn(Theme.SmallGap, new Edges(Theme.CardPadding, Theme.CardPadding, Theme.CardPadding, Theme.SmallGap))
        .Arriving();

    /// <summary>As wide as the player's captains need, up to the width that the strip has.</summary>
    private static ScrollView AddCaptains(Image strip)
    {
        float width = strip.RectTransform.Width;
        strip.Pin(Anchor.BottomLeft, Vector2.Zero, new Vector2(width, StripHeight));
        strip.SceneObject.AddComponent(new ContentFitter { FitsWidth = true });
        StackLayout column = strip.SceneObject.GetRequiredComponent<StackLayout>();
        column.FillsAcross = false;

        ScrollView captains = strip.AddScrollStrip("ExoContainer").Growing();
        captains.SceneObject.AddComponent(new ContentFitter { FitsWidth = true, GreatestWidth = width - column.Padding.Size.X });
        return captains;
    }

    private static (CanvasGroupButton Button, Label Message) AddBubble(RectTransform column)
    {
        ButtonFace face = column.AddButtonFace("HeckleBubble", ButtonLooks.Secondary, new Vector2(0, BubbleHeight))
            .AsRow(Theme.CardGap, new Edges(Theme.EdgeMargin, Theme.PanelPadding));
        face.AddIcon("BubbleTail", TailSize).Tinted(Theme.Panel).Floating().Pin(Anchor.Left, new Vector2(-TailSize, 0));
        Label message = face.AddText("Message", Theme.Speech).Growing();
        face.AddFace(message);
        face.AddFace(face.AddIcon("Edit"));
        return (face.SceneObject.AddComponent<CanvasGroupButton>(), message);
    }

    private static (CanvasGroupButton Button, Label Preview) AddSlot(RectTransform row, int number)
    {
        ButtonFace face = row.AddButtonFace($"HeckleSlot{number}", ButtonLooks.Secondary, new Vector2(0, SlotHeight)).Growing();
        Label preview = face.AddText("Preview", Theme.Body.Shrinking()).Stretch(new Edges(Theme.Gap, Theme.SmallGap));
        face.AddFace(preview);
        return (face.SceneObject.AddComponent<CanvasGroupButton>(), preview);
    }

    private static Slider AddProgress(Image details)
    {
        Image bar = details.AddBar("RankProgress", width: 0);
        return bar.SceneObject.AddComponent(new Slider { Bar = bar, Maximum = ProfileDetailsController.FULL_RANK_PROGRESS, IsInteractable = false });
    }

    /// <summary>It comes and goes with the strip, but stands where every screen has its primary button.</summary>
    private static SelectExoButton AddSelectButton(Image strip)
    {
        Vector2 size = new(Theme.SideColumnWidth, Theme.ButtonHeight);
        ButtonFace face = strip.AddButtonFace("SelectExoButton", ButtonLooks.Primary, size)
            .Floating().Pin(Anchor.BottomLeft, new Vector2(strip.RectTransform.Width + Theme.ZoneGap, -size.Y - Theme.ZoneGap));
        return face.SceneObject.AddComponent(new SelectExoButton
        {
            SelectText = AddWords("SelectText", "Select", "Anchor"),
            SelectedObj = AddWords("SelectedText", "Selected", "Tick"),
        });

        SceneObject AddWords(string id, string key, string icon)
        {
            RectTransform row = face.AddRow(id);
            face.AddFace(row.AddIcon(icon));
            face.AddFace(row.AddText("Caption", Texts + key, Theme.Heading));
            return row.SceneObject;
        }
    }
}

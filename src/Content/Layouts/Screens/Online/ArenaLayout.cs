using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Screens.Hub;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.PvP;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Layouts.Screens.Online;

/// <summary>The hub's choice of arena: a page with its own sky for each, and below them what it costs and pays.</summary>
internal sealed class ArenaLayout
{
    private const string Texts = "UI/Arenas/";
    private const float PictureHeight = 608;
    private const float CaptionHeight = 112;
    private const float HullX = 330;
    private const float HullLength = 380;
    private const float MarkSize = 12;
    private const float AmountsWidth = 280;

    /// <summary>For each arena where its sun or moon stands, and whose cruiser waits there.</summary>
    private static readonly ((float X, float Y, float Diameter) Light, HullKey Rival)[] Pages =
    [
        ((300, 110, 90), Hulls.Raptor),
        ((210, 270, 190), Hulls.Dozizired),
        ((0, 290, 280), Hulls.Rockjaw),
        ((-260, 130, 80), Hulls.Eagle),
        ((-150, 120, 110), Hulls.Hammerhead),
        ((0, 140, 150), Hulls.Longbow),
        ((-40, 260, 230), Hulls.Megalodon),
        ((240, 190, 130), Hulls.October),
        ((-120, 220, 170), Hulls.Trident),
    ];

    public ArenaLayout(RectTransform content)
    {
        RectTransform root = HubLayout.AddPanelArea(content, "ArenaSelectPanel").AsColumn(Theme.CardGap);
        RectTransform carousel = root.AddRect("Carousel").Sized(0, PictureHeight);
        RectTransform pages = carousel.AddRect("Pages").Stretch();
        pages.SceneObject.AddComponent<ClipArea>();
        BackButton = carousel.AddIconButton(new CanvasGroupButton(), "ArenaBackButton", "Back").Pin(Anchor.TopLeft, new Vector2(Theme.CardPadding, -Theme.CardPadding));

        RectTransform navigation = carousel.AddRow("Navigation", alignment: Anchor.Right).Sized(Theme.SideColumnWidth, CaptionHeight)
            .Pin(Anchor.BottomRight, new Vector2(-Theme.CardPadding, 0));
        ButtonController previous = AddArrow(navigation, "PreviousArenaButton", "Back");
        SceneObject[] marks = [.. Pages.Select((_, i) => AddMark(navigation, i))];
        ButtonController next = AddArrow(navigation, "NextArenaButton", "Next");

        Image terms = root.AddPanel("Terms").Growing().AsRow(Theme.CardGap, Theme.PanelPadding);
        (Label Coins, Label Credits) cost = AddAmounts(terms, "Cost"), prize = AddAmounts(terms, "Prize");
        RectTransform action = terms.AddRect("Action").Sized(0, Theme.ButtonHeight).Growing();
        Screen = root.SceneObject.AddComponent(new ArenaSelectPanelScreenController
        {
            Arenas = [.. Pages.Select((_, i) => AddPage(pages, i))],
            PageMarks = marks,
            NavLeftButton = previous,
            NavRightButton = next,
            CostCoinsText = cost.Coins,
            CostCreditsText = cost.Credits,
            PrizeCoinsText = prize.Coins,
            PrizeCreditsText = prize.Credits,
            BattleButton = action.AddPrimaryButton(new CanvasGroupButton(), "SearchButton", $"{Texts}Battle", "Search").Pin(Anchor.Right),
            PrivateOnlyMessage = AddPrivateOnlyNotice(action),
            LoadingSpinner = action.AddSpinner("LoadingSpinner").Hidden().SceneObject,
        });
    }

    public ArenaSelectPanelScreenController Screen { get; }

    public CanvasGroupButton BackButton { get; }

    private static RectTransform AddPage(RectTransform pages, int index)
    {
        RectTransform page = pages.AddRect($"Arena{index}").Stretch().Hidden();
        Place place = page.AddPlace("Place", Skies.Midday, new PlaceView
        {
            Height = PictureHeight, Horizon = 0.66f, Light = Pages[index].Light, CornerRadius = Theme.CornerRadius,
        });
        place.ShowArena(index);
        page.SceneObject.AddComponent(new PlayerHullPicture(place.AddHull(null, -HullX, HullLength, isArmed: true)));
        place.AddHull(Pages[index].Rival, HullX, HullLength, facesLeft: true, isArmed: true);

        Image caption = page.AddPanel("Caption").Stretch(new Edges(0, 0, PictureHeight - CaptionHeight, 0))
            .AsColumn(0, new Edges(Theme.PanelPadding, 0), Anchor.Left);
        caption.AddText("Name", TextKey.Common(ArenaFacts.NameKey(index)), Theme.ItemName);
        caption.AddText("Motto", TextKey.Common($"{ArenaFacts.NameKey(index)}Motto"), Theme.Body.Minor());
        return page;
    }

    /// <summary>An arrow goes where there is no further page, and its room stays.</summary>
    private static ButtonController AddArrow(RectTransform row, string id, string icon) =>
        row.AddRect($"{id}Room").Sized(Theme.SmallButtonHeight, Theme.SmallButtonHeight).AddIconButton(new ButtonController(), id, icon, ButtonLooks.OnPanel);

    private static SceneObject AddMark(RectTransform row, int index) =>
        row.AddCircle($"Mark{index}", MarkSize, Theme.Empty).AddCircle("Current", Theme.Gap + Theme.SmallGap / 2, Theme.Red).Hidden().SceneObject;

    private static (Label Coins, Label Credits) AddAmounts(Image terms, string id)
    {
        RectTransform column = terms.AddColumn(id, Theme.SmallGap, Anchor.Left).Sized(AmountsWidth, Theme.ButtonHeight);
        column.AddText("Title", Texts + id, Theme.Caption.Minor());
        RectTransform row = column.AddRow("Amounts", Theme.CardGap);
        return (new Price(row, $"{id}Coins", Currency.Coins).Amount, new Price(row, $"{id}Credits", Currency.Credits).Amount);
    }

    private static CanvasGroupButton AddPrivateOnlyNotice(RectTransform action)
    {
        ButtonFace face = action.AddButtonFace("PrivateOnlyMessage", ButtonLooks.OnPanel, Vector2.Zero)
            .Stretch(new Edges(0, -Theme.Gap)).AsRow(Theme.Gap, new Edges(Theme.Gap, 0)).Hidden();
        face.AddFace(face.AddIcon("Lock"));
        face.AddFace(face.AddText("Text", "PrivateOnlyHullMessage", Theme.Body.Shrinking()).Sized(0, Theme.ButtonHeight + Theme.Gap).Growing());
        return face.SceneObject.AddComponent(new CanvasGroupButton());
    }
}

using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.ScreensScene.ShopScreens;

namespace Ironwake.Content.Layouts.Screens.Shop;

/// <summary>The shop: a trading barge on a purple evening, with the purser before his stall.</summary>
internal static class ShopLayout
{
    public static ShopPanelScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "ShopScreen");
        Place place = frame.AddPlace(Skies.Purple, new PlaceView { Horizon = 0.575f, Light = (20, 440, 340), Skyline = "Shantyflot" });
        Animator purser = Market.AddVendor(frame, "Barge", "Purser");
        CanvasGroupButton back = frame.AddBack(new CanvasGroupButton());
        frame.AddTitle("UI/BattleHub/Shop");

        return frame.Attach(new ShopPanelScreenController
        {
            BackButton = back,
            InfoButton = frame.HeaderLeft.AddIconButton(new CanvasGroupButton(), "InfoButton", "Info", ButtonLooks.Quiet),
            Shopkeeper = purser,
            CaptainsButton = Tab("Captains", "Profile"),
            HecklesButton = Tab("Heckles", "Chat"),
            BodykitButton = Tab("Bodykits", "Cruiser"),
            VariantsButton = Tab("Variants", "Chevrons2"),
            CaptainsContainer = BuildCaptains(new ShopPage(frame, "Captains")),
            HecklesContainer = BuildHeckles(new ShopPage(frame, "Heckles")),
            BodykitsContainer = BuildBodykits(new ShopPage(frame, "Bodykits"), place, BodykitPreviewLayout.Build(frame.Root)),
            VariantsContainer = BuildVariants(new ShopPage(frame, "Variants")),
        });

        CanvasGroupButton Tab(string name, string icon) => frame.Actions.AddTabButton(new CanvasGroupButton(), $"{name}Tab", $"UI/Shop/{name}", icon);
    }

    private static CaptainsContainer BuildCaptains(ShopPage page)
    {
        CaptainPreview preview = page.AddCaptain();
        ScrollView tiles = page.AddStrip();
        OfferPanel details = page.AddDetails();
        details.Subhead.Hidden();
        Label help = page.AddHelp();
        return page.Attach(new CaptainsContainer
        {
            ItemContainer = tiles,
            AddTile = () => ShopTiles.AddCaptain(tiles.Content!),
            MessagePanel = help.SceneObject.Parent,
            MessageText = help,
            ItemDetailsPanel = details.Root.SceneObject,
            BuyControls = page.AddBuyControls(details, Currency.Coins),
            CaptainImage = details.Disc.AsPortrait(),
            CaptainName = details.Name,
            CaptainDescription = details.Description,
            Preview = preview,
        });
    }

    private static HecklesContainer BuildHeckles(ShopPage page)
    {
        CaptainPreview speaker = page.AddCaptain();
        ScrollView tiles = page.AddStrip();
        OfferPanel details = page.AddDetails();
        details.Disc.Picture.Stretch(Theme.EdgeMargin).Sprite = Elements.Icon("Chat");
        details.Name.Hidden();
        details.Subhead.Hidden();
        details.Description.Style = Theme.Speech;
        Label speech = page.AddBubble();
        return page.Attach(new HecklesContainer
        {
            ItemContainer = tiles,
            AddTile = () => ShopTiles.AddHeckle(tiles.Content!),
            MessageText = speech,
            HeckleMessage = new HeckleBubble(speech.SceneObject.Parent!, speech),
            ItemDetailsPanel = details.Root.SceneObject,
            BuyControls = page.AddBuyControls(details, Currency.Coins),
            HeckleLine = details.Description,
            Speaker = speaker,
        });
    }

    private static BodykitsContainer BuildBodykits(ShopPage page, Place place, BodykitPreview preview)
    {
        ScrollView tiles = page.AddStrip();
        OfferPanel details = page.AddDetails();
        Label help = page.AddHelp();
        return page.Attach(new BodykitsContainer
        {
            ItemContainer = tiles,
            AddTile = () => ShopTiles.AddBodykit(tiles.Content!),
            MessagePanel = help.SceneObject.Parent,
            MessageText = help,
            ItemDetailsPanel = details.Root.SceneObject,
            BodykitImage = details.Disc.Picture,
            Paintwork = details.Disc.AddPaintwork(),
            BodykitName = details.Name,
            HullName = details.Subhead,
            BodykitDescription = details.Description,
            HullLockedNotice = details.Root.AddText("HullLockedNotice", "UI/Shop/HullLocked", Theme.TileName).Sized(0, Theme.ButtonHeight).SceneObject,
            BuyControls = page.AddBuyControls(details, Currency.Coins),
            PreviewButton = details.Root.AddPanelButton(new CanvasGroupButton(), "PreviewButton", "UI/Shop/Preview", "Search"),
            Mooring = place.AddHull(null, x: 20, length: 720, facesLeft: true),
            PreviewCanvas = preview,
        });
    }

    private static VariantsContainer BuildVariants(ShopPage page)
    {
        ScrollView tiles = page.AddGrid();
        OfferPanel details = page.AddDetails(hasStats: true);
        Label help = page.AddHelp();
        return page.Attach(new VariantsContainer
        {
            ItemContainer = tiles,
            AddTile = () => ShopTiles.AddVariant(tiles.Content!),
            MessagePanel = help.SceneObject.Parent,
            MessageText = help,
            ItemDetailsPanel = details.Root.SceneObject,
            ParentImage = details.Disc.Picture,
            ParentName = details.Name,
            VariantIcon = details.AddVariantIcon(),
            VariantName = details.Subhead,
            VariantDescription = details.Description,
            BuildingStats = details.AddStats("BuildingStats").AddBuildingStats().Hidden(),
            UnitStats = details.AddStats("UnitStats").AddUnitStats().Hidden(),
            BuyControls = page.AddBuyControls(details, Currency.Credits),
        });
    }
}

using System.Numerics;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.ScreensScene.ShopScreens;

namespace Ironwake.Content.Layouts.Screens.Shop;

/// <summary>The parts from which each tab of the shop is put together.</summary>
internal sealed class ShopPage
{
    private const float CaptainX = 1150;
    private const float CaptainHeight = 460;
    private const int GridColumns = 4;
    private const float TailSize = 48;

    private static readonly Vector2 PontoonSize = new(400, 200);
    private static readonly Vector2 BubbleSize = new(480, 176);
    private static readonly Vector2 BubbleTip = new(1000, 236);

    private readonly string _name;
    private readonly ScreenFrame _page;
    private Image? _help;

    public ShopPage(ScreenFrame shop, string name)
    {
        _name = name;
        _page = new ScreenFrame(shop.Root, $"{name}Page");
        _page.Root.Hidden();
    }

    public T Attach<T>(T container) where T : SceneComponent => _page.Attach(container);

    /// <summary>A row of tiles below the scenery.</summary>
    public ScrollView AddStrip() => _page.Main.AddScrollStrip("Tiles")
        .Pin(Anchor.Bottom, new Vector2(0, -Scrolls.BarRoom), new Vector2(_page.Main.Width, Theme.TileSize.Y + Scrolls.BarRoom));

    /// <summary>Rows of tiles beside the purser, for a long list.</summary>
    public ScrollView AddGrid() => _page.Main.AddScrollGrid("Tiles", ShopTiles.SmallSize, ShopTiles.SmallGap).Pin(
        Anchor.Right, Vector2.Zero, new Vector2(GridColumns * (ShopTiles.SmallSize.X + ShopTiles.SmallGap) + Theme.SmallGap, _page.Main.Height));

    public OfferPanel AddDetails(bool hasStats = false) => new(_page.Side, "Details", hasStats);

    /// <summary>Returns the text; its parent is the panel.</summary>
    public Label AddHelp()
    {
        Image panel = _page.Side.AddColumnPanel("Help").Sized(Theme.SideColumnWidth, 0).Pin(Anchor.Bottom).Arriving(from: Vector2.Zero);
        panel.AddText("Heading", $"UI/Shop/{_name}", Theme.Heading);
        _help = panel;
        return panel.AddText("Message", Theme.Body);
    }

    /// <summary>Ends the details with the price.</summary>
    public ShopBuyControls AddBuyControls(OfferPanel details, Currency currency)
    {
        details.Root.AddSpacer();
        RectTransform row = details.Root.AddRect("PriceLabel").Sized(0, Theme.StatRowHeight).AsRow();
        row.AddText("Label", "UI/Shop/Price", Theme.Caption).Growing();
        Price price = new(row, "Price", currency);

        Image owned = _page.ActionsRight.AddPanel("OwnFeedback").Sized(Theme.SideColumnWidth, Theme.ButtonHeight).AsRow(alignment: Anchor.Centre);
        new TickBox(owned, "Box").Tick.SceneObject.IsActive = true;
        owned.AddText("Text", "Owned", Theme.Heading);
        return new ShopBuyControls(
            _page.AddPrimary(new CanvasGroupButton(), "BuyButton", "UI/Shop/Buy", "Shop"), row.SceneObject, price.Amount, owned.SceneObject)
        {
            Offer = _help is null ? null : AddOffer(_help, currency),
        };
    }

    /// <summary>A pontoon across from the purser.</summary>
    public CaptainPreview AddCaptain()
    {
        RectTransform stand = _page.Scenery.AddRect("Stage").Sized(_page.Sheet.Width, _page.Sheet.Height).Arriving(from: Vector2.Zero)
            .AddRect("CaptainStand").At(CaptainX, Market.DeckY - CaptainHeight, 0, CaptainHeight);
        stand.Transform.LocalRotation = new Rotation(0, true);
        stand.AddImage("Pontoon", Pictures.Find("Places/Pontoon")).Pin(Anchor.Bottom, new Vector2(0, -PontoonSize.Y / 2), PontoonSize);
        return new CaptainPreview(stand.AddFigure("Captain", CaptainHeight));
    }

    /// <summary>Returns the text; its parent is the bubble, which grows out of the captain's mouth.</summary>
    public Label AddBubble()
    {
        Image bubble = _page.Sheet.AddBox("HeckleMessage", Theme.Panel);
        bubble.At(BubbleTip.X - BubbleSize.X, BubbleTip.Y - BubbleSize.Y / 2, BubbleSize.X, BubbleSize.Y);
        bubble.RectTransform.Pivot = Anchor.Right;
        bubble.RectTransform.AnchoredPosition = BubbleTip with { Y = -BubbleTip.Y };

        Image tail = bubble.AddIcon("BubbleTail", TailSize).Tinted(Theme.Panel).Pin(Anchor.Right);
        tail.Transform.LocalRotation = new Rotation(0, true);
        return bubble.AddText("Message", Theme.Speech.Shrinking()).Stretch(new Edges(Theme.PanelPadding, Theme.Gap));
    }

    private static ShopBuyControls.ShopOffer AddOffer(Image help, Currency currency)
    {
        RectTransform row = help.AddRect("Offer").Sized(0, Theme.StatRowHeight).AsRow();
        Label name = row.AddText("ItemName", Theme.Value.Shrinking()).Growing();
        return new ShopBuyControls.ShopOffer(row.SceneObject, name, new Price(row, "Price", currency).Amount);
    }
}

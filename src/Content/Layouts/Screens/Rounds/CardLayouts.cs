using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Screens.Shop;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>Cards and hulls between two rounds: their cells, and the panels that describe them.</summary>
internal static class CardLayouts
{
    private const float PriceHeight = 36;
    private const int DeckRows = 2;

    /// <summary>Seven offers side by side, each with its price.</summary>
    public static GauntletInterstitialCardStrip AddOffers(RectTransform main)
    {
        Vector2 cellSize = ShopTiles.SmallSize + new Vector2(0, PriceHeight);
        RectTransform row = main.AddRect("Offers").Pin(Anchor.Bottom, Vector2.Zero, cellSize with { X = main.Width }).AsGrid(cellSize);
        return row.SceneObject.AddComponent(new GauntletInterstitialCardStrip
        {
            AddCardCell = () => AddCard(ShopTiles.AddSmall(row), hasPrice: true),
            AddHullCell = () => AddHull(ShopTiles.AddSmall(row)),
        });
    }

    /// <summary>Two rows of cards, which scroll if there are more.</summary>
    public static GauntletInterstitialCardStrip AddDeck(RectTransform main, bool hasTickBoxes)
    {
        ScrollView grid = main.AddScrollGrid("Deck", ShopTiles.SmallSize, ShopTiles.SmallGap)
            .Pin(Anchor.Bottom, Vector2.Zero, new Vector2(main.Width, DeckRows * (ShopTiles.SmallSize.Y + Theme.CardGap)));
        return grid.SceneObject.AddComponent(new GauntletInterstitialCardStrip
        {
            AddCardCell = () => AddCard(ShopTiles.AddSmall(grid.Content!), hasTickBox: hasTickBoxes),
        });
    }

    /// <summary>The room for panels in the side column, above a row for the card's buttons.</summary>
    public static (RectTransform Panels, RectTransform Buttons) AddSidePanel(RectTransform side)
    {
        Image panel = side.AddPanel("Informator").Stretch();
        return (
            panel.AddRect("Panels").Stretch(new Edges(0, 0, 0, Theme.SmallButtonHeight + Theme.Gap)),
            panel.AddRect("Buttons").AsRow()
                .Pin(Anchor.Bottom, new Vector2(0, Theme.PanelPadding),
                    new Vector2(Theme.SideColumnWidth - 2 * Theme.PanelPadding, Theme.SmallButtonHeight)));
    }

    public static GauntletCardInformator AddInformator(RectTransform panels) => new(
        AddCardDetails<BuildingDetailsController, IBuilding>(panels, "BuildingDetails", stats => stats.AddBuildingStats()),
        AddCardDetails<UnitDetailsController, IUnit>(panels, "UnitDetails", stats => stats.AddUnitStats()));

    public static CruiserDetailsController AddHullDetails(RectTransform panels)
    {
        OfferPanel hull = AddPanel(panels, "HullDetails");
        hull.Subhead.Hidden();
        return hull.Root.SceneObject.AddComponent(new CruiserDetailsController
        {
            ItemName = hull.Name,
            ItemDescription = hull.Description,
            ItemImage = hull.Disc.Picture,
            Paintwork = hull.Disc.AddPaintwork(),
            Stats = hull.AddStats().AddCruiserStats(),
        });
    }

    private static TDetails AddCardDetails<TDetails, TItem>(RectTransform panels, string id, Func<StatsLayout, StatsController<TItem>> addStats)
        where TDetails : ItemDetails<TItem>, new()
        where TItem : class, IComparableItem
    {
        OfferPanel panel = AddPanel(panels, id);
        return panel.Root.SceneObject.AddComponent(new TDetails
        {
            ItemName = panel.Name,
            ItemDescription = panel.Description,
            ItemImage = panel.Disc.Picture,
            VariantDetails = new VariantDetailController { VariantName = panel.Subhead, VariantIcon = panel.AddVariantIcon() },
            Stats = addStats(panel.AddStats()),
        });
    }

    private static OfferPanel AddPanel(RectTransform panels, string id)
    {
        OfferPanel panel = new(panels, id, hasStats: true);
        panel.Root.Colour = Colour.Clear;
        return panel;
    }

    private static GauntletInterstitialCardButton AddCard(ItemTile tile, bool hasPrice = false, bool hasTickBox = false)
    {
        (CanvasGroupButton? toggle, SceneObject? tick) = hasTickBox ? AddOpeningToggle(tile) : default;
        return tile.Attach(new GauntletInterstitialCardButton
        {
            Button = tile.Attach(new CanvasGroupButton()),
            NameLabel = tile.Name,
            Image = tile.Disc.Picture,
            VariantIcon = VariantBadge.AddTo(tile.Disc.Root),
            PriceLabel = hasPrice ? AddPrice(tile) : null,
            OpeningToggle = toggle,
            OpeningCheck = tick,
        });
    }

    private static GauntletInterstitialHullButton AddHull(ItemTile tile) => tile.Attach(new GauntletInterstitialHullButton
    {
        Button = tile.Attach(new CanvasGroupButton()),
        NameLabel = tile.Name,
        Image = tile.Disc.Picture,
        Paintwork = tile.Disc.AddPaintwork(),
        PriceLabel = AddPrice(tile),
    });

    private static Label AddPrice(ItemTile tile)
    {
        tile.Name.RectTransform.AnchoredPosition += new Vector2(0, PriceHeight);
        Label price = tile.Face.AddText("PriceTag", Theme.Value.Centred())
            .Pin(Anchor.Bottom, new Vector2(0, Theme.SmallGap), new Vector2(ShopTiles.SmallSize.X, PriceHeight));
        tile.Face.AddFace(price);
        return price;
    }

    /// <summary>The whole corner takes the click, not only the box.</summary>
    private static (CanvasGroupButton? Toggle, SceneObject? Tick) AddOpeningToggle(ItemTile tile)
    {
        ButtonFace corner = tile.Face.AddButtonFace("OpeningToggle", ButtonLooks.ListRow, new Vector2(Theme.StatRowHeight)).Pin(Anchor.TopRight);
        return (corner.SceneObject.AddComponent(new CanvasGroupButton()), new TickBox(corner, "Box").Tick.SceneObject);
    }
}

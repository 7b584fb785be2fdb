using System.Globalization;
using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Lists a deck or the shop's offers. One cell at a time is the chosen one.</summary>
public sealed class GauntletInterstitialCardStrip : SceneComponent
{
    private readonly List<(GauntletCell Cell, Action Select)> _cells = [];
    private GauntletCell? _selected;

    public event Action<GauntletInterstitialCardButton>? CardSelected;

    /// <summary>The strip leaves it to its screen to change the card's flag.</summary>
    public event Action<GauntletInterstitialCardButton>? OpeningToggled;

    public event Action<GauntletShopOffer>? OfferSelected;

    /// <summary>Adds an empty cell at the end.</summary>
    public required Func<GauntletInterstitialCardButton> AddCardCell { get; init; }

    /// <summary>The same for a hull, in a strip that shows offers.</summary>
    public Func<GauntletInterstitialHullButton>? AddHullCell { get; init; }

    public GauntletInterstitialCardButton? Selected => _selected as GauntletInterstitialCardButton;

    public IEnumerable<GauntletInterstitialCardButton> CardCells => _cells.Select(entry => entry.Cell).OfType<GauntletInterstitialCardButton>();

    /// <summary>If the cells have boxes to tick, those of the hand begin ticked.</summary>
    public void BindDeck(IReadOnlyList<GauntletDeckCard> deck, SingleSoundPlayer soundPlayer)
    {
        Clear();
        foreach ((int deckIndex, GauntletDeckCard card) in deck.Index())
        {
            GauntletInterstitialCardButton cell = AddCardCell();
            cell.Bind(deckIndex, card);
            cell.IsOpening = cell.OpeningToggle is not null && deckIndex < GauntletConstants.VisibleHandSize;
            cell.OpeningToggle?.Initialise(soundPlayer, () => OpeningToggled?.Invoke(cell));
            Add(cell, $"Card{deckIndex}", soundPlayer, () => CardSelected?.Invoke(cell));
        }
    }

    public void BindOffers(IReadOnlyList<GauntletShopOffer> offers, SingleSoundPlayer soundPlayer)
    {
        Clear();
        foreach ((int position, GauntletShopOffer offer) in offers.Index())
        {
            if (AddOfferCell(position, offer) is not { } cell)
                continue;

            cell.PriceLabel?.Text = GauntletPriceText.Of(offer);
            Add(cell, $"Offer{position}", soundPlayer, () => OfferSelected?.Invoke(offer));
        }
    }

    public void SelectFirst()
    {
        if (_cells is [var first, ..])
            first.Select();
    }

    public void ClearSelection()
    {
        _selected?.SetSelected(false);
        _selected = null;
    }

    /// <summary>The places in the deck of the ticked cards, in the strip's order.</summary>
    public List<int> GetOpeningIndices() => [.. CardCells.Where(cell => cell.IsOpening).Select(cell => cell.DeckIndex)];

    private GauntletCell? AddOfferCell(int position, GauntletShopOffer offer)
    {
        if (offer.IsHull)
        {
            GauntletInterstitialHullButton? hull = AddHullCell?.Invoke();
            hull?.Bind(offer);
            return hull;
        }

        GauntletInterstitialCardButton card = AddCardCell();
        card.Bind(position, offer.Card);
        return card;
    }

    private void Add(GauntletCell cell, string id, SingleSoundPlayer soundPlayer, Action report)
    {
        cell.SceneObject.Name = id;
        cell.Button.Initialise(soundPlayer, Select);
        _cells.Add((cell, Select));

        void Select()
        {
            ClearSelection();
            _selected = cell;
            cell.SetSelected(true);
            report();
        }
    }

    private void Clear()
    {
        foreach ((GauntletCell cell, _) in _cells)
            cell.SceneObject.DestroyNow();
        _cells.Clear();
        _selected = null;
    }
}

/// <summary>A tile of a strip between two rounds: a card or a hull.</summary>
public abstract class GauntletCell : SceneComponent
{
    public required CanvasGroupButton Button { get; init; }

    public required Label NameLabel { get; init; }

    public required Image Image { get; init; }

    /// <summary>Only where the thing is on offer.</summary>
    public Label? PriceLabel { get; init; }

    public void SetSelected(bool isSelected) => Button.IsSelected = isSelected;
}

/// <summary>A card in a strip: its name, its picture, its variant, and whether it is in the opening hand.</summary>
public sealed class GauntletInterstitialCardButton : GauntletCell
{
    public required Image VariantIcon { get; init; }

    /// <summary>Only where the opening hand is chosen.</summary>
    public CanvasGroupButton? OpeningToggle { get; init; }

    /// <summary>Shown while the card is in the opening hand.</summary>
    public SceneObject? OpeningCheck { get; init; }

    /// <summary>The card's place in the deck, or among the offers.</summary>
    public int DeckIndex { get; set; }

    /// <summary>There from <see cref="Bind"/> on.</summary>
    public GauntletDeckCard Card { get; private set; } = null!;

    public bool IsOpening
    {
        get;
        set
        {
            field = value;
            OpeningCheck?.IsActive = value;
        }
    }

    /// <summary>With its variant in front.</summary>
    public static string ResolveName(GauntletDeckCard card)
    {
        string name = card.IsBuilding
            ? DisplayCatalogProvider.GetBuildingLocalizedName(card.BuildingKey)
            : DisplayCatalogProvider.GetUnitLocalizedName(card.UnitKey);
        card.TryGetVariantIndex(out int variantIndex);
        return GauntletVariantDisplay.FormatItemName(name.Length > 0 ? name : card.PrefabName, variantIndex);
    }

    /// <summary>That of the display catalogue, or else the template's.</summary>
    public static Sprite? ResolveImage(GauntletDeckCard card) => card.IsBuilding
        ? DisplayCatalogProvider.GetBuildingEntry(card.BuildingKey)?.Sprite ?? PrefabFactory.GetBuildingWrapperPrefab(card.Key).Buildable.Sprite
        : DisplayCatalogProvider.GetUnitEntry(card.UnitKey)?.Sprite ?? PrefabFactory.GetUnitWrapperPrefab(card.Key).Buildable.Sprite;

    public static Sprite? ResolveVariantIcon(GauntletDeckCard card) =>
        card.TryGetVariantIndex(out int variantIndex) ? VariantCatalog.GetSprite(variantIndex) : null;

    public void Bind(int deckIndex, GauntletDeckCard card)
    {
        (DeckIndex, Card) = (deckIndex, card);
        Image.Sprite = ResolveImage(card);
        NameLabel.Text = ResolveName(card);
        VariantIcon.Sprite = ResolveVariantIcon(card);
        VariantIcon.SceneObject.IsActive = VariantIcon.Sprite is not null;
    }
}

/// <summary>A hull on offer, plain or in a body kit.</summary>
public sealed class GauntletInterstitialHullButton : GauntletCell
{
    public required Image Paintwork { get; init; }

    private static LocTable Texts => LocTableCache.CommonTable;

    public static string ResolveName(GauntletShopOffer offer)
    {
        string hull = DisplayCatalogProvider.GetHullLocalizedName(offer.Hull);
        if (FindBodykit(offer) is not { } bodykit)
            return hull;

        string kit = Texts.GetString(bodykit.NameStringKeyBase);
        return kit.Contains(hull, StringComparison.OrdinalIgnoreCase) ? kit : $"{hull} {kit}";
    }

    public static string ResolveDescription(GauntletShopOffer offer)
    {
        if (FindBodykit(offer) is { } bodykit)
            return Texts.GetString(bodykit.DescriptionKeyBase);

        return GetDisplayEntry(offer) is { NameKey.Length: > 0 } hull ? Texts.GetString($"Cruisers/{hull.NameKey}Description") : "";
    }

    public static Sprite? ResolveImage(GauntletShopOffer offer) =>
        DisplayCatalogProvider.GetBodykit(offer.BodykitIndex)?.Sprite ?? GetDisplayEntry(offer)?.Sprite;

    public static HullDisplayEntry? GetDisplayEntry(GauntletShopOffer offer) => DisplayCatalogProvider.GetHull(offer.Hull?.PrefabPath);

    public void Bind(GauntletShopOffer offer)
    {
        NameLabel.Text = ResolveName(offer);
        Image.Sprite = ResolveImage(offer);
        Paintwork.ShowPaint(offer.BodykitIndex);
    }

    private static BodykitData? FindBodykit(GauntletShopOffer offer) => StaticData.Bodykits.ElementAtOrDefault(offer.BodykitIndex);
}

/// <summary>Writes prices between two rounds, to the last credit.</summary>
public static class GauntletPriceText
{
    public static string Of(GauntletShopOffer offer) => offer.IsHull ? Coins(offer.CoinPrice) : CompactDollar(offer.CreditPrice);

    public static string CompactDollar(int credits) => $"${credits}";

    public static string Coins(int coins) =>
        string.Format(CultureInfo.CurrentCulture, LocTableCache.CommonTable.GetString("UI/Gauntlet/CoinPriceFormat"), coins);
}

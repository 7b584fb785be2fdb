using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound.Players;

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

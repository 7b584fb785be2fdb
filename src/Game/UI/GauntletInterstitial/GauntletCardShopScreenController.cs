using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Sells cards and hulls between two rounds. An offer stays after it is bought, and a card costs the same again.</summary>
public sealed class GauntletCardShopScreenController : SceneComponent
{
    private GauntletRunModel? _run;
    private GauntletShopOffer? _selected;

    /// <summary>The credits have been taken; the card has yet to be put into the deck.</summary>
    public event Action<GauntletDeckCard>? CardPurchased;

    /// <summary>The coins have been taken, and the run has the hull.</summary>
    public event Action<GauntletShopOffer>? HullPurchased;

    public event Action? NextClicked;

    /// <summary>All but the scenery and its vendor.</summary>
    public required SceneObject Counter { get; init; }

    public required GauntletInterstitialCardStrip CardStrip { get; init; }

    public required GauntletCardInformator Informator { get; init; }

    public required CruiserDetailsController HullDetails { get; init; }

    public required CanvasGroupButton BuyButton { get; init; }

    public required Label BuyPriceLabel { get; init; }

    public required CanvasGroupButton NextButton { get; init; }

    /// <summary>
    /// While the vendor hands something over, he stands alone. A click on the next offer could otherwise land on the
    /// overlay that names the purchase, and the same card would be bought again.
    /// </summary>
    public bool IsRevealLocked
    {
        get;
        set
        {
            field = value;
            Counter.IsActive = !value;
        }
    }

    public void Present(GauntletRunModel run, IReadOnlyList<GauntletShopOffer> offers, SingleSoundPlayer soundPlayer)
    {
        SceneObject.IsActive = true;
        (_run, _selected, IsRevealLocked) = (run, null, false);
        HideDetails();

        BuyButton.Initialise(soundPlayer, TryBuySelected);
        BuyButton.SceneObject.IsActive = false;
        NextButton.Initialise(soundPlayer, OnNextClicked);
        CardStrip.BindOffers(offers, soundPlayer);
        CardStrip.SelectFirst();
    }

    /// <summary>For a card that the vendor hands over before the shop opens.</summary>
    public void ShowVendorAlone()
    {
        IsRevealLocked = true;
        SceneObject.IsActive = true;
    }

    public void Hide() => SceneObject.IsActive = false;

    public void TryBuySelected()
    {
        if (IsRevealLocked || _run is null || _selected is not { } offer || !CanBuy(offer))
            return;

        if (offer.IsHull)
        {
            _run.Coins -= offer.CoinPrice;
            _run.ApplyPurchasedHull(offer.Hull, offer.BodykitIndex);
            HullPurchased?.Invoke(offer);
        }
        else
        {
            _run.Credits -= offer.CreditPrice;
            CardPurchased?.Invoke(offer.Card);
        }

        BuyButton.Enabled = CanBuy(offer);
    }

    protected override void OnCreated() => CardStrip.OfferSelected += OnOfferSelected;

    private bool CanBuy(GauntletShopOffer offer) => offer.IsHull
        ? _run?.Coins >= offer.CoinPrice && !IsOwnHull(offer)
        : _run?.Credits >= offer.CreditPrice;

    /// <summary>Buying it again would change nothing.</summary>
    private bool IsOwnHull(GauntletShopOffer offer) => Equals(offer.Hull, _run?.PlayerHull) && offer.BodykitIndex == _run?.PlayerBodykitIndex;

    private void OnNextClicked()
    {
        if (!IsRevealLocked)
            NextClicked?.Invoke();
    }

    private void OnOfferSelected(GauntletShopOffer offer)
    {
        _selected = offer;
        HideDetails();
        BuyButton.SceneObject.IsActive = true;
        BuyButton.Enabled = CanBuy(offer);
        BuyPriceLabel.Text = GauntletPriceText.Of(offer);

        if (offer.IsHull)
            ShowHull(offer);
        else
            Informator.Show(offer.Card);
    }

    private void ShowHull(GauntletShopOffer offer)
    {
        HullDetails.ItemName?.Text = GauntletInterstitialHullButton.ResolveName(offer);
        HullDetails.ItemImage?.Sprite = GauntletInterstitialHullButton.ResolveImage(offer);
        HullDetails.Paintwork?.ShowPaint(offer.BodykitIndex);
        HullDetails.ItemDescription?.Text = GauntletInterstitialHullButton.ResolveDescription(offer);
        if (GauntletInterstitialHullButton.GetDisplayEntry(offer) is { } entry)
            (HullDetails.Stats as CruiserStatsController)?.ShowStatsFromCatalog(entry);
        HullDetails.SceneObject.IsActive = true;
    }

    private void HideDetails()
    {
        Informator.Hide();
        HullDetails.Hide();
    }
}

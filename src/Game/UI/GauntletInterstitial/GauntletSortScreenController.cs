using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Lets the player choose the hand with which the next round opens, and sell cards.</summary>
public sealed class GauntletSortScreenController : SceneComponent
{
    private GauntletRunModel _run = null!;
    private SingleSoundPlayer _soundPlayer = null!;

    /// <summary>The run's deck has a new order.</summary>
    public event Action? OpeningChanged;

    /// <summary>The credits have been paid.</summary>
    public event Action? CardSold;

    public event Action? NextClicked;

    public required GauntletInterstitialCardStrip CardStrip { get; init; }

    public required GauntletCardInformator Informator { get; init; }

    /// <summary>Takes the chosen card into the hand, or out of it.</summary>
    public required CanvasGroupButton SelectButton { get; init; }

    public required SceneObject SelectText { get; init; }

    public required SceneObject DeselectText { get; init; }

    public required Label OpeningCountText { get; init; }

    public required Label OpeningLimitText { get; init; }

    public required CanvasGroupButton SellButton { get; init; }

    public required Label SellPriceLabel { get; init; }

    public required CanvasGroupButton NextButton { get; init; }

    /// <summary>A full hand, or all that the deck holds.</summary>
    public int RequiredOpeningCount => Math.Min(GauntletConstants.VisibleHandSize, _run.Deck.Count);

    public bool HasValidOpening => RequiredOpeningCount > 0 && CountOpening() == RequiredOpeningCount;

    private bool CanSell => _run.Deck.Count > 1;

    public int CountOpening() => CardStrip.GetOpeningIndices().Count;

    public void Present(GauntletRunModel run, SingleSoundPlayer soundPlayer)
    {
        SceneObject.IsActive = true;
        (_run, _soundPlayer) = (run, soundPlayer);
        SelectButton.Initialise(soundPlayer, () => ToggleOpening(CardStrip.Selected));
        SellButton.Initialise(soundPlayer, TrySellSelected);
        NextButton.Initialise(soundPlayer, TryGoNext);
        RebuildDeck();
    }

    public void Hide() => SceneObject.IsActive = false;

    /// <summary>Moves a complete hand to the front of the run's deck. An incomplete one is never written.</summary>
    public bool TryCommitOpening()
    {
        if (!HasValidOpening)
            return false;

        List<int> opening = CardStrip.GetOpeningIndices();
        if (GauntletDeckManager.SetOpeningHand(_run, opening))
        {
            FollowNewOrder(opening);
            OpeningChanged?.Invoke();
        }

        return true;
    }

    protected override void OnCreated()
    {
        CardStrip.CardSelected += OnCardSelected;
        CardStrip.OpeningToggled += ToggleOpening;
    }

    /// <summary>The cells stay where they are, and learn where their cards now lie.</summary>
    private void FollowNewOrder(List<int> opening)
    {
        List<int> formerIndices = [.. opening, .. Enumerable.Range(0, _run.Deck.Count).Except(opening)];
        foreach (GauntletInterstitialCardButton cell in CardStrip.CardCells)
            cell.DeckIndex = formerIndices.IndexOf(cell.DeckIndex);
    }

    private void RebuildDeck()
    {
        Informator.Hide();
        CardStrip.BindDeck(_run.Deck, _soundPlayer);
        CardStrip.SelectFirst();
        TryCommitOpening();
        RefreshChrome();
    }

    private void OnCardSelected(GauntletInterstitialCardButton cell)
    {
        Informator.Show(cell.Card);
        RefreshChrome();
    }

    private bool CanToggle(GauntletInterstitialCardButton? cell) => cell is not null && (cell.IsOpening || CountOpening() < RequiredOpeningCount);

    private void ToggleOpening(GauntletInterstitialCardButton? cell)
    {
        if (CanToggle(cell))
            cell!.IsOpening = !cell.IsOpening;

        TryCommitOpening();
        RefreshChrome();
    }

    private void TrySellSelected()
    {
        if (CardStrip.Selected is not { } cell || !CanSell || !GauntletDeckManager.ConsumeCard(_run, cell.DeckIndex))
            return;

        _run.Credits += GauntletEconomy.GetPermanentSellPrice(cell.Card);
        _soundPlayer.PlaySoundAsync(SoundKeys.UI.Purchase).Forget("The till's sound");

        // The button now sells another card.
        GameHost.Current.Pointer.IgnoreRestOfDoubleClick();
        CardSold?.Invoke();
        RebuildDeck();
    }

    private void TryGoNext()
    {
        if (TryCommitOpening())
            NextClicked?.Invoke();
    }

    private void RefreshChrome()
    {
        GauntletInterstitialCardButton? selected = CardStrip.Selected;
        OpeningCountText.Text = $"{CountOpening()}";
        OpeningLimitText.Text = $"{RequiredOpeningCount}";
        DeselectText.IsActive = selected is { IsOpening: true };
        SelectText.IsActive = !DeselectText.IsActive;
        SelectButton.Enabled = CanToggle(selected);
        NextButton.Enabled = HasValidOpening;

        SellButton.SceneObject.IsActive = selected is not null;
        SellButton.Enabled = CanSell;
        SellPriceLabel.Text = selected is null ? "" : CompactDollarFormat.Format(GauntletEconomy.GetPermanentSellPrice(selected.Card));
    }
}

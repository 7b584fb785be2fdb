/*
 * Lets the player sell a card of a run's deck or move it into the visible hand. Present takes the
 * run and the owner's functions and fills the strip, whose selected cell says which card the
 * buttons act on. Both actions change the run's deck, raise DeckChanged and then rebuild the
 * strip.
 */
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>A plain view of the deck, in which a card is sold or moved into the hand. Its owner names and prices the cards.</summary>
public sealed class GauntletDeckScreenController : SceneComponent
{
    /// <summary>
    /// Slots count from 0, so a hand of 5 would end at slot 4.
    /// </summary>
    private const int LastHandSlot = GauntletConstants.VisibleHandSize - 1;

    private GauntletRunModel _run = null!;
    private SingleSoundPlayer _soundPlayer = null!;
    private Func<GauntletDeckCard, string>? _nameOf;
    private Func<GauntletDeckCard, int>? _sellPriceOf;

    public event Action? DeckChanged;

    public event Action? NextClicked;

    public required GauntletInterstitialCardStrip CardStrip { get; init; }

    public required Label InformatorTitle { get; init; }

    public required CanvasGroupButton SellButton { get; init; }

    public required CanvasGroupButton SetOpeningButton { get; init; }

    public required CanvasGroupButton NextButton { get; init; }

    public void Present(
        GauntletRunModel run, Func<GauntletDeckCard, string>? nameOf, Func<GauntletDeckCard, int>? sellPriceOf, SingleSoundPlayer soundPlayer)
    {
        SceneObject.IsActive = true;
        (_run, _nameOf, _sellPriceOf, _soundPlayer) = (run, nameOf, sellPriceOf, soundPlayer);
        RebuildStrip();
        SellButton.Initialise(soundPlayer, TrySellSelected);
        SetOpeningButton.Initialise(soundPlayer, TrySetOpening);
        NextButton.Initialise(soundPlayer, () => NextClicked?.Invoke());
    }

    public void Hide() => SceneObject.IsActive = false;

    /// <summary>
    /// Hooked once here and not in Present, which may run again. The name function is looked up at
    /// each selection, so the latest one counts.
    /// </summary>
    protected override void OnCreated() => CardStrip.CardSelected += cell => InformatorTitle.Text = _nameOf?.Invoke(cell.Card) ?? "";

    private void TrySellSelected()
    {
        // The card has to leave the deck before it is paid for: if ConsumeCard refuses, no credits
        // are added.
        if (CardStrip.Selected is not { } cell || !GauntletDeckManager.ConsumeCard(_run, cell.DeckIndex))
            return;

        // Without a price function the card goes for 0.
        _run.Credits += _sellPriceOf?.Invoke(cell.Card) ?? 0;
        DeckChanged?.Invoke();
        RebuildStrip();
    }

    private void TrySetOpening()
    {
        // Also false when nothing is selected. A card at or before the last hand slot is already
        // in the hand and stays where it is.
        if (CardStrip.Selected is not { DeckIndex: > LastHandSlot } cell)
            return;

        GauntletDeckManager.SwapIntoOpeningHand(_run, cell.DeckIndex, LastHandSlot);
        DeckChanged?.Invoke();
        RebuildStrip();
    }

    /// <summary>
    /// Cells carry deck indexes, which a sale or a swap makes out of date, so the strip is bound
    /// anew. The title goes too, as it named the old selection.
    /// </summary>
    private void RebuildStrip()
    {
        CardStrip.BindDeck(_run.Deck, _soundPlayer);
        InformatorTitle.Text = "";
    }
}

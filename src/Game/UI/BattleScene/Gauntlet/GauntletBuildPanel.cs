using System.Numerics;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.GauntletInterstitial;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>The hand, in the place of the build menu.</summary>
public sealed class GauntletBuildPanel : SceneComponent
{
    private GauntletBattleArgs _args = null!;

    /// <summary>One for each place in the hand.</summary>
    public required IReadOnlyList<GauntletDeckCardView> Cards { get; init; }

    /// <summary>Shown while cards wait behind the hand.</summary>
    public required SceneObject Overflow { get; init; }

    public required Label OverflowLabel { get; init; }

    public void Initialise(GauntletBattleArgs args)
    {
        _args = args;
        for (int i = 0; i < Cards.Count; i++)
            Cards[i].Initialise(args, i);
    }

    public void Refresh()
    {
        for (int i = 0; i < Cards.Count; i++)
            Cards[i].Bind(_args.Run.Deck.ElementAtOrDefault(i));

        int overflow = GauntletDeckManager.GetOverflowCount(_args.Run);
        Overflow.IsActive = overflow > 0;
        OverflowLabel.Text = string.Format(LocTableCache.BattleSceneTable.GetString("Gauntlet/Overflow"), overflow);
    }
}

/// <summary>A card of the hand. It is selected at the press already, so that the same gesture can drag it to its place.</summary>
public sealed class GauntletDeckCardView : SceneComponent, IPointerDown, IDrag, IEndDrag
{
    /// <summary>The dragged picture floats above the pointer by one such part of the screen's height.</summary>
    private const float LiftDivisor = 21;

    private GauntletBattleArgs _args = null!;
    private int _handIndex;
    private GauntletDeckCard? _boundCard;

    /// <summary>What fades behind a card that can't be paid for. Its picture and price stay readable.</summary>
    public required CanvasGroup Sheet { get; init; }

    public required Image Glow { get; init; }

    public required Image Outline { get; init; }

    public required Image Circle { get; init; }

    public required Image Icon { get; init; }

    public required Image VariantIcon { get; init; }

    public required Label NameLabel { get; init; }

    public required Label CostLabel { get; init; }

    /// <summary>Follows the pointer. All cards share one.</summary>
    public required Image DragGhost { get; init; }

    public required BuildableClickAndDrag ClickAndDrag { get; init; }

    public required AudioClipWrapper SelectedSound { get; init; }

    public void Initialise(GauntletBattleArgs args, int handIndex)
    {
        _args = args;
        _handIndex = handIndex;
    }

    /// <param name="card">Nothing hides the view.</param>
    public void Bind(GauntletDeckCard? card)
    {
        SceneObject.IsActive = card is not null;
        if (card is null)
            return;

        if (card != _boundCard)
            Show(card);
        Paint(GauntletBuildingButtonState.GetState(_args.Placement.CanAfford(card), _args.Placement.SelectedHandIndex == _handIndex));
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary)
            return;

        _args.SoundPlayer.PlaySound(SelectedSound);
        _args.Placement.SelectHandCard(_handIndex);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary)
            return;

        DragGhost.Sprite = Icon.Sprite;
        DragGhost.Transform.Position2D = pointer.Position + new Vector2(0, GameHost.Current.Screen.Size.Y / LiftDivisor);
        ShowDragging(true);
    }

    public void OnEndDrag(PointerEvent pointer) => ShowDragging(false);

    /// <summary>The last card of the hand is hidden by its own drop, and hears no end of the drag.</summary>
    protected override void OnDisabled() => ShowDragging(false);

    private void Show(GauntletDeckCard card)
    {
        _boundCard = card;
        Icon.Sprite = GauntletInterstitialCardButton.ResolveImage(card);
        NameLabel.Text = GauntletInterstitialCardButton.ResolveName(card);
        VariantIcon.Sprite = GauntletInterstitialCardButton.ResolveVariantIcon(card);
        VariantIcon.IsEnabled = VariantIcon.Sprite is not null;
        CostLabel.Text = CompactDollarFormat.Format(GauntletPlacementService.GetPlacementCost(card));
    }

    private void Paint(GauntletBuildingButtonState state)
    {
        Sheet.Opacity = state.Alpha;
        Circle.Colour = state.Circle;
        Outline.Colour = state.Outline;
        Icon.Colour = state.Portrait;
        NameLabel.Colour = state.Name;
        CostLabel.Colour = state.Cost;
        VariantIcon.Colour = state.VariantIcon;
        Glow.Colour = state.Glow;
    }

    private void ShowDragging(bool isDragging)
    {
        ClickAndDrag.ClickAndDragging = isDragging;
        DragGhost.SceneObject.IsActive = isDragging;
    }
}

/// <summary>The colours of a card in the hand, by whether it can be paid for and whether it is the selected one.</summary>
public sealed record GauntletBuildingButtonState(
    float Alpha, Colour Circle, Colour Outline, Colour Portrait, Colour Name, Colour Cost, Colour VariantIcon, Colour Glow)
{
    private static readonly Colour Red = Colour.FromHex("#c23b21");

    private static readonly GauntletBuildingButtonState Affordable =
        new(1, Red, Colour.Clear, Colour.Black, Red, Colour.Black, Colour.White, Colour.Clear);

    private static readonly GauntletBuildingButtonState AffordableSelected =
        Affordable with { Outline = Colour.White, Name = Colour.White, Glow = Red.WithAlpha(0.46f) };

    private static readonly GauntletBuildingButtonState Unaffordable =
        new(0.55f, Colour.FromHex("#616166"), Colour.Clear, Grey(0.22f), Grey(0.62f), Grey(0.55f), Grey(0.7f), Colour.Clear);

    private static readonly GauntletBuildingButtonState UnaffordableSelected =
        Unaffordable with { Outline = Grey(0.85f), Name = Grey(0.82f), Glow = Grey(0.55f).WithAlpha(0.35f) };

    public static GauntletBuildingButtonState GetState(bool canAfford, bool isSelected) => (canAfford, isSelected) switch
    {
        (true, false) => Affordable,
        (true, true) => AffordableSelected,
        (false, false) => Unaffordable,
        (false, true) => UnaffordableSelected,
    };

    private static Colour Grey(float brightness) => Colour.Lerp(Colour.Black, Colour.White, brightness);
}

/// <summary>Stands among the informator's orders while a card is selected, and sells it.</summary>
public sealed class GauntletSellHandCardButton : CanvasGroupButton
{
    private GauntletPlacementService _placement = null!;

    public required Label AmountLabel { get; init; }

    protected override SoundKey? ClickSound => SoundKeys.UI.Sell;

    public void Initialise(GauntletBattleArgs args)
    {
        _placement = args.Placement;
        Initialise(args.SoundPlayer, () => _placement.TrySellSelectedHandCard());
    }

    public void Refresh()
    {
        IsVisible = _placement.SelectedCard is not null;
        if (_placement.SelectedCard is { } card)
            AmountLabel.Text = CompactDollarFormat.Format(GauntletPlacementService.GetSellPrice(card));
    }
}

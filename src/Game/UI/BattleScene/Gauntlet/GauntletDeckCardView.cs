using System.Numerics;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.GauntletInterstitial;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.BattleScene.Gauntlet;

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
        ClickAndDrag.ClickAndDraging = isDragging;
        DragGhost.SceneObject.IsActive = isDragging;
    }
}

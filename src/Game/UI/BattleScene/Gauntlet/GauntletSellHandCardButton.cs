using Ironwake.Data.Static;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound;
using Ironwake.Utils;

namespace Ironwake.UI.BattleScene.Gauntlet;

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

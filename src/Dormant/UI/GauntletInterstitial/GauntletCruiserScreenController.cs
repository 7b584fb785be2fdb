/*
 * Shows the hull of a gauntlet run and sells repairs in blocks. Present takes the run and the
 * owner's callbacks and wires the buttons, so it has to come before Refresh. A repair changes the
 * run itself, then tells the owner and redraws. Buying a hull and going on are left to the owner.
 */
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Shows the run's hull and mends it for credits. Its owner names the hull and sells another.</summary>
public sealed class GauntletCruiserScreenController : SceneComponent
{
    private const int RepairBlockHp = 100;
    private const int RepairCost = GauntletConstants.HullRepairCreditsPer100Hp;

    /// <summary>
    /// Null until Present; Refresh and the repair rely on it.
    /// </summary>
    private GauntletRunModel _run = null!;
    private Func<GauntletRunModel, string>? _hullDisplayName;

    public event Action? WalletOrHullChanged;

    public event Action? NextClicked;

    public required IHullPicture HullPicture { get; init; }

    public required Label HullNameLabel { get; init; }

    public required Label HpLabel { get; init; }

    public required Label RepairCostLabel { get; init; }

    public required Label BuyHullCostLabel { get; init; }

    public required CanvasGroupButton RepairButton { get; init; }

    public required CanvasGroupButton BuyHullButton { get; init; }

    public required CanvasGroupButton NextButton { get; init; }

    public void Present(GauntletRunModel run, Func<GauntletRunModel, string>? hullDisplayName, Action? buyHullClicked, SingleSoundPlayer soundPlayer)
    {
        SceneObject.IsActive = true;
        (_run, _hullDisplayName) = (run, hullDisplayName);
        RepairButton.Initialise(soundPlayer, TryRepairBlock);
        BuyHullButton.Initialise(soundPlayer, buyHullClicked);
        NextButton.Initialise(soundPlayer, () => NextClicked?.Invoke());
        Refresh();
    }

    /// <summary>
    /// Keeps no copies, so the owner can change the run and call this to show it. A run without a
    /// hull is shown with the starting one, and without a name from the owner the key's own text is
    /// used.
    /// </summary>
    public void Refresh()
    {
        HullKey hull = _run.PlayerHull ?? GauntletConstants.StartingHull;
        HullPicture.ShowWearing(hull, _run.PlayerBodykitIndex);
        HullNameLabel.Text = _hullDisplayName?.Invoke(_run) ?? $"{hull}";
        HpLabel.Text = $"{_run.CurrentHullHp} / {_run.MaxHullHp}";
        RepairCostLabel.Text = GauntletPriceText.CompactDollar(RepairCost);
        BuyHullCostLabel.Text = GauntletPriceText.Coins(GauntletEconomy.GetHullCoinCost(hull));
    }

    public void Hide() => SceneObject.IsActive = false;

    private void TryRepairBlock()
    {
        if (_run.CurrentHullHp >= _run.MaxHullHp || _run.Credits < RepairCost)
            return;

        _run.Credits -= RepairCost;
        // A block never mends beyond the maximum but always costs the full price: at 950 of 1000,
        // it adds 50.
        _run.CurrentHullHp = Math.Min(_run.MaxHullHp, _run.CurrentHullHp + RepairBlockHp);
        // Raised before the redraw, so that what a listener changes in the run is shown as well.
        WalletOrHullChanged?.Invoke();
        Refresh();
    }
}

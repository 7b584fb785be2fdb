using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Offers the round's perks and shows what each would add to those owned. It only reports the choice.</summary>
public sealed class GauntletPerkScreenController : SceneComponent
{
    private GauntletRunModel _run = null!;

    public event Action<GauntletPerkOffer>? PerkPicked;

    /// <summary>Follows <see cref="PerkPicked"/>.</summary>
    public event Action? NextClicked;

    public required IReadOnlyList<GauntletPerkBoxView> OfferBoxes { get; init; }

    public required PauseBonusStatsController OwnedPerks { get; init; }

    public required GauntletOwnedPerkListLayout OwnedPerksLayout { get; init; }

    /// <summary>Shown once a box has been tapped.</summary>
    public required CanvasGroupButton NextButton { get; init; }

    /// <summary>For trying the layout: fills every row of the list with a sample.</summary>
    public bool ShowAllOwnedRowsForTesting { get; set; }

    public GauntletPerkOffer? PendingOffer { get; private set; }

    public void Present(GauntletRunModel run, IReadOnlyList<GauntletPerkOffer> offers, SingleSoundPlayer soundPlayer)
    {
        SceneObject.IsActive = true;
        _run = run;
        PendingOffer = null;
        RefreshOwned();
        OwnedPerksLayout.ResetScroll();

        foreach ((int i, GauntletPerkBoxView box) in OfferBoxes.Index())
        {
            box.SceneObject.IsActive = i < offers.Count;
            if (i >= offers.Count)
                continue;

            box.Button.Initialise(soundPlayer, () => OnBoxClicked(box));
            box.Bind(offers[i]);
        }

        NextButton.Initialise(soundPlayer, OnNextClicked);
        NextButton.SceneObject.IsActive = false;
    }

    public void Hide() => SceneObject.IsActive = false;

    private void OnBoxClicked(GauntletPerkBoxView clicked)
    {
        PendingOffer = clicked.Offer;
        foreach (GauntletPerkBoxView box in OfferBoxes)
            box.SetSelected(box == clicked);

        RefreshOwned();
        NextButton.SceneObject.IsActive = true;
    }

    private void RefreshOwned()
    {
        GauntletRunModel source = PendingOffer is { } offer ? GauntletPerkCatalog.CopyWithPendingPerk(_run, offer) : _run;
        OwnedPerks.Refresh(BattleBonusAggregator.Aggregate(hullBoosts: null, source));
        if (ShowAllOwnedRowsForTesting)
            OwnedPerks.ShowAllRows();

        OwnedPerksLayout.Apply(PendingOffer?.PerkType);
    }

    private void OnNextClicked()
    {
        if (PendingOffer is not { } offer)
            return;

        PerkPicked?.Invoke(offer);
        NextClicked?.Invoke();
    }
}
